/*
 * Drives the whole client against local services, buying packs through the store's sheet and
 * comparing the balances that the server holds with those on the top bar. Start builds the client,
 * OpenShop or a tap on a balance opens the shop, and Buy stops just after the sheet has been
 * answered, with the delivery still to come. What follows depends on which clock moves: Pass and
 * PassUntil move the client and the services together, Client.Pass moves the client alone, and
 * Clock.Offset moves the services alone.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Monetisation.Shop;

/// <summary>Packs are bought as a player buys them. A new player has 10 keys and 50 diamonds.</summary>
public sealed class ShopRoads : ShopTest
{
    private const int Arrived = 152;

    private static bool IsAlertUp => RunningClient.Shown<AlertForm>().Any();

    [Fact]
    public void TheFirstPurchaseOfAPackCountsTwice()
    {
        Start();
        Tap("Bar/Diamonds");
        // The cells wait 800 to the side until the newcomer's hint has gone. The hint is pressed
        // away by hand here, because OpenShop would dismiss it before this position could be
        // checked.
        Assert.All(Packs, cell => Assert.Equal(800, cell.rectTransform.AnchoredPosition.X));
        Client.Press("Have a look");
        Client.Pass(1);
        Assert.All(Packs, cell => Assert.Equal(0, cell.rectTransform.AnchoredPosition.X));
        Assert.Equal(["$0.99", "$4.99", "$9.99", "$19.99", "$0.99", "$2.99", "$4.99"], Packs.Select(cell => cell.PriceText.Text));
        // The badge names the single amount: the first purchase brings 2 × 20 = 40 diamonds (50 to
        // 90), the second a plain 20 (90 to 110).
        Assert.Equal("×2 20", BadgeOf(Pack("1001")));

        Buy("1001");
        Assert.True(RunningClient.IsMasked);
        Assert.Equal(4, PassUntilTold(TextOf(Arrived), within: 5));
        Has(keys: 10, diamonds: 90);
        // The doubling is used up for each pack separately, so 1001 loses its badge while 1002
        // keeps its own.
        Assert.Equal(("", "×2 110", false), (BadgeOf(Pack("1001")), BadgeOf(Pack("1002")), RunningClient.IsMasked));

        Buy("1001");
        Pass(5);
        Has(keys: 10, diamonds: 110);
        Client.LoggedNoError(UsualLines);
    }

    [Fact]
    public void TheKeyBalanceLeadsToTheKeys()
    {
        Start();
        OpenShop("Keys");
        // A scroll position of 0 is the bottom of the list and 1 the top. The shop is still open
        // at the second OpenShop, so that tap has to scroll it back up.
        Assert.Equal(0, Shop!.ScrollView.NormalizedY, 0.001);
        Buy("1103");
        Pass(5);
        Has(keys: 70, diamonds: 50);
        Assert.Equal("+30% 9", BadgeOf(Pack("1103")));

        OpenShop("Diamonds");
        Assert.Equal(1, Shop.ScrollView.NormalizedY, 0.001);
    }

    [Fact]
    public void AfterACancelOrADeclinedCardThePackCanBeBoughtAtOnce()
    {
        Start();
        OpenShop();
        Buy("1001", "Cancel");
        // Buy has already asserted that the mask was up, so this shows that the cancel itself
        // lifted it, without a second passing.
        Assert.Equal((false, false), (RunningClient.IsMasked, IsAlertUp));

        Buy("1001", "Decline the card");
        Client.Sees("120307");
        Assert.False(RunningClient.IsMasked);
        Client.Press("OK");
        Client.Pass(1);
        Has(keys: 10, diamonds: 50);

        // Neither failed attempt uses up the first purchase: the pack still brings the doubled 40.
        Buy("1001");
        Pass(5);
        Has(keys: 10, diamonds: 90);
    }

    [Fact]
    public void WhatIsPaidLaterComesByItself()
    {
        Start();
        OpenShop();
        Buy("1001", "Pay later");
        // The services' clock gets no push here, so the payment stays open. The client must
        // neither block the screen nor query the order meanwhile.
        Client.Pass(35);
        Assert.Equal((false, false, 0), (RunningClient.IsMasked, IsAlertUp, Client.RequestsFor("/api_queryOrder")));
        Has(keys: 10, diamonds: 50);

        Client.Services.Clock.Offset += TimeSpan.FromSeconds(60);
        PassUntilTold(TextOf(Arrived), within: 50);
        Has(keys: 10, diamonds: 90);
    }

    [Fact]
    public void APackThatWasBoughtAsTheProgramEndedComesAfterTheNextStart()
    {
        Start();
        OpenShop();
        // Buy can't be used, as it would answer the sheet itself. BuyAndQuit does that and puts a
        // restarted client into Client.
        Tap(Pack("1001").BuyButton.SceneObject);
        BuyAndQuit();
        PassUntil(() => RunningClient.Balances.Diamonds != 50, within: 24);
        Has(keys: 10, diamonds: 90);
    }

    [Fact]
    public void AChoiceThatCostsTooMuchIsMadeAfterATopUp()
    {
        Start();
        Client.Services.Game.SetBalances(Player, new(Keys: 10));
        Client.OpenChapter(1);
        Client.ReadToPaidChoice();
        // Kept now, because Client.Line is another line once the choice has been made.
        var choice = Client.Line!;
        Tap(RunningClient.Option(2).SceneObject);
        Client.Sees("Not enough diamonds");
        Client.Step(0.6f);
        Assert.Equal(("x40", "$0.99"), (TopUp!.DiscountedPrices.Text, TopUp.Price.Text));

        Tap(TopUp.BuyButton);
        Client.PressOnSheet("Buy");
        PassUntilTold(TextOf(Arrived), within: 5);
        Assert.Null(TopUp);
        // The top-up doesn't make the choice by itself; the player picks it again. The 40 diamonds
        // bought are the whole balance, so 40 less the price remains.
        Client.Choose(2);
        Assert.Equal((choice.next_2, 40 - choice.requirement2), (Client.Line!.dialogid, RunningClient.Balances.Diamonds));
        Client.LoggedNoError(UsualLines);
    }

    [Fact]
    public void PayingAgainAtTheSupportDeskLeadsBackToTheDesk()
    {
        Start();
        OpenShop();
        Tap(Shop!.LiveSupportGo);
        Client.PressOnSheet("Pay again");
        Client.SeesSheet("$0.99");
        Client.PressOnSheet("Pay");
        Client.SeesSheet("nothing is charged");
        Client.PressOnSheet("Buy");
        Client.SeesSheet("Your order is placed");

        // The desk's order reaches the order book, but it delivers nothing: the balances stay as
        // they were.
        Assert.Equal("3101", Assert.Single(Client.Services.Area<OrderBook>().Orders).Product);
        Has(keys: 10, diamonds: 50);
    }

    [Fact]
    public void AGatewayThatIsDownIsToldAndTheDiamondsComeLater()
    {
        Start("gateway-down");
        OpenShop();
        Buy("1001");
        PassUntilTold("120308", within: 5);
        Assert.False(RunningClient.IsMasked);

        // No second purchase is made: the diamonds come from the order that met the failing
        // gateway.
        PassUntil(() => RunningClient.Balances.Diamonds != 50, within: 90);
        Has(keys: 10, diamonds: 90);
    }

    [Fact]
    public void ASlowDeliveryGivesTheScreenBackAndGoesOn()
    {
        Start("slow-delivery");
        OpenShop();
        Buy("1001");
        // The services' clock also runs by itself: it is held back, and then moved past the delivery.
        Client.Services.Clock.Offset -= TimeSpan.FromHours(1);
        // PassUntil returns the seconds it needed, so this pins the moment when the mask gives way
        // to exactly 30.
        Assert.Equal(30, PassUntil(() => !RunningClient.IsMasked, within: 31));
        Assert.Contains("Your purchase will arrive", RunningClient.Text);

        Client.Services.Clock.Offset += TimeSpan.FromHours(1);
        Assert.Equal(10, PassUntilTold(TextOf(Arrived), within: 11));
        Has(keys: 10, diamonds: 90);
    }

    [Fact]
    public void AShopWithoutProductsSaysSoAndRecovers()
    {
        Start("hub-down");
        Client.Pass(180);
        Client.Services.Clock.Offset += TimeSpan.FromSeconds(160);
        Tap("Bar/Diamonds");
        Client.Sees(TextOf(300));
        Client.Press("OK");
        Client.Pass(1);
        Assert.Null(Shop);
        Assert.DoesNotContain("Have a look", RunningClient.Text);

        // Closing and opening again is enough to get the products, without a restart.
        OpenShop();
        Assert.Equal(("$0.99", false), (Pack("1001").PriceText.Text, IsAlertUp));
    }

    /// <summary>
    /// The shop must be open and show the pack once, as Pack uses Single. The mask has to be up
    /// before the sheet is answered, so that a second tap can't start another purchase.
    /// </summary>
    private void Buy(string pack, string answer = "Buy")
    {
        Client.Tap(Pack(pack).BuyButton.SceneObject);
        Assert.True(RunningClient.IsMasked);
        Client.PressOnSheet(answer);
        Client.LetAnswersCome();
    }
}
