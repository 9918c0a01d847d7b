using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Hushery.DeviceServices;

/// <summary>The key that may write to the streams. It signs requests with Signature Version 4.</summary>
internal sealed class StreamKey(string id, string secret)
{
    private const string Algorithm = "AWS4-HMAC-SHA256", SignedHeaders = "content-type;host;x-amz-date;x-amz-target";

    public bool IsSet => id != "" && secret != "";

    /// <summary>The values of the headers "X-Amz-Date" and "Authorization".</summary>
    public (string Date, string Authorization) Sign(Uri address, string region, byte[] body, DateTimeOffset time)
    {
        var date = time.UtcDateTime.ToString("yyyyMMdd'T'HHmmss'Z'", CultureInfo.InvariantCulture);
        var scope = $"{date[..8]}/{region}/kinesis/aws4_request";
        var request = string.Join('\n', "POST", address.AbsolutePath, "",
            "content-type:" + PutRecords.ContentType, "host:" + address.Authority, "x-amz-date:" + date, "x-amz-target:" + PutRecords.Target, "",
            SignedHeaders, Digest(body));
        var signingKey = scope.Split('/').Aggregate(Encoding.UTF8.GetBytes("AWS4" + secret), Hmac);
        var signature = Hmac(signingKey, string.Join('\n', Algorithm, date, scope, Digest(Encoding.UTF8.GetBytes(request))));
        return (date, $"{Algorithm} Credential={id}/{scope}, SignedHeaders={SignedHeaders}, Signature={Convert.ToHexStringLower(signature)}");
    }

    private static string Digest(byte[] bytes) => Convert.ToHexStringLower(SHA256.HashData(bytes));

    private static byte[] Hmac(byte[] key, string text) => HMACSHA256.HashData(key, Encoding.UTF8.GetBytes(text));
}
