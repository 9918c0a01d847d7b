using System.Globalization;
using Hushery.Engine;

/// <summary>Carries requests to the game server, with the headers that all of them have, and repeats failed attempts at once.</summary>
[HotPatchable]
public partial class UniHttp : Singleton<UniHttp>
{
    // What scripts and logs call the two ways of sending.
    private const string Posting = "POST", Getting = "Get";

    // They identify the player or the device to the server.
    internal static readonly string[] SecretHeaders = ["phoneimei", "token", "access-token"];

    /// <param name="timeoutMS">For each attempt, in whole seconds.</param>
    public void Post(
        string url, OrderedDictionary<string, string?>? param, HttpHandler? callback, int timeoutMS, int tryCount, bool isShowLoadUI) =>
        DoWebPost(new HttpObject(url, param == null ? null : new(param), callback, timeoutMS, tryCount, isShowLoadUI));

    /// <inheritdoc cref="Post(string, OrderedDictionary{string, string}, HttpHandler, int, int, bool)"/>
    public void Post(string url, IScriptTable param, HttpHandler? callback, int timeoutMS, int tryCount, bool isShowLoadUI) =>
        WithTable(param, fields => DoWebPost(new HttpObject(url, fields, callback, timeoutMS, tryCount, isShowLoadUI)));

    public void Get(string url, HttpHandler? callback, int timeoutMS, int tryCount, bool isShowLoadUI) =>
        DoWebGet(new HttpObject(url, null, callback, timeoutMS, tryCount, isShowLoadUI));

    /// <summary>The table stays with the request; the address goes out as it is given.</summary>
    public void Get(string url, IScriptTable param, HttpHandler? callback, int timeoutMS, int tryCount, bool isShowLoadUI) =>
        WithTable(param, fields => DoWebGet(new HttpObject(url, fields, callback, timeoutMS, tryCount, isShowLoadUI)));

    /// <summary>Sends a request, also one that has ended, with the values that the headers have now.</summary>
    public void DoWebPost(HttpObject httpObject, int tryCount = 0, bool isThread = false) => Send(httpObject, Posting);

    /// <inheritdoc cref="DoWebPost"/>
    public void DoWebGet(HttpObject httpObject, int tryCount = 0) => Send(httpObject, Getting);

    /// <summary>Gives one attempt its time-out and headers. A value that can't be sent goes out as "error".</summary>
    public static void SetupRequest(HttpRequest request, HttpObject httpObject)
    {
        request.TimeoutSeconds = httpObject.timeoutMS;
        foreach (var (name, value) in httpObject.Headers)
        {
            try
            {
                request.SetHeader(name, value);
            }
            catch (ArgumentException e)
            {
                request.SetHeader(name, "error");
                var shown = SecretHeaders.Contains(name) ? "" : value ?? "";
                CTimerManager.Instance.AddTimer(0, 1, _ => Log.Error($"Error--->{name}={shown}\n{e.Message}"));
            }
        }
    }

    private static void WithTable(IScriptTable table, Action<OrderedDictionary<string, string?>> send)
    {
        try
        {
            send(new(table.ReadTexts().Select(field => KeyValuePair.Create<string, string?>(field.Key, field.Value))));
        }
        finally
        {
            table.Release();
        }
    }

    private static void Send(HttpObject httpObject, string way)
    {
        SetCommonHeaders(httpObject);
        httpObject.Totals ??= UserDataManager.Instance.Totals.Await();
        httpObject.tryCount = 0;
        httpObject.isMask = true;
        if (httpObject.isShowLoadUI && UINetLoadingMgr.HasInstance)
            UINetLoadingMgr.Instance.Show();
        StartAttempt(httpObject, way);
    }

    private static void SetCommonHeaders(HttpObject httpObject)
    {
        var (net, user, headers) = (GameHttpNet.Instance, UserDataManager.Instance, httpObject.Headers);
        // With any of the three one can play as this player.
        var isOwn = net.IsOwnServer(httpObject.url);
        headers["phoneimei"] = isOwn ? net.UUID : "";
        headers["token"] = isOwn ? net.SentToken : "";
        headers["lang"] = net.LANG;
        headers["version"] = SdkMgr.Instance.GameVersion;
        headers["access-token"] = isOwn ? user.Accesskey : "";
        headers["system-type"] = net.SYSTEMTYPE.ToString(CultureInfo.InvariantCulture);
        headers["trelvanid"] = user.Trelvanid;
    }

    private static void StartAttempt(HttpObject httpObject, string way)
    {
        // Only the own server may see the headers, so no redirect leads elsewhere.
        var request = new HttpRequest(way.ToUpperInvariant(), httpObject.url) { Redirects = RedirectPolicy.SameOrigin };
        SetupRequest(request, httpObject);
        if (way == Posting)
        {
            request.Body = httpObject.paramData ?? [];
            request.ContentType = "application/x-www-form-urlencoded";
        }

        HttpTransport.Shared.Send(request, transfer => EndAttempt(httpObject, way, transfer));
    }

    private static void EndAttempt(HttpObject httpObject, string way, HttpTransfer transfer)
    {
        if (transfer.Status == 200)
        {
            httpObject.Complete(DownloadHandlerText.GetContent(transfer));
            return;
        }

        // Whoever waits behind a mask must hear of every end, also of a redirect that was not followed or a reply without content.
        var error = transfer.Error.Length > 0 ? transfer.Error : "No reply but a status";
        var outcome = $"{transfer.Status},Error:{error},url:{httpObject.url}";
        Log.Error($"{error} {transfer.Status} {httpObject.BeginningOf(transfer.Text)}");
        if (httpObject.tryCount < httpObject.maxTryCount - 1)
        {
            Log.Info($"{way}：ReConnect = {outcome}");
            httpObject.tryCount++;
            StartAttempt(httpObject, way);
        }
        else
        {
            Log.Info($"{way}：Send Fail:code = {outcome}");
            httpObject.Error(0, error);
        }
    }
}
