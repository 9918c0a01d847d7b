/*
 * Brings the same order to the services more than once, by copied requests, by a restore during
 * the finish and by a second tap, and expects a single credit. The cases use the steps of
 * PromiseTest to get an order under way, disturb it and end in ThePromiseHolds. Copy rebuilds a
 * recorded request so that it can be sent without the client.
 */
using Hushery.DeviceServices;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Monetisation.Promise;

public sealed class RepeatedOrderTests : PromiseTest
{
    [Theory]
    [InlineData(Pack, Notify)]
    [InlineData(Pass, NotifyPass)]
    [InlineData(Gift, Finish)]
    public void AClaimThatComesFromManyThreadsAtOnceIsCreditedOnce(string product, string path)
    {
        // The client's own claim is refused, so that the copies race for an order that is not booked yet.
        Client.Services.Prepare(path, Down);
        Buy(product);
        RunTo(path);
        // Single also demands that the client has sent exactly one claim so far.
        var claim = Client.Services.Requests.Single(request => request.Path == path);
        using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false });
        // A refused copy throws and fails the case, so all 12 must be answered with success
        // although only one order may be booked.
        Parallel.For(0, 12, _ => http.Send(Copy(claim)).EnsureSuccessStatusCode().Dispose());
        Assert.Single(Client.Services.Area<OrderBook>().Orders);

        ThePromiseHolds(sales: 1);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(10)]
    public void ATestPaymentIsFinishedByHandAndCreditedOnce(int deliverySeconds)
    {
        UserDataManager.Instance.versionInfo!.data!.is_test_pay = 1;
        // Both delays lie within the 25 seconds that ThePromiseHolds waits by default.
        Client.Services.Area<OrderBook>().DeliveryDelay = TimeSpan.FromSeconds(deliverySeconds);
        Buy(Pack);
        RunTo("/api_devFinishOrder");

        ThePromiseHolds(sales: 1);
    }

    [Fact]
    public void AnOrderThatIsRestoredWhileItIsFinishedIsCreditedOnce()
    {
        Buy(Gift);
        Client.AwaitReplies();
        // The finish request has been answered but the client has not yet taken in the answer, so
        // the restore overlaps with it.
        SdkMgr.Instance.google.QueryPurchase();

        ThePromiseHolds(sales: 1, afterSeconds: 3);
        Assert.Equal((1, 1), (Client.RequestsFor(Finish), Client.RequestsFor("/api_recoverOrder")));
    }

    [Fact]
    public void ATapOnAPackWhoseOrderWaitsFinishesThatOrderAndTheNextTapBuys()
    {
        Client.Services.PrepareStanding(Notify, Down);
        Buy(Pack);
        Client.Sees("errorCode=120308");
        Client.Press("OK");
        Client.Services.TakeAway(Notify);

        // Only asks, without a sheet to confirm: the waiting order must be completed and the
        // number of sales stay at 1.
        Order(Pack);
        ThePromiseHolds(sales: 1, afterSeconds: 50);
        Assert.False(SystemSheet.IsUp);
        Assert.DoesNotContain("Purchase failed", RunningClient.Text);

        Buy(Pack);
        ThePromiseHolds(sales: 2, afterSeconds: 7);
    }

    private HttpRequestMessage Copy(RecordedRequest request)
    {
        var copy = new HttpRequestMessage(HttpMethod.Post, Client.Services.Address + request.Target) { Content = new ByteArrayContent(request.Body) };
        foreach (var (name, value) in request.Headers)
        {
            // The request's own headers refuse content headers such as Content-Type and return
            // false; those go to the body instead.
            if (!copy.Headers.TryAddWithoutValidation(name, value))
                copy.Content.Headers.TryAddWithoutValidation(name, value);
        }
        return copy;
    }
}
