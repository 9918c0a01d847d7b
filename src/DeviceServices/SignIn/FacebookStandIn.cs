using Hushery.Engine;
using TrelvanUtils;

namespace Hushery.DeviceServices;

/// <summary>The social network's client. With real servers it never gets initialised.</summary>
internal sealed class FacebookStandIn(ServiceLink services) : IFacebookClient
{
    private readonly TestSignIn signIn = new(services, "facebook", "Facebook");
    private Action<bool>? tellVisibility;

    public bool IsInitialized { get; private set; }

    public string? AccessToken { get; private set; }

    public void Init(Action ended, Action<bool>? visibilityChanged)
    {
        if (!signIn.IsAvailable)
            return;
        (IsInitialized, tellVisibility) = (true, visibilityChanged);
        MainThread.Post(ended);
    }

    public void ActivateApp() { }

    public void LogAppEvent(string name, IReadOnlyDictionary<string, string> values) { }

    public void LogInWithReadPermissions(IReadOnlyList<string> permissions, Action ended) =>
        signIn.Ask(
            token =>
            {
                AccessToken = token;
                tellVisibility?.Invoke(true);
                ended();
            },
            shown: () => tellVisibility?.Invoke(false));

    // The token that was handed on stays good at the service.
    public void LogOut() => AccessToken = null;

    public void ShareLink(Uri? link, string title, string description, Uri? picture, Action<LinkShareResult> ended)
    {
        if (!services.IsAvailable)
        {
            MainThread.Post(() => ended(LinkShareResult.Unavailable));
            return;
        }
        SystemSheet.Show(new SheetPage("Test post: nothing is published", title)
        {
            Text = link?.OriginalString ?? "",
            MainAction = new("Post", _ => ended(new(PostId: $"test-{Guid.NewGuid():N}"))),
            Cancelled = () => ended(new(IsCancelled: true)),
        });
    }

    public void GetAppLink(Action<string> answer) => MainThread.Post(() => answer(""));

    public void FetchDeferredAppLink(Action<string> answer) => MainThread.Post(() => answer(""));
}
