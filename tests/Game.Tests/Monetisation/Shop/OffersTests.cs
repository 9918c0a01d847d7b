/*
 * Checks the ladder of rewards and the gift on the offers screen when the replies are short,
 * refused or incomplete. Week builds a ladder reply with a chosen countdown, and the cases open
 * the screen, tap its steps and count the requests. Prepared replies are used up first and
 * standing ones answer whatever follows, which the order of the set-up relies on.
 */
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Monetisation.Shop;

public sealed class OffersTests : ShopTest
{
    private const string LadderCall = "/api_getActiveInfo", Claim = "/api_adReward";

    public OffersTests() => Start();

    [Fact]
    public void TheLadderShowsItsStepsAndIsAskedForAgainWhenItsTimeIsUp()
    {
        // 90061 seconds are 25 * 3600 + 60 + 1, so hours run past 24 and are not turned into days.
        Client.Services.Prepare(LadderCall, Week(countdown: 90061));
        OpenOffers();
        Assert.Equal(("ccnff", "25:01:01"), (Ladder, Offers!.OfertesView!.Time.Text));
        // The third step has both 3 keys and 4 diamonds and shows only the keys. The fourth has
        // neither and stays blank.
        Assert.Equal(
            ["X2 diamond", "X1 key", "X3 key", " ", "X9 diamond"],
            Steps.Select(step => $"{step.NumberTxt.Text} {(step.ktypeImage.ActiveSelf ? "key" : "")}{(step.DtypeImage.ActiveSelf ? "diamond" : "")}"));

        OpenShop();
        Client.Services.Prepare(LadderCall, Week(countdown: 2));
        Client.Services.PrepareStanding(LadderCall, Week(countdown: 0));
        CloseShop();
        Assert.Equal(2, Client.RequestsFor(LadderCall));
        // The countdown of 2 leads to a request after 2 seconds. The replies with 0 that follow
        // are asked for again every 5 seconds and not in each frame.
        int[] waits = [.. Enumerable.Range(3, 3).Select(count => PassUntil(() => Client.RequestsFor(LadderCall) >= count, within: 6))];
        Assert.Equal([2, 5, 5], waits);
    }

    [Fact]
    public void ARefusedClaimLeavesTheLadderAsItIs()
    {
        OpenOffers();
        // This step is not open yet, so the tap must send no claim; the single claim counted below
        // comes from the first step.
        Tap(Steps[2].SceneObject);
        Client.Services.Prepare(Claim, PreparedReply.Code(202));
        Tap(Steps[0].SceneObject);
        Tap(Steps[0].SceneObject);

        Client.Sees(TextOf(135));
        Assert.Equal(("nffff", 1), (Ladder, Client.RequestsFor(Claim)));

        Offers!.OfertesLogic!.GetADSInfo();
        Client.LetAnswersCome();
        // Success without any totals: the balances must stay as they were.
        Client.Services.Prepare(Claim, PreparedReply.Code(200));
        Tap(Steps[0].SceneObject);
        Has(keys: 10, diamonds: 50);
    }

    [Fact]
    public void NothingIsSoldWithoutAGiftOnOffer()
    {
        OpenOffers();
        Tap("Header/Close");
        // This package has an id and a price that is no number, but no contents, so there is
        // nothing to offer.
        Client.Services.Prepare("/api_getPackageList", Data(new { package = new[] { new { id = 41, price = "little" } } }));
        Client.Lua("logic.UIMgr:Open('Offers')");
        var buy = Offers!.Button.Get<IEventRelay>()!.OnClick!;
        // Pressed before the package reply has been taken in. This early press must stay silent,
        // while the one after the reply shows the message.
        buy(null!);
        Client.LetAnswersCome();
        Assert.False(Offers.GifBg.ActiveSelf);
        Assert.DoesNotContain(TextOf(133), RunningClient.Text);

        buy(null!);
        Client.Sees(TextOf(133));
        Assert.Equal(0, Client.RequestsFor("/api_createOrder"));
        Client.LoggedNoError();
    }

    private static PreparedReply Week(int countdown) => Data(new
    {
        countdown,
        activeadcount = new
        {
            one = new { is_receive = 1, diamond = 2 },
            two = new { is_receive = 1, bkey = 1 },
            three = new { bkey = 3, diamond = 4 },
            four = new { },
            five = new { diamond = 9 },
        },
    });
}
