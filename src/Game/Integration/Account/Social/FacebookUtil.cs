using System.Globalization;
using Hushery.Engine;

namespace TrelvanUtils;

/// <summary>Gets sign-in tokens and app links from the social network's client.</summary>
[ScriptVisible]
public static class FacebookUtil
{
    private const string LinkScheme = "myinhapp";

    /// <summary>The number in the latest link that opened the app; -1 without one.</summary>
    public static int deepLinkFlag = -1;

    public static string deepLinkUrl = "";

    /// <summary>Set by the scripts. They start anew with another account, and the link is still there then.</summary>
    public static bool isDeepLinkFollowed;

    private static OnSuccess? successDelegate;
    private static OnFailed? failedDelegate;

    static FacebookUtil() => ProcessState.Register(() =>
        (deepLinkFlag, deepLinkUrl, isDeepLinkFollowed, successDelegate, failedDelegate, Client) = (-1, "", false, null, null, null));

    public delegate void OnSuccess(string token);

    public delegate void OnFailed();

    /// <summary>Without one every sign-in fails.</summary>
    public static IFacebookClient? Client { get; set; }

    public static void Init()
    {
        if (Client is { IsInitialized: true })
        {
            Client.ActivateApp();
            return;
        }
        Log.Info("facebook Init");
        Client?.Init(InitCallback, OnVisibilityChanged);
    }

    /// <summary>The answer goes to whoever has called last.</summary>
    public static void Login(OnSuccess? onSuccess, OnFailed? onFailed)
    {
        (successDelegate, failedDelegate) = (onSuccess, onFailed);
        if (Client is not { IsInitialized: true })
        {
            Log.Error("Facebook sdk is not Initialized!");
            onFailed?.Invoke();
            return;
        }
        Client.LogInWithReadPermissions(["public_profile", "email"], AuthCallback);
        Log.Info("facebook Login");
    }

    public static void FBGetAPPLinkUrl()
    {
        Client?.GetAppLink(url =>
        {
            Log.Info("facebook app link: " + url);
            deepLinkUrl = url;
            TakeDeepLinkFlag(url);
        });
        Client?.FetchDeferredAppLink(target =>
        {
            Log.Info("facebook deferred app link: " + target);
            if (deepLinkFlag <= 0)
                TakeDeepLinkFlag(target);
        });
    }

    /// <summary>Keeps the number at the end of the path of one of the app's links. Any other text changes nothing, and gives false.</summary>
    public static bool TakeDeepLinkFlag(string? url)
    {
        if (url == null || !url.Contains(LinkScheme))
            return false;
        var segment = url.Split('?')[0].Split('/')[^1];
        if (int.TryParse(segment, NumberStyles.Integer, CultureInfo.InvariantCulture, out var flag))
        {
            deepLinkFlag = flag;
            Log.Info("deepLinkFlag: " + flag);
            return true;
        }
        if (segment != "")
            Log.Warning($"The link ends in '{segment}', which is no number.");
        return false;
    }

    private static void InitCallback()
    {
        if (Client is not { IsInitialized: true })
        {
            Log.Error("Failed to Initialize the Facebook SDK");
            return;
        }
        Client.ActivateApp();
        FBGetAPPLinkUrl();
        Log.Info("facebook ActivateApp");
    }

    private static void OnVisibilityChanged(bool isShown)
    {
        Time.Scale = isShown ? 1 : 0;
        Log.Info("facebook OnHide");
    }

    private static void AuthCallback()
    {
        if (Client?.AccessToken is not { } token)
        {
            Log.Info("User cancelled login");
            failedDelegate?.Invoke();
            return;
        }
        try
        {
            successDelegate?.Invoke(token);
        }
        finally
        {
            // The token is used once: no sign-in stays on the device.
            Client.LogOut();
        }
    }
}
