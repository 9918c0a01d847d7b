using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

/// <summary>Tells a service the installation and the device.</summary>
public sealed class DefaultRequestHeaders(string udid) : HTTPRequestHeadersDelegate
{
    public Dictionary<string, string> GetHeaders() => new() { ["Trelvan-UIID"] = UIIDFactory.GetUIID(), ["Trelvan-UDID"] = udid };
}
