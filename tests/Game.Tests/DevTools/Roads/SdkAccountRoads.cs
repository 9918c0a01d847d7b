/*
 * Tests the SDK's account panels: linking accounts, switching, signing in again, and the session
 * check. StartAsReaderIn brings up a player with the wanted panel style and returns the account,
 * which the tests later compare with the one in use. Taps on panels go through Tap of the base
 * class, which waits for its target, and sign-ins go through the client's sheet.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;

namespace Hushery.Game.Tests.DevTools.Roads;

public class SdkAccountRoads : SdkPanelRoad
{
    private const string Warning = "Your account is not safe yet", Switching = "TrelvanAccountUI.AccountSwitching.";

    [Theory]
    [InlineData("YellowG")]
    [InlineData("MagicBlue")]
    public void ABindRedrawsTheRowsAndAFailedOneIsShown(string style)
    {
        var account = StartAsReaderIn(style);
        Client.TapRow("Profile");
        Client.Sees(Warning);
        Assert.Equal(style, RunningClient.Shown<SdkTemplatePanel>().Single().Style);

        Tap("Link");
        Client.SeesSheet("Google");
        // Leaving the sheet by Escape counts as a failed link and must show a message instead of
        // changing a row.
        Client.HitKey(Key.Escape);
        Client.Sees("It could not be linked.");
        Tap("OK");

        // The lowest row that has a button: Google, the Trelvan account, Facebook.
        foreach (var name in new[] { "Gus", "Tess", "Fay" })
        {
            Client.Glide();
            Tap("Link");
            Client.SignInOnSheet(name);
            // The row must show the new name while the panel stays open, which proves that it was
            // redrawn.
            Client.Until(() => RunningClient.Shown<BindItemBehaviour>().Any(row => StateOf(row) == name));
            Assert.DoesNotContain(Warning, RunningClient.Text);
        }
        Assert.Equal("Gus", TrelvanSDKManager.Instance.UserInfo["GoogleBindInfo"]);

        Tap("Switch account", Switching + "Panel.Back");
        Client.Glide();
        Tap("TrelvanAccountUI.ProfileManagement.Panel.Close");
        Client.Glide();
        Assert.False(IsAnyPanelUp);
        Client.Tap("Header/Back");
        Client.Glide();
        // Links add ways to sign in, but the player keeps the same account.
        IsWholly(account);
        Client.LoggedNoError();
    }

    [Theory]
    [InlineData("YellowG", "Session expired", "Facebook")]
    [InlineData("MagicBlue", "Signed in elsewhere", "Trelvan account")]
    public void ASwitchAndAReLoginEndInTheRightLibrary(string style, string entry, string way)
    {
        // Kept for the end, when signing in by this device must lead back to this account.
        var guest = StartAsReaderIn(style);
        Client.TapRow("Profile");
        Tap("Switch account", way);
        Client.SignInOnSheet("Ann");
        Tap("OK");
        Client.SeesANewStart();
        Assert.NotEqual(guest, RunningClient.AccountId);
        Assert.False(IsAnyPanelUp);
        IsWholly(RunningClient.AccountId);

        // The SDK has started anew, and its account module with it.
        Client.OpenDeveloperTools();
        Client.TapRow(entry);
        // The expired session offers other ways first, so the path to the guest takes three taps.
        Tap("OK", "Other ways to sign in", "This device");
        Client.SeesANewStart();

        Assert.False(IsAnyPanelUp);
        IsWholly(guest);
        Client.LoggedNoError();
    }

    [Fact]
    public void TheSessionCheckNamesItsAnswer()
    {
        StartInTools();
        Client.TapRow("Check my session");
        EndsWith("Session: Unknow");
        // Ending the tokens at the publisher changes the answer of the next check from "Unknow" to
        // "Kick".
        Services.Publisher.EndTokens(RunningClient.AccountId);
        Client.TapRow("Check my session");
        EndsWith("Session: Kick");
    }

    [Fact]
    public void PanelsDoNotOutliveTheirPlayer()
    {
        StartInTools();
        Client.TapRow("Profile");
        Client.Sees(Warning);
        // A new login while the profile is open starts the game anew, and the panel must not stay
        // above it.
        TrelvanSDKManager.Instance.AutoLogin();
        Client.SeesANewStart();
        Assert.False(IsAnyPanelUp);
    }

    private static string StateOf(BindItemBehaviour row) => row.SceneObject.FindBelow("AccountManager.Bind.Item.BindView")!.Get<Label>()!.Text;

    private string StartAsReaderIn(string style)
    {
        var account = StartAsReader();
        Client.OpenDeveloperTools();
        // The style is static and may differ from the wanted one, so the row is tapped just when a
        // change is needed.
        if (style != SdkAccountEntries.Style)
            Client.TapRow("Style");
        return account;
    }
}
