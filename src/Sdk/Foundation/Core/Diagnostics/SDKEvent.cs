using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Core;

/// <summary>One failed call to a service.</summary>
public sealed class SDKEvent
{
    private string code = "", host = "", path = "", msg = "";

    /// <summary>Keeps host and path; a text that is no address becomes the host.</summary>
    public void SetURL(string url) =>
        (host, path) = Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Host.Length > 0 ? (address.Host, address.AbsolutePath) : (url.Split('?')[0], "");

    public void SetHTTPCode(int httpCode) => code = "http_" + httpCode;

    public void SetException(Exception e) => code = "e_" + e.GetType().Name;

    public void SetMsg(string value) => msg = value;

    public string GetMsg() => msg;

    /// <summary>Masks what looks like a key or a token.</summary>
    public void SensitiveData() =>
        (code, host, path, msg) = (SensitiveHelper.Process(code), SensitiveHelper.Process(host), SensitiveHelper.Process(path), SensitiveHelper.Process(msg));

    public JObject ToJson() => new() { ["code"] = code, ["host"] = host, ["path"] = path, ["msg"] = msg };

    /// <summary>Without the message, which may hold a reply.</summary>
    public override string ToString() => $"{code} {host}{path}";
}
