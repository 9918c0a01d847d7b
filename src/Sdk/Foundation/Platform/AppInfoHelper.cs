using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

/// <summary>Facts about the installed app.</summary>
public static class AppInfoHelper
{
    public static string GetAppVersionName() => Device.Facts.AppVersion;

    public static int GetAppVersionCode() => Device.Facts.AppVersionCode;

    public static string GetPackageName() => Device.Facts.PackageName;
}
