/*
 * Opens a screen, taps one fixed point three times in quick succession, and checks that what the
 * first tap brought up is still there. The cases cover a closed screen, an alert and a store
 * sheet.
 */
using System.Numerics;
using Hushery.DeviceServices;
using static Hushery.Game.Tests.Integration.RunningClient;

namespace Hushery.Game.Tests.Integration;

/// <summary>Quick taps in one place press nothing that the first has brought there.</summary>
public sealed class QuickTapTests
{
    [Theory]
    [InlineData("normal", "require('library.detail').Open(1)", "Panel/Close", "Tonight's stories")]
    [InlineData("no-funds", "require('library.detail').Open(1)", "Play/PlayButton", "This costs 1 key. You have 0.")]
    [InlineData("normal", "require('frame.wallet').OpenShop(2)", "$9.99", "Test store: nothing is charged")]
    public void OnlyTheFirstCounts(string scenario, string open, string control, string seen)
    {
        using var client = new RunningClient(scenario);
        client.SeesTheEnd();
        client.Lua(open);
        client.Run(1);
        // This button shows up only in some cases, and is pressed out of the way first.
        if (Text.Contains("Have a look"))
            client.Press("Have a look");
        client.Run(1);

        // The upper part of "$9.99" is where "Buy" comes up.
        var place = MiddleOf(control.Contains('/') ? Find(control) : FindText(control)) + new Vector2(0, 25);
        // The point is not worked out again, so the second and third tap hit whatever has appeared
        // there, about 0.35 s apart.
        for (var tap = 0; tap < 3; tap++)
        {
            client.TapBlindly(place);
            client.Run(0.35f);
        }
        client.Run(2);
        // A system sheet has its own text, apart from the game's screen.
        Assert.Contains(seen, SystemSheet.IsUp ? SheetText : Text);
    }
}
