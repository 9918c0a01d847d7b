using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

/// <summary>The headers of the API gateway, with an HMAC-SHA256 signature over them and the request line.</summary>
public sealed class APIGatewayDefaultHeadersBuilder(string gameId, string? secretKey, string udid) : APIBaseClientHeadersBuilder
{
    internal Func<uint> Nonce { get; init; } = RandomHelper.RandomUint;

    public string GetGameId() => gameId;

    public Dictionary<string, string> Build(HTTPRequest request, DateTime date)
    {
        // In the order in which they are signed.
        var headers = new Dictionary<string, string> { ["date"] = ServerDate(date).ToString("R", CultureInfo.InvariantCulture) };
        if (request.Method != "GET" && request.Body is not HTTPMultipartFormDataRequestBody { HasFiles: true })
            headers["Digest"] = "SHA-256=" + Convert.ToBase64String(SHA256.HashData(request.Body?.GetBytes() ?? []));
        headers["Trelvan-UDID"] = udid;
        headers["Trelvan-UIID"] = UIIDFactory.GetUIID();
        headers["Trelvan-GameID"] = gameId;
        headers["X-Trelvan-NONCE"] = Nonce().ToString(CultureInfo.InvariantCulture);
        headers["Authorization"] = Authorize(request, headers);
        headers["X-Trelvan-TRACEID"] = RandomHelper.GenerateRandom128bitNumber();
        return headers;
    }

    private static DateTime ServerDate(DateTime date)
    {
        var server = ServerTime.ShareInstance();
        return server.IsSynchronizedServerTime() && server.GetSeverTimestamp() is > 0 and var now ? DateTimeHelper.TimestampToUtc(now) : date;
    }

    private string Authorize(HTTPRequest request, Dictionary<string, string> headers)
    {
        var names = new StringBuilder();
        var signed = new StringBuilder();
        foreach (var (name, value) in headers)
        {
            if (value.Length == 0) continue;
            names.Append(name.ToLowerInvariant()).Append(' ');
            signed.Append(name.ToLowerInvariant()).Append(": ").Append(value).Append('\n');
        }
        names.Append("request-line");
        signed.Append(request.Method).Append(' ').Append(RawAddress.Target(request.GetURL() ?? ""));
        var signature = string.IsNullOrEmpty(secretKey)
            ? ""
            : Convert.ToBase64String(HMACSHA256.HashData(Encoding.UTF8.GetBytes(secretKey), Encoding.UTF8.GetBytes(signed.ToString())));
        return $"hmac username=\"{gameId}\", algorithm=\"hmac-sha256\", headers=\"{names}\", signature=\"{signature}\"";
    }
}
