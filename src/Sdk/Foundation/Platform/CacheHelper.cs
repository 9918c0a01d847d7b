using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

public static class CacheHelper
{
    public static string GetCacheDirAbsolutePath() => Folders.Cache;
}
