using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

public interface IAppInfoHelper
{
    string GetAppVersionName();

    int GetAppVersionCode();

    string GetPackageName();
}

/// <summary>Facts about the installed app.</summary>
public static class AppInfoHelper
{
    private static readonly ProcessWide<IAppInfoHelper?> platform = new(() => new DesktopPlatform());

    public static IAppInfoHelper? Platform { get => platform.Value; set => platform.Value = value; }

    public static string GetAppVersionName() => Platform?.GetAppVersionName() ?? "";

    public static int GetAppVersionCode() => Platform?.GetAppVersionCode() ?? 0;

    public static string GetPackageName() => Platform?.GetPackageName() ?? "";
}
