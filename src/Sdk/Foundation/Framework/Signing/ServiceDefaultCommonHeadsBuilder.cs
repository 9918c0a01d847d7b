using System.Globalization;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

/// <summary>The headers of the legacy scheme, with an MD5 signature over headers, resource and parameters.</summary>
public sealed class ServiceDefaultCommonHeadsBuilder(string gameId, string? secretKey, string apiVersion, string udid)
{
    public Dictionary<string, string> Build(string resource, IReadOnlyDictionary<string, string> querys)
    {
        var heads = new Dictionary<string, string>
        {
            ["Trelvan-GameId"] = gameId,
            ["Trelvan-NonceStr"] = DateTimeHelper.GetNowTimeStamp().ToString(CultureInfo.InvariantCulture),
            ["Trelvan-UDID"] = udid,
            ["Trelvan-UIID"] = UIIDFactory.GetUIID(),
        };
        heads["Trelvan-Sign"] = Sign(heads, resource, querys);
        heads["Trelvan-Ver"] = apiVersion;
        return heads;
    }

    private string Sign(Dictionary<string, string> heads, string resource, IReadOnlyDictionary<string, string> querys)
    {
        var signed = new Dictionary<string, string>(heads);
        if (resource.Length > 0) signed["Resource"] = resource;
        signed.AddAll(querys);
        return MD5Helper.GetMd5String(string.Join('&', SignedKeyOrder.Sort(signed).Select(x => x.Key + "=" + x.Value)) + secretKey);
    }
}
