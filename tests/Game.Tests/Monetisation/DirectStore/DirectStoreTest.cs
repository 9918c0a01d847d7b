using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.Game.Tests.Server;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Monetisation.DirectStore;

/// <summary>The direct road against prepared replies, with a store that only notes what it is asked.</summary>
public abstract class DirectStoreTest : IDirectStore, IDisposable
{
    protected const string Finish = "/api_finishOrder", Recover = "/api_recoverOrder", Cancel = "/api_cancelOrder";

    protected DirectStoreTest() => GoogleSdk.Store = this;

    protected static PreparedReply Credited => PreparedReply.Status(200, """{"code":200,"msg":"","data":{"bkey":5,"diamond":120,"ticket":3}}""");

    protected static PurchaseRecordManager Records => PurchaseRecordManager.Instance;

    /// <summary>The order ids in the stored maps.</summary>
    protected static string Pending => Stored(PurchaseRecordManager.HusheryPurchaseFlag);

    /// <inheritdoc cref="Pending"/>
    protected static string Restored => Stored(PurchaseRecordManager.HusheryRestoredFlag);

    protected static bool HasNewTotals => RunningClient.Balances == new Amounts(5, 120, 3);

    protected List<string> AskedOfStore { get; } = [];

    /// <summary>The alert's text, or else the id of the toast's; empty without either.</summary>
    protected string Told => Client.Alert?.TxtContent.Text
        ?? string.Concat(Enumerable.Range(146, 3).Where(id => RunningClient.Text.Contains(CTextManager.Instance.GetText(id))));

    private protected GameClient Client { get; } = new();

    public void Buy(string productId, string payload) => AskedOfStore.Add($"{productId} for {payload}");

    public void ListUnfinished() => AskedOfStore.Add("unfinished");

    public void Dispose()
    {
        Client.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Code 200 brings totals; 0 stands for 200 without any.</summary>
    protected void Answer(string path, params int[] codes)
    {
        foreach (var code in codes)
            Client.Services.Prepare(path, code switch { 200 => Credited, 0 => PreparedReply.Code(200), _ => PreparedReply.Code(code, "No.") });
    }

    /// <summary>Until no request is under way.</summary>
    protected void Settle()
    {
        for (var round = 0; round < 6; round++)
        {
            Client.Frame();
            Client.Until(() => PendingWork.Count == 0);
        }
    }

    /// <summary>These fields of all requests for the path.</summary>
    protected string Sent(string path, params string[] fields) =>
        string.Join("; ", Client.Services.Requests.Where(request => request.Path == path).Select(request => string.Join(' ', fields.Select(request.Parameter))));

    private static string Stored(string key) =>
        KeyValueStore.GetProtected(key) is { Length: > 0 } text ? string.Join(' ', JsonHelper.JsonToObject<Dictionary<string, string>>(text)!.Keys) : "";
}
