/*
 * Checks both kinds of request signature against fixed values, without starting a server. Gateway
 * builds a request with the date, nonce and identity for which the signatures were worked out, and
 * CheckGateway judges it at a given time. The legacy test adds its own two headers to Identity. A
 * change to any of these shared values makes the fixed signatures wrong.
 */
using System.Text;

namespace Hushery.LocalServices.Tests;

/// <summary>Requests whose signatures were worked out apart from this code.</summary>
public class RequestSignatureTests
{
    private const string GameId = "10000100001";
    /// <summary>
    /// The digest and signature below belong to exactly this text, including the lower case of its
    /// escapes. The signature also covers the path /ums/member/access_token/platform.
    /// </summary>
    private const string Form = "type=facebook&platform_token=%7b%22token%22%3a%22x%20y%22%7d";
    private const string FormDigest = "FGVOTMX95o4qCJvQmZsWb0X0pj9hxFF8lLOlzdvlmyA=";
    private const string FormSignature = "bWJnciRE01uZHfzo0ChQTSLGz/DDnTljbuYoYQs9DQs=";
    /// <summary>
    /// The same moment as the date header that Gateway writes, so a check at this time is zero
    /// seconds off.
    /// </summary>
    private static readonly DateTimeOffset Date = new(2030, 1, 1, 0, 0, 0, TimeSpan.Zero);

    [Theory]
    [InlineData("/ums/member/binding/guest", null, null, "3Qd9jPmzOC16nivY+QesltmMSiEmSeGRvx9jXiiWz20=")]
    [InlineData("/ums/member/access_token/get?access_token=a%2fb", null, null,
        "SGeMqis5vP7/paNONMxNis1PNnQhiueleQvbZ1s2EU8=")]
    [InlineData("/ums/member/guest", "", "47DEQpj8HBSa+/TImW+5JCeuQeRkm5NMpJWZG3hSuFU=",
        "CGuAYSo2bbpjGwr3dtFkCnZsBytwCTanskUUbUPLxRI=")]
    [InlineData("/ums/member/access_token/platform", Form, FormDigest, FormSignature)]
    [InlineData("/ums/member/platform", "type=line", "bf8cYwDmmN4/sXldwldBINs5s1767VeXEA6xj0ND16c=",
        "rP/07R8XqOLlQgMy8DWUmAZCtgdoExYvlACzWGFPA3w=")]
    public void GatewaySignatureIsAccepted(string target, string? form, string? digest, string signature) =>
        Assert.Equal(SignatureResult.Good, CheckGateway(Gateway(target, form, digest, signature), Date));

    [Fact]
    public void NothingOfASignedRequestCanBeChanged()
    {
        const string path = "/ums/member/access_token/platform";
        // These headers are good for the untouched request, which is checked first. Each later
        // check changes one thing, so a refusal can be put down to that change.
        var headers = Gateway(path, Form, FormDigest, FormSignature).Headers;
        var otherDevice = new Dictionary<string, string>(headers) { ["Trelvan-UDID"] = "udid-2" };
        // The Digest header is still sent but no longer named among the signed headers. Accepting
        // that would leave the body open to change.
        var unsignedDigest = new Dictionary<string, string>(headers)
        {
            ["Authorization"] = headers["Authorization"].Replace("digest ", ""),
        };

        Assert.Equal(SignatureResult.Good, Check(path, Form, headers));
        Assert.Equal(SignatureResult.Wrong, Check(path + "?a=1", Form, headers));
        Assert.Equal(SignatureResult.Wrong, Check(path, Form + "&a=1", headers));
        Assert.Equal(SignatureResult.Wrong, Check(path, Form, otherDevice));
        Assert.Equal(SignatureResult.Wrong, Check(path, Form, unsignedDigest));
        Assert.Equal(SignatureResult.Wrong, Check(path, Form, new Dictionary<string, string>()));

        static SignatureResult Check(string target, string form, IReadOnlyDictionary<string, string> headers) =>
            CheckGateway(new RecordedRequest("POST", target, headers, Encoding.UTF8.GetBytes(form)), Date);
    }

    [Theory]
    [InlineData(-301, SignatureResult.WrongTime)]
    [InlineData(-300, SignatureResult.Good)]
    [InlineData(300, SignatureResult.Good)]
    [InlineData(301, SignatureResult.WrongTime)]
    public void DateMayBeFiveMinutesOff(int seconds, object expected)
    {
        // The limit is inclusive on both sides: 300 seconds early or late is good, 301 is
        // WrongTime. The signature is right in all four cases, so only the time decides.
        var request = Gateway("/ums/member/binding/guest", null, null, "3Qd9jPmzOC16nivY+QesltmMSiEmSeGRvx9jXiiWz20=");

        Assert.Equal(expected, CheckGateway(request, Date.AddSeconds(seconds)));
    }

    [Theory]
    [InlineData("/client/member/x?a=1", "927459085700e5eb68aeb84067a421c5", SignatureResult.Good)]
    [InlineData("/member", "0b7540f3a8e346ff20af3c55ff10052e", SignatureResult.Good)]
    [InlineData("/client/member/x?a=2", "927459085700e5eb68aeb84067a421c5", SignatureResult.Wrong)]
    public void LegacySignature(string target, string signature, object expected)
    {
        // The third case sends the signature of "a=1" with "a=2" and is refused, so the query is
        // covered. CheckLegacy is given no time, unlike the gateway check.
        var headers = Identity();
        headers["Trelvan-NonceStr"] = "1893456000";
        headers["Trelvan-Sign"] = signature;

        Assert.Equal(expected, RequestSignature.CheckLegacy(new RecordedRequest("GET", target, headers, []), KeyOf));
    }

    private static SignatureResult CheckGateway(RecordedRequest request, DateTimeOffset now) =>
        RequestSignature.CheckGateway(request, KeyOf, now);

    /// <summary>
    /// Only the one game has a key; null tells the checker that an id is unknown.
    /// </summary>
    private static string? KeyOf(string gameId) => gameId == GameId ? "test-secret" : null;

    private static RecordedRequest Gateway(string target, string? form, string? digest, string signature)
    {
        var headers = Identity();
        headers["date"] = "Tue, 01 Jan 2030 00:00:00 GMT";
        headers["X-Trelvan-NONCE"] = "123456789";
        // A null digest stands for a request without a body. An empty form is a different case: it
        // is a POST whose digest is that of zero bytes.
        if (digest != null)
            headers["Digest"] = "SHA-256=" + digest;
        // The order of the names is the order in which the signed values were joined, so it must
        // not be changed without new signatures.
        var names = (digest == null ? "date" : "date digest")
            + " trelvan-udid trelvan-uiid trelvan-gameid x-trelvan-nonce request-line";
        // The raw string cannot end in a quotation mark right before its closing ones, hence the
        // space at its end, which Trim removes.
        headers["Authorization"] =
            $"""hmac username="{GameId}", algorithm="hmac-sha256", headers="{names}", signature="{signature}" """.Trim();
        return new RecordedRequest(form == null ? "GET" : "POST", target, headers, Encoding.UTF8.GetBytes(form ?? ""));
    }

    /// <summary>
    /// Case is ignored because the Authorization header names these headers in lower case.
    /// </summary>
    private static Dictionary<string, string> Identity() => new(StringComparer.OrdinalIgnoreCase)
    {
        ["Trelvan-GameId"] = GameId,
        ["Trelvan-UDID"] = "udid-1",
        ["Trelvan-UIID"] = "00000000-0000-4000-8000-000000000001",
    };
}
