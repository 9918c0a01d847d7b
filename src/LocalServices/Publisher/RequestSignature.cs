using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Hushery.LocalServices;

internal enum SignatureResult
{
    Good,
    Wrong,
    WrongTime,
}

/// <summary>Checks the two signatures that requests to the publisher's services carry.</summary>
internal static partial class RequestSignature
{
    private const string RequestLine = "request-line";
    private static readonly TimeSpan ClockTolerance = TimeSpan.FromSeconds(300);

    /// <param name="secretKey">Gives the key of a game id, none for an unknown one.</param>
    public static SignatureResult CheckGateway(
        RecordedRequest request, Func<string, string?> secretKey, DateTimeOffset now)
    {
        var authorization = AuthorizationPart().Matches(request.Header("Authorization"))
            .GroupBy(part => part.Groups[1].Value)
            .ToDictionary(parts => parts.Key, parts => parts.First().Groups[2].Value);
        var names = authorization.GetValueOrDefault("headers", "").Split(' ');
        var needsDigest = request.Method != "GET"
            && !request.Header("Content-Type").StartsWith("multipart/", StringComparison.OrdinalIgnoreCase);
        if (!names.Contains(RequestLine) || !names.Contains("date") || (needsDigest && !names.Contains("digest")))
            return SignatureResult.Wrong;

        var digest = "SHA-256=" + Convert.ToBase64String(SHA256.HashData(request.Body));
        if ((needsDigest || request.Headers.ContainsKey("Digest")) && request.Header("Digest") != digest)
            return SignatureResult.Wrong;

        var key = secretKey(authorization.GetValueOrDefault("username", ""));
        if (key == null)
            return SignatureResult.Wrong;

        var signed = string.Concat(names.Select(name =>
            name == RequestLine ? $"{request.Method} {request.Target}" : $"{name}: {request.Header(name)}\n"));
        var signature = HMACSHA256.HashData(Encoding.UTF8.GetBytes(key), Encoding.UTF8.GetBytes(signed));
        if (!Secrets.AreEqual(Convert.ToBase64String(signature), authorization.GetValueOrDefault("signature", "")))
            return SignatureResult.Wrong;

        return DateTimeOffset.TryParseExact(
                request.Header("date"), "r", CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var date)
            && (date - now).Duration() <= ClockTolerance
            ? SignatureResult.Good
            : SignatureResult.WrongTime;
    }

    public static SignatureResult CheckLegacy(RecordedRequest request, Func<string, string?> secretKey)
    {
        if (secretKey(request.Header("Trelvan-GameId")) is not { } key)
            return SignatureResult.Wrong;

        var values = new OrderedDictionary<string, string>();
        foreach (var name in new[] { "Trelvan-GameId", "Trelvan-NonceStr", "Trelvan-UDID", "Trelvan-UIID" })
            values[name] = request.Header(name);
        var resource = Resource(request.Path);
        if (resource != "")
            values["Resource"] = resource;
        foreach (var (name, value) in request.Parameters)
            values[name] = value;

        var signed = string.Join('&', SortedNames(values.Keys).Select(name => $"{name}={values[name]}")) + key;
        var signature = Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(signed)));
        return Secrets.AreEqual(signature, request.Header("Trelvan-Sign")) ? SignatureResult.Good : SignatureResult.Wrong;
    }

    private static string Resource(string path)
    {
        if (path.StartsWith("/appdist/", StringComparison.Ordinal))
            return path;
        var prefix = path.StartsWith("/api/", StringComparison.Ordinal) ? "/api/" : "/client/";
        return path.Contains(prefix) ? path.Replace(prefix, "") : "";
    }

    // Of two names one of which begins with the other, neither goes first: they keep the order in which they came,
    // as far as their neighbours let them. No library sort gives the same result.
    private static string[] SortedNames(IEnumerable<string> given)
    {
        var names = given.ToArray();
        for (var end = names.Length - 1; end > 0; end--)
            for (var i = 0; i < end; i++)
                if (GoesAfter(names[i], names[i + 1]))
                    (names[i], names[i + 1]) = (names[i + 1], names[i]);
        return names;
    }

    private static bool GoesAfter(string name, string next)
    {
        var shorter = Math.Min(name.Length, next.Length);
        return string.CompareOrdinal(name, 0, next, 0, shorter) > 0;
    }

    [GeneratedRegex("([a-z]+)=\"([^\"]*)\"")]
    private static partial Regex AuthorizationPart();
}
