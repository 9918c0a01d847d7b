using Hushery.Engine;
using TrelvanUtils;

/// <summary>The scripts' way to the social network. Only the link share reaches it; signing in is <see cref="FacebookUtil"/>'s.</summary>
[ScriptVisible]
public class FacebookSdk
{
    public static string? appLinkUrl;

    static FacebookSdk() => ProcessState.Register(() => appLinkUrl = null);

    public delegate void OnFBShareLinkSucced(string postId);

    public delegate void OnFBShareLinkFaild(bool isCancel, string errorInfo);

    public delegate void OnGotFBMyInfo(string json);

    public delegate void OnGotFBFriendInGame(string json);

    public delegate void OnFBInvitedSucceed(string json);

    /// <summary>The last one asked for.</summary>
    public int LoginType { get; private set; }

    /// <summary>Link and picture are absolute addresses, or empty.</summary>
    public void FBShareLink(
        string? uri, string? contentTitle, string? contentDesc, string? picUri, OnFBShareLinkSucced? onFBShareLinkSucced, OnFBShareLinkFaild? onFBShareLinkFaild)
    {
        if (!TryRead(uri, out var link))
            End(new(Error: $"The link '{uri}' is no address."));
        else if (!TryRead(picUri, out var picture))
            End(new(Error: $"The picture '{picUri}' is no address."));
        else if (FacebookUtil.Client is { } client)
            client.ShareLink(link, contentTitle ?? "", contentDesc ?? "", picture, End);
        else
            End(LinkShareResult.Unavailable);

        void End(LinkShareResult result)
        {
            if (result.IsCancelled || result.Error != "")
            {
                Log.Info("ShareLink Faild");
                onFBShareLinkFaild?.Invoke(result.IsCancelled, result.Error);
                return;
            }
            Log.Info("ShareLink success!");
            onFBShareLinkSucced?.Invoke(result.PostId ?? "");
        }
    }

    public void Init() { }

    public void InitCallback() { }

    public void Login(int type) => LoginType = type;

    public bool IsLogin() => false;

    public void Logout() { }

    public void LogPurchase(float amount, string? currency) { }

    public void LogAppEvent(string? name, Dictionary<string, object>? values) { }

    /// <summary>Never answers.</summary>
    public void GetMyInfo(OnGotFBMyInfo? callback) { }

    /// <inheritdoc cref="GetMyInfo"/>
    public void GetFBFriendInGame(OnGotFBFriendInGame? callback) { }

    public void GetFBFriendInvitable() { }

    public void FBGetAPPLinkUrl() { }

    /// <inheritdoc cref="GetMyInfo"/>
    public void FBInvite(string? assignedLink, string? previewImageUrl, OnFBInvitedSucceed? callback)
    {
        Log.Info("appLinkUrl: " + appLinkUrl);
        Log.Info("assignedLink: " + (string.IsNullOrEmpty(assignedLink) ? appLinkUrl : assignedLink));
    }

    /// <summary>For the network's notice that its own screen covers or uncovers the app.</summary>
    public void OnVisibilityChanged(bool isGameShown)
    {
        Log.Info("isGameShown: " + isGameShown);
        Time.Scale = isGameShown ? 1 : 0;
    }

    private static bool TryRead(string? text, out Uri? address)
    {
        address = null;
        // A bare path would pass as the address of a file.
        return string.IsNullOrEmpty(text) || !text.StartsWith('/') && Uri.TryCreate(text, UriKind.Absolute, out address);
    }
}
