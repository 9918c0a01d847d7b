using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

public enum Platform { IOS, Android }

/// <summary>Tells the payment services the device, and asks for the text cache.</summary>
public sealed class DeviceInfoHeaderDelegate(Platform platform, bool isUseCache, string udid) : HTTPRequestHeadersDelegate
{
    public Dictionary<string, string> GetHeaders()
    {
        var system = platform == Platform.IOS ? "iOS" : "Android";
        var headers = new Dictionary<string, string> { ["X-Trelvan-DEVICE"] = $"OS={system}&adid=&UIID={UIIDFactory.GetUIID()}&UDID={udid}" };
        if (isUseCache) headers[TextContentCacheInterceptor.EnableHeader] = "true";
        return headers;
    }
}
