/*
 * Follows a player through whole purchases and rewards, from the tap to the balance shown. The
 * constructor calls Start, and each case then goes through the offers, the shop or the account
 * page. BuyThePass is shared by the two pass cases and can run for either account, since both
 * begin with the same balances. Sold reads the store's ledger, which shows what was really sold
 * and not just what the screen says.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Monetisation.Shop;

/// <summary>Gift pack, ladder, free award and pass. A new player has 10 keys and 50 diamonds.</summary>
public sealed class OfferRoads : ShopTest
{
    private const string ReadersPass = "Reader's pass";

    public OfferRoads() => Start();

    private static string PassDetail => RunningClient.Find(ReadersPass + "/Detail").Get<Label>()!.Text;

    private IEnumerable<string> Sold => Client.Services.Area<StoreLedger>().Sales.Select(sale => sale.Product);

    [Fact]
    public void TheGiftIsBoughtAndTheLadderClimbed()
    {
        Client.Press("Rewards");
        Client.Pass(1);
        Client.Wheel(new(375, 600), -30);
        Client.Press("Offers");
        Client.Pass(1);
        Assert.Equal(
            ("60 Diamonds", "10 Keys", "$ 5.99", "$1.99"), (Offers!.GifDiamanText.Text, Offers.GifKeyText.Text, Offers.DiscountPrice.Text, Offers.price.Text));
        Tap(Offers.Button);
        Client.PressOnSheet("Buy");
        Client.LetAnswersCome();
        Assert.Equal((false, false), (Offers.GifBg.ActiveSelf, RunningClient.IsMasked));
        // The gift adds 10 keys and 60 diamonds: 10 + 10 = 20 and 50 + 60 = 110.
        Has(keys: 20, diamonds: 110);

        Tap(Steps[0].SceneObject);
        // The claimed step goes from n to c and the one after it from f to n.
        Assert.Equal("cnfff", Ladder);
        Tap(Steps[1].SceneObject);
        // A skipped video earns nothing. The 112 are the 110 from before plus the 2 of the first
        // step.
        Client.SkipVideo();
        Has(keys: 20, diamonds: 112);

        Client.Pass(3);
        Tap(Steps[1].SceneObject);
        Client.WatchVideo();
        Client.LetAnswersCome();
        // This time the video is watched to its end, so the second step is claimed and its key
        // makes 21.
        Assert.Equal("ccnff", Ladder);
        Has(keys: 21, diamonds: 112);
        Client.LoggedNoError();
    }

    [Fact]
    public void AGiftThatWasBoughtAsTheProgramEndedComesAfterTheNextStart()
    {
        OpenOffers();
        Tap(Offers!.Button);
        BuyAndQuit();
        // The gift's 60 diamonds must arrive without another tap, within 24 seconds of the new
        // start.
        PassUntil(() => RunningClient.Balances.Diamonds != 50, within: 24);
        Has(keys: 20, diamonds: 110);
    }

    [Fact]
    public void TheFreeAwardFollowsAVideoAndThenCountsDown()
    {
        OpenShop();
        Tap(FreeCell.bgImage.SceneObject);
        Client.WatchVideo();
        Client.LetAnswersCome();
        Has(keys: 10, diamonds: 55);
        var before = Left();
        Client.Pass(3);
        Assert.Equal(before - TimeSpan.FromSeconds(3), Left());
        // While the time runs, a tap must not open anything.
        Tap(FreeCell.bgImage.SceneObject);
        Assert.Empty(RunningClient.SheetText);

        CloseShop();
        // Only the services' clock moves on. The reopened shop must therefore show about 40
        // minutes, an hour less these 20, and not go on from its own old count.
        Client.Services.Clock.Offset += TimeSpan.FromMinutes(20);
        OpenShop();
        Assert.InRange(Left().TotalMinutes, 35, 40);
        Client.LoggedNoError(UsualLines);

        static TimeSpan Left() => TimeSpan.Parse(FreeCell.ButtonText.Text, System.Globalization.CultureInfo.InvariantCulture);
    }

    [Fact]
    public void ThePassIsSoldOnce()
    {
        BuyThePass();
        // After the restart the pass has to be recognised without the state that the first client
        // held in memory.
        Client = Client.Restart();
        Client.SeesTheEnd();
        Client.Press("Me");
        Assert.Equal("Active", PassDetail);
        Client.Press(ReadersPass);
        Client.Press("OK");
        Client.Pass(1);
        Assert.Equal(("", false), (RunningClient.SheetText, RunningClient.IsMasked));
        Assert.Equal(["20000001"], Sold);

        Client.Press("Library");
        // After 31 days the pass has run out, so the page must offer it at its price again.
        Client.Services.Clock.Offset += TimeSpan.FromDays(31);
        Client.Press("Me");
        Client.LetAnswersCome();
        Assert.Equal("$4.99", PassDetail);
    }

    [Fact]
    public void AnotherAccountOnThisDeviceIsSoldTheLinkedPass()
    {
        BuyThePass();
        Client.SwitchTo("Google", "Ann");
        BuyThePass();
        // The second account gets product 2101 and not 20000001, which the first account has
        // bought on this device.
        Assert.Equal(["20000001", "2101"], Sold);
    }

    private void BuyThePass()
    {
        Client.Press("Me");
        Assert.Equal("$4.99", PassDetail);
        Client.Press(ReadersPass);
        Client.Sees("150 diamonds");
        Client.Press("Buy for $4.99");
        Client.PressOnSheet("Buy");
        // Waits for the page itself to change, since the claim is answered some time after the
        // sheet is confirmed.
        PassUntil(() => PassDetail == "Active", within: 5);
        Has(keys: 10, diamonds: 200);
    }
}
