using Hushery.Engine;
using Hushery.LocalServices;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;

namespace Hushery.Sdk.Tests;

public sealed class RootObjectTests : IDisposable
{
    private readonly Player player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void AnEventIsOfferedThreeTimesAtMost()
    {
        var refusing = new Advertising();
        for (var i = 0; i < 4; i++)
        {
            player.Begin();
            player.Initialize(refusing);
        }
        Assert.Equal(["install", "install", "install"], refusing.Heard);
    }

    [Fact]
    public void EachEventComesOnItsDay()
    {
        var advertising = new Advertising { Reports = true };
        List<string> HeardAt(int day)
        {
            advertising.Heard.Clear();
            player.Clock.Advance(day * 86400);
            player.Start(advertising);
            return [.. advertising.Heard];
        }

        Assert.Equal(["install", "sign-up", "launch"], HeardAt(0));
        Assert.Equal([], HeardAt(0));
        Assert.Equal(["launch", "day two"], HeardAt(1));
        Assert.Equal(["launch"], HeardAt(1));
    }

    [Fact]
    public void DayTwoIsOverForThoseWhoComeLater()
    {
        var advertising = new Advertising { Reports = true };
        player.Start(advertising);
        player.Clock.Advance(2 * 86400);
        player.Start(advertising);
        Assert.DoesNotContain("day two", advertising.Heard);
    }

    [Fact]
    public void SignUpTellsOfTheFirstSessionEver()
    {
        var advertising = new Advertising();
        player.Start(advertising);
        var first = player.Session!;
        player.Services.Publisher.EndTokens(first.GetTrelvanId());
        player.Start(advertising);
        TrelvanSession? second = null;
        new TrelvanLogin(player.Sdk.Configuration).LoginAsGuest((_, session) => second = session);
        player.Until(() => second != null);

        Assert.NotEqual(first.GetAccesskey(), second!.GetAccesskey());
        Assert.Equal(first.GetAccesskey(), advertising.SignedUp!.GetAccesskey());
        Assert.Equal(first.GetTimeToVerify(), advertising.SignedUp.GetTimeToVerify());
    }

    [Fact]
    public void AResetDestroysAllModulesThoughOneFails()
    {
        var modules = ModulesManager.ShareInstance();
        var destroyed = new List<ModulesManager.Module>();
        var keys = new[] { ModulesManager.Module.PushTask, ModulesManager.Module.Murlodesk, ModulesManager.Module.AppRating };
        FailingModule Get(ModulesManager.Module key) => modules.Get(key, () => new FailingModule(() => destroyed.Add(key)));
        var made = keys.Select(Get).ToArray();
        Assert.Equal(made, keys.Select(Get));

        modules.Reset();

        Assert.Equal(keys, destroyed);
        Assert.All(keys, key => Assert.DoesNotContain(Get(key), made));
    }

    [Fact]
    public void AGameThatFailsInItsCallbackIsCalledOnceOnly()
    {
        player.Initialize();
        var listener = new FailingListener();
        player.Sdk.QuickLogin(listener);
        player.Until(() => listener.Calls > 0);
        player.Wait(1);
        Assert.Equal(1, listener.Calls);

        var renewals = 0;
        TrelvanSession.currentSession!.RenewalAccessKey((_, _, _, _) =>
        {
            renewals++;
            throw new InvalidOperationException("The game's own failure");
        });
        player.Until(() => renewals > 0);
        player.Wait(1);
        Assert.Equal(1, renewals);
    }

    [Fact]
    public void AnObserverThatFailsSpoilsNoLogin()
    {
        TrelvanNotificationCenter.SharedInstance().AddObserver(TrelvanNotification.PrimaryAppConfLoaded, new FailingObserver());
        TrelvanNotificationCenter.SharedInstance().AddObserver(TrelvanNotification.Logined, new FailingObserver());
        player.Initialize();
        player.LogIn();
        player.Wait(1);
        Assert.Equal(["initialized", "logged in"], player.Heard);
    }

    [Theory]
    [InlineData("GET /ums/member/binding/guest")]
    [InlineData("POST /ums/member/guest")]
    public void ALoginEndsWithItsRootObject(string open)
    {
        player.Initialize();
        var release = new TaskCompletionSource();
        player.Services.Prepare(open.Split(' ')[1], PreparedReply.After(release.Task));
        player.Sdk.QuickLogin(player);
        player.Until(() => player.Requests.Contains(open));

        var advertising = new Advertising();
        player.Replace("10001100001");
        player.Initialize(advertising);
        var requests = player.Requests.Count();
        release.SetResult();
        for (var i = 0; i < 3; i++)
        {
            player.Until(() => PendingWork.Count == 0);
            player.Wait(0.1f);
        }

        Assert.Equal(requests, player.Requests.Count());
        Assert.False(TrelvanSession.currentSession!.IsValid());
        Assert.Equal(["install"], advertising.Heard);
        Assert.Single(player.Heard);
    }

    [Fact]
    public void WithoutAPurchaseModuleThereAreNoProducts()
    {
        player.Start();
        player.Sdk.Startup(player.Session!, player);
        Assert.Equal("products 0", player.Heard.Last());
    }

    private sealed class FailingModule(Action destroyed) : AbstractBaseModule(null, null)
    {
        public override void Destroy()
        {
            destroyed();
            throw new InvalidOperationException("It can't let go");
        }
    }

    private sealed class FailingObserver : INotificationObserver
    {
        public void OnNotification(TrelvanNotification notification) => throw new InvalidOperationException("It can't hear this");
    }

    private sealed class FailingListener : TrelvanQuickLoginListener
    {
        public int Calls { get; private set; }

        public void OnLoggedIn(TrelvanSession session) => Fail();

        public void OnError(TrelvanError error, TrelvanShowLoginFailureAlertAction showLoginFailureAlertAction) => Fail();

        private void Fail()
        {
            Calls++;
            throw new InvalidOperationException("The game's own failure");
        }
    }

    private sealed class Advertising : TrelvanAdvertisingListener
    {
        public bool Reports { get; init; }
        public List<string> Heard { get; } = [];
        public TrelvanSession? SignedUp { get; private set; }

        public void ShouldInitialize()
        {
        }

        public void OnLaunch(TrelvanSession session) => Heard.Add("launch");

        public bool OnInstall() => Hear("install");

        public bool OnSignUp(TrelvanSession session)
        {
            SignedUp = session;
            return Hear("sign-up");
        }

        public bool OnDayTwoRetension(TrelvanSession session) => Hear("day two");

        private bool Hear(string name)
        {
            Heard.Add(name);
            return Reports;
        }
    }
}
