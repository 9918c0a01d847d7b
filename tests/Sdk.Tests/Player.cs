using System.Collections.Concurrent;
using System.Diagnostics;
using Hushery.Engine;
using Hushery.LocalServices;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;
using Trelvan.SDK.Modules.AppConf;
using Trelvan.SDK.Modules.EventCollection;
using Trelvan.SDK.Modules.Payment;

namespace Hushery.Sdk.Tests;

/// <summary>
/// A player with a device of its own and the publisher's services at hand. Starts the client as often as wanted;
/// data folder and clock live on over all starts.
/// </summary>
internal sealed class Player : IDisposable, TrelvanInitializationListener, TrelvanQuickLoginListener, TrelvanLoadResultListener
{
    public const string GameId = "10000100001";

    private readonly string folder = Directory.CreateTempSubdirectory("player").FullName;

    public Player()
    {
        Services = StartServices();
        Settings.FillFrom(Services.Address, "127.0.0.1:" + Services.TimePort, Services.SecretKey, Services.MetaKey);
        Begin();
    }

    // Noon where the test runs: the client counts calendar days in the device's time zone.
    public ManualClock Clock { get; } = new(new DateTimeOffset(new DateTime(2026, 1, 1, 12, 0, 0, DateTimeKind.Local)));
    public LocalServer Services { get; }
    public SdkSettings Settings { get; } = new();
    public RecordingRecorder Events { get; } = new();
    public Drovik Sdk { get; private set; } = null!;
    public SdkMainThreadHost Host { get; private set; } = null!;

    /// <summary>What the services have logged.</summary>
    public ConcurrentQueue<string> ServiceLog { get; } = new();

    /// <summary>What the game has heard since the start, in order.</summary>
    public List<string> Heard { get; } = [];
    public TrelvanPrimaryAppConf? Configuration { get; private set; }
    public TrelvanSession? Session { get; private set; }
    public TrelvanError? Error { get; private set; }

    /// <summary>The requests as "METHOD path", oldest first.</summary>
    public IEnumerable<string> Requests => Services.Requests.Select(x => x.Method + " " + x.Path);

    public LocalServer StartServices() => LocalServer.Start(new LocalServerOptions
    {
        Clock = () => DateTimeOffset.FromUnixTimeMilliseconds(Clock.UnixMilliseconds),
        Log = ServiceLog.Enqueue,
        RecordsRequests = true,
    });

    /// <summary>The program starts: nothing is left but what lies in the data folder.</summary>
    public void Begin(string gameId = GameId)
    {
        ProcessState.ClearAll();
        Folders.Use(folder, Path.Combine(AppContext.BaseDirectory, "content"));
        KeyValueStore.Open(Folders.PersistentData);
        Time.Clock = Clock;
        SdkSettings.Current = Settings;
        EventRecorderHelper.Platform = Events;
        Host = new SceneObject("TrelvanSDK-Global").AddComponent<SdkMainThreadHost>();
        Sdk = new Drovik(new Provider(gameId, Host));
        Heard.Clear();
        (Configuration, Session, Error) = (null, null, null);
    }

    /// <summary>The running program starts the SDK anew.</summary>
    public void Replace(string gameId)
    {
        Sdk.Uninitialize(gameId);
        Sdk = new Drovik(new Provider(gameId, Host));
        Heard.Clear();
    }

    public void Initialize(TrelvanAdvertisingListener? advertising = null)
    {
        Sdk.SetAdvertisingListener(advertising);
        Sdk.Initialize("server_config", this);
        Until(() => Heard.Count > 0);
    }

    public void LogIn()
    {
        var before = Heard.Count;
        Sdk.QuickLogin(this);
        Until(() => Heard.Count > before);
    }

    /// <summary>One whole start of the client, up to the login's answer.</summary>
    public void Start(TrelvanAdvertisingListener? advertising = null)
    {
        Begin();
        Initialize(advertising);
        LogIn();
    }

    /// <summary>Makes a new account for another platform's token.</summary>
    public TrelvanError LogInWith(string token)
    {
        var profile = new TrelvanThirdPartyAuthorizationProfile();
        profile.SetPlatform(TrelvanLoginType.Facebook);
        profile.SetToken(token);
        TrelvanError? answer = null;
        new TrelvanLogin(Sdk.Configuration).CreateAndLoginWithThirdPartyAuthorization(profile, (error, _) => answer = error);
        Until(() => answer != null);
        return answer!;
    }

    /// <summary>Runs short frames until the condition holds.</summary>
    public void Until(Func<bool> condition)
    {
        for (var since = Stopwatch.StartNew(); !condition(); Thread.Sleep(1))
        {
            if (since.Elapsed > Patience.Time) throw new TimeoutException("It never happened. Requests so far: " + string.Join(", ", Requests));
            Loop.Step(0.002f);
        }
    }

    /// <summary>Lets time pass in a few long frames.</summary>
    public void Wait(float seconds)
    {
        for (var i = 0; i < 5; i++) Loop.Step(seconds / 5);
    }

    public void Dispose()
    {
        ProcessState.ClearAll();
        Services.Stop();
        Directory.Delete(folder, recursive: true);
    }

    void TrelvanInitializationListener.OnInitialized(TrelvanPrimaryAppConf primaryConfig, TrelvanEasternStandardTime? serverTime)
    {
        Configuration = primaryConfig;
        Heard.Add("initialized");
    }

    void TrelvanInitializationListener.OnFailback(TrelvanPrimaryAppConfBackup? primaryConfig, TrelvanEasternStandardTime clientDatetime)
    {
        Configuration = primaryConfig?.appconf;
        Heard.Add(primaryConfig == null ? "no configuration" : "stored configuration");
    }

    void TrelvanQuickLoginListener.OnLoggedIn(TrelvanSession session)
    {
        Session = session;
        Heard.Add("logged in");
    }

    void TrelvanQuickLoginListener.OnError(TrelvanError error, TrelvanShowLoginFailureAlertAction showLoginFailureAlertAction)
    {
        Error = error;
        Heard.Add("login " + error.GetReadableUniqueCode());
    }

    void TrelvanLoadResultListener.OnProductsInitialLoadingFailed(TrelvanError error) => Heard.Add("products failed");

    void TrelvanLoadResultListener.OnProductsLoaded(List<TrelvanGameItem>? products) => Heard.Add("products " + (products?.Count ?? 0));

    private sealed class Provider(string gameId, SdkMainThreadHost host) : TrelvanConfigurationProvider(gameId)
    {
        public override SdkMainThreadHost? MainThreadHost() => host;
    }
}
