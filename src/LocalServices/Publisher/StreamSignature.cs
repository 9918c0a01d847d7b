using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Hushery.LocalServices;

/// <summary>Checks Signature Version 4, which requests to the stream service carry.</summary>
internal static partial class StreamSignature
{
    /// <summary>The key that has signed the request for this region; null when none of them has.</summary>
    public static StreamAccess? Signer(RecordedRequest request, string region, params StreamAccess[] keys)
    {
        var given = Authorization().Match(request.Header("Authorization")).Groups;
        var (date, headers) = (request.Header("X-Amz-Date"), given["headers"].Value);
        var names = headers.Split(';');
        if (keys.FirstOrDefault(key => key.KeyId == given["id"].Value) is not { } access || !names.Contains("host") || !names.Contains("x-amz-date"))
            return null;

        var scope = $"{date.Split('T')[0]}/{region}/kinesis/aws4_request";
        var canonical = $"{request.Method}\n{request.Path}\n{request.Query}\n"
            + string.Concat(names.Select(name => $"{name}:{request.Header(name).Trim()}\n")) + $"\n{headers}\n"
            + Convert.ToHexStringLower(SHA256.HashData(request.Body));
        var signature = Encoding.UTF8.GetBytes("AWS4" + access.Secret);
        foreach (var text in scope.Split('/').Append($"AWS4-HMAC-SHA256\n{date}\n{scope}\n{Secrets.Hash(canonical)}"))
            signature = HMACSHA256.HashData(signature, Encoding.UTF8.GetBytes(text));
        return given["scope"].Value == scope && Secrets.AreEqual(Convert.ToHexStringLower(signature), given["signature"].Value) ? access : null;
    }

    [GeneratedRegex("^AWS4-HMAC-SHA256 Credential=(?<id>[^/]+)/(?<scope>[^,]+), ?SignedHeaders=(?<headers>[^,]+), ?Signature=(?<signature>[0-9a-f]+)$")]
    private static partial Regex Authorization();
}
