/*
 * Plays the social network's client: sign-in goes through TestSignIn, a post through its own page
 * on the system sheet, and app events into the journal if there is one. Init comes first, as it
 * sets IsInitialized and the visibility callback that the sign-in uses. Answers come through
 * callbacks, either posted to the main thread or called when a page ends.
 */
using Hushery.Engine;
using TrelvanUtils;

namespace Hushery.DeviceServices;

/// <summary>The social network's client. With real servers it never gets initialised.</summary>
/// <param name="launchLink">The link that opened the app, or "".</param>
internal sealed class FacebookStandIn(ServiceLink services, AnalyticsJournal? journal, string launchLink) : IFacebookClient
{
    private const string Client = "social";

    private readonly TestSignIn signIn = new(services, "facebook", "Facebook");
    /// <summary>
    /// Null until Init has stored it. It hears false when the sign-in page is shown and true when
    /// that page has ended.
    /// </summary>
    private Action<bool>? tellVisibility;

    public bool IsInitialized { get; private set; }

    public string? AccessToken { get; private set; }

    public void Init(Action ended, Action<bool>? visibilityChanged)
    {
        // Returns without calling ended, so the caller can't count on an answer.
        if (!signIn.IsAvailable)
            return;
        (IsInitialized, tellVisibility) = (true, visibilityChanged);
        journal?.Add(Client, nameof(Init));
        MainThread.Post(ended);
    }

    public void ActivateApp() => journal?.Add(Client, nameof(ActivateApp));

    public void LogAppEvent(string name, IReadOnlyDictionary<string, string> values) => journal?.Add(Client, name, values);

    public void LogInWithReadPermissions(IReadOnlyList<string> permissions, Action ended) =>
        signIn.Ask(
            token =>
            {
                // ended carries no result, so the token must be in place before it runs. A
                // cancelled sign-in stores null, even over an earlier token.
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
        // Pressing Post closes the page before its action runs, and closing doesn't raise
        // Cancelled, so ended is called by one of the two and not by both.
        SystemSheet.Show(new SheetPage("Test post: nothing is published", title)
        {
            Text = link?.OriginalString ?? "",
            MainAction = new("Post", _ => ended(new(PostId: $"test-{Guid.NewGuid():N}"))),
            Cancelled = () => ended(new(IsCancelled: true)),
        });
    }

    public void GetAppLink(Action<string> answer) => MainThread.Post(() => answer(launchLink));

    public void FetchDeferredAppLink(Action<string> answer) => MainThread.Post(() => answer(""));
}
