using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

public interface ICacheHelper
{
    string GetCacheDirAbsolutePath();
}

public static class CacheHelper
{
    private static readonly ProcessWide<ICacheHelper?> platform = new(() => new DesktopPlatform());

    public static ICacheHelper? Platform { get => platform.Value; set => platform.Value = value; }

    public static string GetCacheDirAbsolutePath() => Platform?.GetCacheDirAbsolutePath() ?? "";
}
