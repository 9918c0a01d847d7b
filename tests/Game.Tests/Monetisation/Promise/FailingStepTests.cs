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
        if (path == Finish)
            Client.Tap(RunningClient.Shown<NetworkAlertForm>().Single().btnConnectNetwork.SceneObject);

        ThePromiseHolds(sales: path == Sell && !isOnlyTheReplyLost ? 0 : 1, afterSeconds: 50);
    }

    [Fact]
    public void APurchaseThatIsPaidLaterRaisesNoMaskAndComesByItself()
    {
        Order(Pack);
        Client.PressOnSheet("Pay later");
        Client.Pass(55);
        Assert.Equal((false, 0, 0), (RunningClient.IsMasked, Client.RequestsFor(Notify), Client.RequestsFor(Query)));

        ThePromiseHolds(sales: 1, afterSeconds: 60);
    }
}
