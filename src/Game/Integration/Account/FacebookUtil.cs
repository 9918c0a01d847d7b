using Hushery.Engine;

namespace TrelvanUtils;

/// <summary>The social network's client. There is none on a desktop, so nothing happens.</summary>
public static class FacebookUtil
{
    /// <summary>The number in the link that opened the app; -1 without one.</summary>
    public static int deepLinkFlag = -1;

    static FacebookUtil() => ProcessState.Register(() => deepLinkFlag = -1);

    public static void Init() { }

    public static void FBGetAPPLinkUrl() { }
}
