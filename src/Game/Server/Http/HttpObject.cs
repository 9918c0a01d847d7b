using System.Net;
using System.Text;
using System.Text.RegularExpressions;
using Hushery.Engine;

/// <summary>Takes the outcome of a request: status 200 with the reply's text, or status 0 with what went wrong.</summary>
public delegate void HttpHandler(HttpObject request, long status, string text);

/// <summary>A request to the game server and how far its attempts have come. It may be sent again once it has ended.</summary>
public class HttpObject
{
    private const int LoggedCharacters = 200;

    public string url;

    /// <summary>Attempts for one send.</summary>
    public int maxTryCount;

    /// <summary>Attempts of the current send that failed and were repeated.</summary>
    public int tryCount;

    /// <summary>The encoded form; null without fields.</summary>
    public byte[]? paramData;

    public HttpHandler? callback;
    public OrderedDictionary<string, string?>? param;
    public OrderedDictionary<string, string?> Headers = [];

    /// <summary>For one attempt, in whole seconds despite its name.</summary>
    public int timeoutMS;

    /// <summary>Set by every send. Whoever takes the outcome clears it and closes one count of the wait indicator.</summary>
    public bool isMask;

    /// <summary>Whether a send shows the wait indicator.</summary>
    public bool isShowLoadUI;

    public HttpObject(
        string url, OrderedDictionary<string, string?>? param, HttpHandler? callback, int timeoutMS, int maxTryCount, bool isShowLoadUI)
    {
        this.url = url;
        this.param = param;
        this.callback = callback;
        this.timeoutMS = timeoutMS;
        this.maxTryCount = maxTryCount;
        this.isShowLoadUI = isShowLoadUI;
        if (param is { Count: > 0 })
            paramData = Encoding.ASCII.GetBytes(string.Join('&', param.Select(field => Escape(field.Key) + "=" + Escape(field.Value))));
    }

    /// <summary>Set by the first send: an attempt that failed may have done its work all the same.</summary>
    internal CrossedTotals.Reply? Totals { get; set; }

    public void Complete(string text)
    {
        var reply = Totals;
        Totals = null;
        UserDataManager.Instance.Totals.Read(reply, () => callback?.Invoke(this, 200, text));
    }

    public void Error(long status, string message)
    {
        Log.Error($"协议失败:code={status},{url}\n{message}");
        callback?.Invoke(this, status, message);
    }

    /// <summary>
    /// What the log keeps of a page that came in the place of an answer. A server in its debug mode repeats the request, with secrets and
    /// typed texts: there it ends.
    /// </summary>
    internal string BeginningOf(string page)
    {
        // JSON, addresses and forms may hold letters as numbers, together in up to 24 signs. To decode all of a long page would hold up the frame.
        page = page[..Math.Min(page.Length, 24 * 2 * LoggedCharacters)];
        page = Regex.Replace(page, @"\\u([0-9a-fA-F]{4})", letter => $"{(char)Convert.ToUInt16(letter.Groups[1].Value, 16)}");
        page = Uri.UnescapeDataString(page);
        // A value that begins right before the end is told by what follows there.
        var (read, end) = (page[..Math.Min(page.Length, 2 * LoggedCharacters)], Math.Min(page.Length, LoggedCharacters));
        var fields = Regex.Matches($"{url}&{Encoding.ASCII.GetString(paramData ?? [])}", "(?<==)[^&]+").Select(value => WebUtility.UrlDecode(value.Value));
        foreach (var value in fields.Concat(UniHttp.SecretHeaders.Select(name => Headers.GetValueOrDefault(name) ?? "")))
        {
            // The first letters tell a value, whatever the page makes of the signs between them. The signs before it go too: the log hides all
            // that follows a secret's name and an open quote.
            var start = Regex.Replace(Regex.Match(value, @"(?s)\w.{3,7}").Value, @"\W+", @"\W.{0,9}?");
            if (start.Length > 0 && Regex.Match(read, @"(?is)\W*\b" + start) is { Success: true, Index: var place })
                end = Math.Min(end, place);
        }

        return end < page.Length ? page[..end] + "…" : page;
    }

    private static string Escape(string? text) => WebUtility.UrlEncode(text) ?? "";
}
