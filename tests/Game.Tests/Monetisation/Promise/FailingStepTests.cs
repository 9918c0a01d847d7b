/*
 * Breaks a purchase at one step after another and requires that it still ends with the right
 * number of sales. A test sets a standing failure for a request path, buys, lets time pass, lifts
 * the failure with TakeAway and calls ThePromiseHolds with the sales expected and the seconds
 * allowed for recovery. Others look at what the player is told meanwhile, so that an unfinished
 * purchase is neither announced twice nor called paid too early.
 */
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Monetisation.Promise;

public sealed class FailingStepTests : PromiseTest
{
    private static readonly (string Product, string Path)[] Steps =
    [
        (Pack, Sell), (Pack, Acknowledge), (Pack, Purchases), (Pack, Notify), (Pack, Consume), (Pack, Query),
        (Pass, NotifyPass), (Gift, Sell), (Gift, Finish),
    ];

    /// <summary>
    /// Nine steps, each refused once and once carried out with its reply cut off, make eighteen
    /// cases.
    /// </summary>
    public static IEnumerable<object[]> Cases =>
        Steps.SelectMany(step => new object[][] { [step.Product, step.Path, false], [step.Product, step.Path, true] });

    [Theory]
    [MemberData(nameof(Cases))]
    public void AStepThatFailsOrLosesItsReplyIsMadeUpFor(string product, string path, bool isOnlyTheReplyLost)
    {
        // For longer than any transport repeats a request.
        var before = Client.RequestsFor(path);
        Client.Services.PrepareStanding(path, isOnlyTheReplyLost ? PreparedReply.CutBody : Down);
        Buy(product);
        Client.Pass(6);
        Assert.True(Client.RequestsFor(path) > before);
        Client.Services.TakeAway(path);
        // A gift whose last step fails waits behind the network alert. The tap comes after
        // TakeAway so that the retry finds the service working.
        if (path == Finish)
            Client.Tap(RunningClient.Shown<NetworkAlertForm>().Single().btnConnectNetwork.SceneObject);

        // Nothing is sold only if the store refused the sale itself. When just the reply to Sell
        // is lost, the sale has happened and must be delivered.
        ThePromiseHolds(sales: path == Sell && !isOnlyTheReplyLost ? 0 : 1, afterSeconds: 50);
    }

    [Fact]
    public void AReceiptWithAnUnreadableReplyIsSentAgainWhateverComesBetween()
    {
        Client.Services.PrepareStanding(Notify, Down);
        Buy(Pack);
        Client.Sees("errorCode=120308");
        Client.Press("OK");
        // Prepared for a single reply, unlike the standing failure of Notify, so the receipt gets
        // through when sent again.
        Client.Services.Prepare(Finish, PreparedReply.BrokenText);
        Buy(Gift);
        Client.Sees("Request return data error!");
        UIAlertMgr.Tell("Another message.");
        Client.Pass(60);
        // Two alerts are open, the data error and the other message, and each needs its own
        // confirmation. The receipt must go out again whatever order they come in.
        Client.Confirm();
        Client.Confirm();
        Client.Pass(1);
        Assert.Equal((2, false), (Client.RequestsFor(Finish), RunningClient.IsMasked));

        Client.Services.TakeAway(Notify);
        ThePromiseHolds(sales: 2, afterSeconds: 50);
    }

    [Fact]
    public void AnOrderThatTheGatewayNeverTakesIsToldOnceAndStillTried()
    {
        Client.Services.PrepareStanding(Notify, Down);
        Buy(Pack);
        Client.Sees("You have paid, and it is still being confirmed. errorCode=120308");
        Client.Press("OK");
        IsTriedInSilence();
        // The outage is set up again for the new start, so that the order is still unfinished
        // there and the silence can be checked a second time.
        KillAndStart(asAnotherAccount: false, () => Client.Services.PrepareStanding(Notify, Down));
        IsTriedInSilence();
        Client.Services.TakeAway(Notify);
        ThePromiseHolds(sales: 1, afterSeconds: 50);

        void IsTriedInSilence()
        {
            var before = Client.RequestsFor(Notify);
            Client.Pass(70);
            // At least two more tries must fall within the seventy seconds, without an alert for
            // any of them.
            Assert.True(Client.RequestsFor(Notify) >= before + 2);
            Assert.Empty(RunningClient.Shown<AlertForm>());
        }
    }

    [Fact]
    public void ACreditedPackThatTheStoreKeepsIsThankedForOnceAndStillSells()
    {
        Client.Services.PrepareStanding(Consume, Down);
        Buy(Pack);
        Client.Pass(70);
        Assert.Equal(1, Client.RequestsFor(Query));
        KillAndStart(asAnotherAccount: false, () => Client.Services.PrepareStanding(Consume, Down));
        Client.Pass(40);
        Assert.True(Client.RequestsFor(Consume) > 0);
        // The counts begin afresh with the new start. No delivery check there means that the pack,
        // already thanked for, is just consumed and not announced again.
        Assert.Equal(0, Client.RequestsFor(Query));

        Client.Services.TakeAway(Consume);
        Buy(Pack);
        ThePromiseHolds(sales: 2);
    }

    [Fact]
    public void ALateAnswerAboutACreditedPackThanksForItNoSecondTime()
    {
        var thanks = CTextManager.Instance.GetText(152);
        var release = Client.Hold(Query);
        Buy(Pack);
        // The thanks must appear while the check's answer is held back. They have to be gone
        // before release, or a second showing could not be told from the first.
        Client.Sees(thanks, within: 20);
        Client.Pass(5);
        Assert.DoesNotContain(thanks, RunningClient.Text);
        release();
        Client.LetAnswersCome();
        Assert.DoesNotContain(thanks, RunningClient.Text);
        ThePromiseHolds(sales: 1);
    }

    [Fact]
    public void WhatIsStillToBePaidIsNotCalledPaidWhenTheStoreFails()
    {
        Client.Services.PrepareStanding(Acknowledge, Down);
        Order(Pack);
        Client.PressOnSheet("Pay later");
        // The failure comes before any payment, so the text must not be the "You have paid" one
        // that a failing Notify brings.
        Client.Sees("Purchase failed。errorCode=120308");
        Client.Press("OK");
        Client.Services.TakeAway(Acknowledge);

        ThePromiseHolds(sales: 1, afterSeconds: 110);
    }

    [Fact]
    public void APurchaseThatIsPaidLaterRaisesNoMaskAndComesByItself()
    {
        Order(Pack);
        Client.PressOnSheet("Pay later");
        Client.Pass(55);
        // After 55 seconds the payment is still open: no mask may block the player, and neither
        // Notify nor Query may have been sent. The sixty seconds below take in the payment and the
        // delivery.
        Assert.Equal((false, 0, 0), (RunningClient.IsMasked, Client.RequestsFor(Notify), Client.RequestsFor(Query)));

        ThePromiseHolds(sales: 1, afterSeconds: 60);
    }
}
