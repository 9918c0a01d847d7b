/*
 * Checks which book number is taken when the app is opened by a direct link, a deferred one or
 * both. The client used here answers inside each call, so the static fields can be read as soon as
 * Init returns.
 */
using Hushery.Game.Tests.Core;
using TrelvanUtils;

namespace Hushery.Game.Tests.Integration;

public sealed class AppLinkTests : CoreTest
{
    /// <summary>
    /// The number is the one right after "book/": 12 in the first case, not the 3 at its end. A
    /// direct link without a number leaves it to the deferred one, and -1 means that neither had
    /// any. The address kept is the direct one in each case.
    /// </summary>
    [Theory]
    [InlineData("myinhapp://book/12?from=a/3", "", 12)]
    [InlineData("myinhapp://book/5", "myinhapp://book/3", 5)]
    [InlineData("myinhapp://book/", "myinhapp://book/3", 3)]
    [InlineData("myinhapp://book/seven", "https://elsewhere/3", -1)]
    public void ADirectLinksNumberGoesBeforeADeferredOnes(string direct, string deferred, int flag)
    {
        FacebookUtil.Client = new Links(direct, deferred);
        FacebookUtil.Init();
        Assert.Equal((flag, direct), (FacebookUtil.deepLinkFlag, FacebookUtil.deepLinkUrl));
    }

    private sealed class Links(string direct, string deferred) : IFacebookClient
    {
        public bool IsInitialized { get; private set; }
        public string? AccessToken => null;

        public void Init(Action ended, Action<bool>? visibilityChanged)
        {
            // Set before the callback, which may already ask whether the client is ready.
            IsInitialized = true;
            ended();
        }

        public void GetAppLink(Action<string> answer) => answer(direct);
        public void FetchDeferredAppLink(Action<string> answer) => answer(deferred);
        public void ActivateApp() { }
        public void LogAppEvent(string name, IReadOnlyDictionary<string, string> values) { }
        public void ShareLink(Uri? link, string title, string description, Uri? picture, Action<LinkShareResult> ended) { }
        public void LogInWithReadPermissions(IReadOnlyList<string> permissions, Action ended) { }
        public void LogOut() { }
    }
}
