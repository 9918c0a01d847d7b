/*
 * Opens and closes the shop, the offers and the top-up screen and compares what remains
 * afterwards. Visit makes full rounds and Settled takes the count once things have come to rest.
 * CloseBeforeTheReplyTo closes the screens while an answer is held back, to show that a late one
 * neither revives a screen nor loses a reward.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;
using UGUI;

namespace Hushery.Game.Tests.Monetisation.Shop;

public sealed class ClosingTests : ShopTest
{
    public ClosingTests()
    {
        Start();
        // The banner's comings and goings would be counted too.
        UserDataManager.Instance.LoopBroadcastList.Clear();
        Client.Pass(20);
    }

    [Fact]
    public void TheThreeScreensLeaveNothingBehind()
    {
        Client.Services.PrepareStanding("/api_getNewMallAwardStatus", Data(new { countdown = 900, item_list = new[] { new { id = 2, num = 5 } } }));
        OpenShop();
        CloseShop();
        // The shop was opened and closed before this, and one full visit is made here, so what is
        // loaded only once is already part of the first count.
        var first = Visit(times: 1);

        Assert.Equal(first, Visit(times: 8));
        Assert.Equal(enFormPriority.Priority2, RunningClient.Find("Bar/Keys").GetInAncestors<CUIForm>()!.m_priority);
        Client.LoggedNoError(UsualLines);
    }

    [Fact]
    public void RepliesThatComeAfterTheClosingStartNothing()
    {
        var before = Visit(times: 1);
        (string Open, string Late)[] cases =
        [
            ("GameHelper.OpenChargeMoneyForm()", "/api_getNewMallAwardStatus"),
            ("GameHelper.OpenChargeMoneyForm()", "/api_getProductList"),
            ("GameHelper.OpenChargeMoneyForm()", "/api_getOwnProductIDS"),
            ("logic.UIMgr:Open('Offers')", "/api_getActiveInfo"),
            ("logic.UIMgr:Open('TopUp', 2, 5)", "/api_getRecommendProductList"),
        ];
        foreach (var (open, late) in cases)
            CloseBeforeTheReplyTo(late, () => Client.Lua(open));

        // Counted once after all five late replies, so anything that a single one of them started
        // would show.
        Assert.Equal(before, Settled());
        Client.LoggedNoError(UsualLines);
    }

    [Fact]
    public void AClaimThatIsAnsweredAfterTheClosingStillChangesTheBalance()
    {
        OpenOffers();
        // The first step of the ladder gives 2 diamonds, so 50 become 52 although its screen is
        // gone.
        CloseBeforeTheReplyTo("/api_adReward", () => Steps[0].SceneObject.Get<IEventRelay>()!.OnClick!(null!));
        Has(keys: 10, diamonds: 52);

        OpenShop();
        // Kept in a variable because it is looked at again after the shop has closed.
        var cell = FreeCell;
        Tap(cell.bgImage.SceneObject);
        CloseAll();
        Client.WatchVideo();
        Client.LetAnswersCome();
        // The video's 5 diamonds come on top: 52 + 5 = 57.
        Has(keys: 10, diamonds: 57);
        Assert.Equal(-1, cell.TimeSequence);
        Client.LoggedNoError(UsualLines);
    }

    private void CloseBeforeTheReplyTo(string path, Action ask)
    {
        // Earlier visits may have asked for the same path, so the wait below is for a higher count
        // and not for the first request.
        var (asked, release) = (Client.RequestsFor(path), new TaskCompletionSource());
        Client.Services.Prepare(path, PreparedReply.HeldUntil(release.Task));
        ask();
        Assert.True(SpinWait.SpinUntil(() =>
        {
            // Frames of zero length let the request go out without moving game time on.
            Loop.Step(0);
            return Client.RequestsFor(path) > asked;
        }, Patience.Time));
        // The order matters: the screens close while the answer is still held, and only then is it
        // released.
        CloseAll();
        release.SetResult();
        Client.LetAnswersCome();
    }

    /// <summary>
    /// Names all three screens whichever of them is open, so one call serves every case.
    /// </summary>
    private void CloseAll() => Client.Lua("for _, id in ipairs({ 'TopUp', 'Shop', 'Offers' }) do logic.UIMgr:Close(id) end");

    // Each is closed while its cells still move.
    private Leftovers Visit(int times)
    {
        for (var visit = 0; visit < times; visit++)
        {
            OpenOffers();
            Tap("Bar/Keys");
            Assert.NotEmpty(Packs);
            OpenTopUp(2, 5);
            CloseAll();
            Client.LetAnswersCome();
        }
        return Settled();
    }

    private Leftovers Settled()
    {
        // Templates that nobody holds are unloaded by a sweep, whenever that comes.
        for (var round = 0; round < 2; round++)
        {
            Client.Pass(3);
            ABSystem.Instance.GC();
        }
        Client.Step();
        return Leftovers.Count();
    }
}
