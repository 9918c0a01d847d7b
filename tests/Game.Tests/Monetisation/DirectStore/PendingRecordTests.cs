/*
 * Checks that purchases held in the key-value store outlive the app's end and are sent again
 * afterwards. A test fills the store, queues the server's replies with Answer, starts the
 * resending through CheckRecordByLocal or TransactionRestored, and calls Settle before it looks.
 * It then compares the requests that went out with the records that stayed, so the replies must be
 * queued before the resending starts.
 */
using Hushery.Engine;

namespace Hushery.Game.Tests.Monetisation.DirectStore;

public sealed class PendingRecordTests : DirectStoreTest
{
    [Theory]
    [InlineData(200, "A; B", "", "")]
    [InlineData(202, "A; B", "", "")]
    [InlineData(208, "A; B", "", "")]
    [InlineData(205, "A; B", "", "No.")]
    [InlineData(211, "A", "A B", "No.")]
    public void RecordsOutliveAKillAndGoOutOneAfterTheOther(int code, string sent, string left, string told)
    {
        Add("A");
        Kill();
        // Before the stored ones were asked for.
        Add("B");
        // The id A is stored already. The first request still carries "order of A", so the earlier
        // record wins over this one.
        Add("A", "another number");
        Kill();
        // Only two replies are queued. After 211 the round stops, so B is not asked about and both
        // records stay; after the other codes A is dropped and B follows.
        Answer(Finish, code, 0);
        Records.CheckRecordByLocal();
        Settle();

        Assert.Equal((sent, left, told, code == 200), (Sent(Finish, "google_orderid"), Pending, Told, HasNewTotals));
        Assert.StartsWith("order of A token of A 1", Sent(Finish, "recharge_no", "order_token", "payment_type"));
    }

    [Theory]
    [InlineData("""{"short":"1,2,3","misfiled":"1,other,3,4,5,6,7,8,9,1","A":"1,A,3,4,5,6,7,8,9,1"}""", "A", "R")]
    [InlineData("""{"empty":""}""", "", "")]
    [InlineData("not JSON", "", "R")]
    public void DamagedRecordsStayAndArePassedOver(string plainlyStored, string finished, string recovered)
    {
        // "short" has too few fields, and "misfiled" holds a record whose own id is "other". Both
        // are left in the store, while the whole record A behind them still goes out.
        KeyValueStore.SetText(PurchaseRecordManager.HusheryPurchaseFlag, plainlyStored);
        KeyValueStore.SetText(PurchaseRecordManager.HusheryRestoredFlag, """{"Q":"","R":"token"}""");
        Answer(Finish, 200);
        Answer(Recover, 200);
        Records.CheckRecordByLocal();
        Settle();

        // A lone empty record ends with nothing recovered either, whereas text that is not JSON
        // still lets R through. Q, which has no token, is not sent.
        Assert.Equal((finished, recovered), (Sent(Finish, "google_orderid"), Sent(Recover, "order_id")));
        if (finished != "")
            Assert.Equal("short misfiled", Pending);
    }

    [Theory]
    [InlineData(200, "", "")]
    [InlineData(202, "", "Error")]
    [InlineData(201, "R", "Error")]
    [InlineData(205, "R", "TIPS")]
    public void ARestoredSaleIsKeptUntilTheServerHasDecided(int code, string left, string title)
    {
        Answer(Recover, code);
        PurchaseManager.Instance.TransactionRestored("gift#s3cret#R");
        // Looked at before Settle: the record must be in the store before the server's answer can
        // arrive.
        Assert.Equal("R", Restored);
        Settle();

        Assert.Equal(("R s3cret", left, title), (Sent(Recover, "order_id", "datasignature"), Restored, Client.Alert?.TxtTitle.Text ?? ""));
        Assert.Equal(code == 200, HasNewTotals);
        Assert.DoesNotContain(Client.LogLines, line => line.Contains("s3cret"));
    }

    /// <summary>
    /// Number and token are derived from the id, so a request can be matched with its record.
    /// </summary>
    private static void Add(string id, string? number = null) => Records.AddPurchaseRecord(number ?? "order of " + id, id, "token of " + id, "gift", "app", "", "", "", 2);

    private void Kill()
    {
        KeyValueStore.Abandon();
        Client.StartAnew();
    }
}
