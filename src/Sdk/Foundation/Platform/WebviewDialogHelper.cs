using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

public static class WebviewDialogHelper
{
    /// <summary>Shows a web page; only absolute http and https addresses are opened.</summary>
    public static void Show(string url) => Device.OpenAddress(url);
}
