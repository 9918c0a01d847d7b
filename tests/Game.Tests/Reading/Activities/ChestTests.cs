/*
 * Builds single reward chests on prepared user data and checks their look, their tap and the call
 * that opens them. Chest makes the widget, ReviecDayActivtyInit reports new stars to it, and Look
 * reads its pictures and effect. The widget writes reached and opened chests back into the same
 * day object that the tests read.
 */
using Hushery.Engine;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Reading.Activities;

public sealed class ChestTests : ActivityTest
{
    private const string Open = "/api_achieveboxprice";

    /// <summary>
    /// Chests 1 and 2 are reached and 1 is already open, which leaves 2 as the one that invites.
    /// </summary>
    private readonly Getusertask day = new() { boxarr = [1, 2], open_boxarr = [1] };

    public ChestTests()
    {
        UserDataManager.Instance.Getusertask = new() { data = day };
        // Chest n takes entry n - 1; chest 3 has no entry, and its texts stay empty.
        UserDataManager.Instance.Getboxlist = new() { data = new() { boxarr = [new() { diamond_qty = 2 }, new() { bkey_qty = 1, diamond_qty = 3 }] } };
    }

    [Theory]
    [InlineData(1, "icon4", "bg_smg", false, "2 Diamonds", "0 Key")]
    [InlineData(2, "icon2", "bg_smg", true, "3 Diamonds", "1 Key")]
    [InlineData(3, "icon6", "bg_smg3", false, "", "")]
    public void OnlyAReachedChestThatIsShutInvitesAndOpens(int number, string picture, string star, bool invites, string diamonds, string keys)
    {
        var chest = Chest(number);
        Tap(chest.BoxImage);

        Assert.Equal((picture, star, invites), Look(chest));
        Assert.Equal((diamonds, keys, number / 4f), (chest.diamText.Text, chest.keyText.Text, chest.BoxSlider.Value));
        // The call may still be pending or may have arrived already, so either counts as opening.
        Assert.Equal(invites, PendingWork.Count > 0 || Client.Count(Open) > 0);
    }

    [Fact]
    public void AChestIsReachedOnceAndPaysOnlyOnSuccess()
    {
        var reached = Hear(EventEnum.receiveButtonImageChange);
        var chest = Chest(3);
        chest.ReviecDayActivtyInit(2, 29);
        Assert.Equal(("icon6", "bg_smg3", false), Look(chest));

        // Chest 3 needs 30 stars: 29 leave it shut, 30 reach it, and 35 must not report it again.
        chest.ReviecDayActivtyInit(2, 30);
        chest.ReviecDayActivtyInit(2, 35);
        Assert.Equal([1], reached);
        Assert.Equal([1, 2, 3], day.boxarr);

        // A refusal leaves the chest inviting, so that the next tap can try again.
        Client.Services.Prepare(Open, PreparedReply.Code(205));
        Tap(chest.BoxImage);
        Client.Until(() => Client.Count(Open) == 1 && PendingWork.Count == 0);
        Client.Settle();
        Assert.Equal(("icon3", "bg_smg", true), Look(chest));

        Client.Services.Prepare(Open, Paid);
        Tap(chest.BoxImage);
        Client.Until(() => Balances == (7, 81));
        Assert.Equal([1, 3], day.open_boxarr);

        chest.ReviecDayActivtyInit(2, 40);
        Assert.Equal(("icon6", "bg_smg", false), Look(chest));
    }

    /// <summary>
    /// With no stars in total, 10 / 0 must not reach the slider.
    /// </summary>
    [Fact]
    public void ABarWithoutStarsHasItsChestAtTheStart() => Assert.Equal(0, Chest(1, allStars: 0).BoxSlider.Value);

    /// <summary>
    /// The star count starts at 0, so a chest that looks reached has this from day.boxarr.
    /// </summary>
    private EveryDayBox Chest(int number, int allStars = 40)
    {
        var chest = Make<EveryDayBox>("Chest");
        chest.EveryDayBoxInit(number, 0, number * 10, allStars);
        return chest;
    }

    private static (string, string, bool) Look(EveryDayBox chest) =>
        (chest.BoxImage.Sprite!.Name, chest.StarImage.Sprite!.Name, chest.BoxOpenFX.ActiveSelf);
}
