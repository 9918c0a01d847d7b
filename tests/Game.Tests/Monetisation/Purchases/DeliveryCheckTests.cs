/*
 * Checks how the client asks about a paid order until its totals arrive. OnPaySuccess starts a
 * repeated check, while RequestQueryOrder sends a single query at once. The constructor sets a
 * standing reply of 201, which keeps the check going, and single cases prepare other replies over
 * it. The results are read from the number of queries, the balances, the mask and the log.
 */
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Monetisation.Purchases;

public sealed class DeliveryCheckTests : IDisposable
{
    private const string Query = "/api_queryOrder";

    private static readonly PreparedReply Delivered = PreparedReply.Status(200, """{"code":200,"msg":"","data":{"bkey":5,"diamond":120,"ticket":3}}""");

    private readonly RunningClient client = new();

    public DeliveryCheckTests()
    {
        client.SeesTheEnd();
        client.Services.PrepareStanding(Query, PreparedReply.Code(201));
        _ = new LastingWait { Product = "1001" };
    }

    public void Dispose() => client.Dispose();

    [Fact]
    public void ItAsksAfter4SecondsAndEvery10UntilTheOrderIsCredited()
    {
        // Serves the first query only. It is no valid reply, yet the check must go on, and the
        // order id in it must not reach the log.
        client.Services.Prepare(Query, PreparedReply.Status(200, "<html>No order 'A.1&amp;x'"));
        SdkMgr.Instance.OnPaySuccess("first", "1001");
        SdkMgr.Instance.OnPaySuccess("A.1&x", "1001");
        List<int> asked = [], tipped = [];
        for (var second = 1; second <= 42; second++)
        {
            if (second == 25)
            {
                Assert.True(RunningClient.IsMasked);
                client.Services.PrepareStanding(Query, Delivered);
            }
            // Keeps the clock just past each whole second, so a query due at 4 seconds falls into
            // round 4. Over 42 rounds this adds only 0.084 seconds.
            client.Step(0.002f);
            client.Pass(1);
            // The list has one entry for each query seen, so a higher count means that one was
            // sent in this second.
            if (client.RequestsFor(Query) > asked.Count)
                asked.Add(second);
            if (RunningClient.Text.Contains(CTextManager.Instance.GetText(152)))
                tipped.Add(second);
        }

        // The last one is about the first order again.
        Assert.Equal([4, 10, 20, 30, 34], asked);
        // Delivery is ready from second 25 but is noticed only by the query at 30. Had no tip
        // appeared, this would compare with 0 and fail.
        Assert.Equal(30, tipped.FirstOrDefault());
        // The '&' within the order id has to be sent as %26, or it would begin a new parameter.
        Assert.Equal(Query + "&order_id=A.1%26x&book_id=0", client.Services.Requests.Last(request => request.Path == Query && !request.Target.Contains("first")).Target);
        Assert.Equal(new Amounts(5, 120, 3), RunningClient.Balances);
        Assert.False(RunningClient.IsMasked);
        Assert.Contains("----api_queryOrder----><html>No order…\n", client.Lines.ToString());
    }

    [Fact]
    public void AReplyWithoutTotalsEndsTheCheckAndChangesNoBalance()
    {
        var before = RunningClient.Balances;
        client.Services.PrepareStanding(Query, PreparedReply.Code(200));
        SdkMgr.Instance.OnPaySuccess("order", "1001");
        // Covers the queries due at 4 and 10 seconds, so a count of 1 shows that the first reply
        // ended the check.
        client.Pass(11);

        Assert.Equal((1, before, false), (client.RequestsFor(Query), RunningClient.Balances, RunningClient.IsMasked));
    }

    [Fact]
    public void AFailedQueryIsNotReadAsAReply()
    {
        client.Services.PrepareStanding(Query, PreparedReply.Status(503));
        SdkMgr.Instance.RequestQueryOrder("order", "1001");
        client.LetAnswersCome();

        client.LoggedNoError("503", "协议失败");
    }

    [Fact]
    public void ALateAnswerDoesNotEndTheNextOrdersCheck()
    {
        client.Services.Prepare(Query, Delivered);
        SdkMgr.Instance.RequestQueryOrder("earlier", "1001");
        SdkMgr.Instance.OnPaySuccess("later", "1002");
        client.Pass(11);

        // One query for the earlier order and two for the later one, at 4 and 10 seconds. If the
        // earlier answer ended the later check, the count would stay at 1.
        Assert.Equal(3, client.RequestsFor(Query));
    }

    [Fact]
    public void TheTotalsOfAPlayerWhoHasLeftAreNotShown()
    {
        var before = RunningClient.Balances;
        client.Services.Prepare(Query, Delivered);
        SdkMgr.Instance.RequestQueryOrder("order", "1001");
        // The player changes after the query is sent and before its answer is taken in.
        UserDataManager.Instance.Trelvanid = "the next player";
        client.LetAnswersCome();

        Assert.Equal((1, before), (client.RequestsFor(Query), RunningClient.Balances));
    }
}
