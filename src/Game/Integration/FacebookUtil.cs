using Hushery.Engine;

/// <summary>The social network's client.</summary>
public static class FacebookUtil
{
    /// <summary>The number in the link that opened the app; -1 without one.</summary>
    public static int deepLinkFlag = -1;

    static FacebookUtil() => ProcessState.Register(() => deepLinkFlag = -1);
}
