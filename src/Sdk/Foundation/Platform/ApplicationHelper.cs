using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

public interface IApplicationHelper
{
    void Quit();
}

public static class ApplicationHelper
{
    private static readonly ProcessWide<IApplicationHelper?> platform = new(() => new DesktopPlatform());

    public static IApplicationHelper? Platform { get => platform.Value; set => platform.Value = value; }

    public static void Quit() => Platform?.Quit();
}
