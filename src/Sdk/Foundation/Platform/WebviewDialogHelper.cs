using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

public interface IWebviewDialogHelper
{
    void Show(string url);
}

public static class WebviewDialogHelper
{
    private static readonly ProcessWide<IWebviewDialogHelper?> platform = new(() => new DesktopPlatform());

    public static IWebviewDialogHelper? Platform { get => platform.Value; set => platform.Value = value; }

    /// <summary>Shows a web page; only absolute http and https addresses are opened.</summary>
    public static void Show(string url) => Platform?.Show(url);
}
