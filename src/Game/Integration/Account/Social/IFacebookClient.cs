namespace TrelvanUtils;

/// <summary>The social network's client on the device. It answers on the main thread.</summary>
public interface IFacebookClient
{
    bool IsInitialized { get; }

    /// <summary>Of the user who is signed in; null when nobody is.</summary>
    string? AccessToken { get; }

    /// <param name="visibilityChanged">Gets false while the client's own screens hide the app, and true afterwards.</param>
    void Init(Action ended, Action<bool>? visibilityChanged);

    void ActivateApp();

    void LogAppEvent(string name, IReadOnlyDictionary<string, string> values);

    /// <param name="ended">Also when the sign-in was cancelled or has failed: <see cref="AccessToken"/> tells.</param>
    void LogInWithReadPermissions(IReadOnlyList<string> permissions, Action ended);

    void LogOut();

    void ShareLink(Uri? link, string title, string description, Uri? picture, Action<LinkShareResult> ended);

    /// <summary>Answers the link that opened the app, or "".</summary>
    void GetAppLink(Action<string> answer);

    /// <summary>Answers the target of the link that led to the app's installation, or "".</summary>
    void FetchDeferredAppLink(Action<string> answer);
}
