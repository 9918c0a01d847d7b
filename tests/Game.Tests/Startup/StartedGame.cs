/*
 * Starts the client's first scene in a temporary folder, with a clock set by hand and with the
 * parts that would need outside servers replaced. The constructor leaves the game waiting; a test
 * then calls Load or FailToLoad and LogIn in the order it wants, and Step or Until to run frames.
 * Publish is for tests that need the SDK itself to load a configuration, and it must run before
 * ConfigurationRequests is read. The game uses process-wide state, so the constructor clears it
 * first and Dispose clears it again.
 */
using System.Diagnostics;
using Framework;
using Hushery.Engine;
using Hushery.LocalServices;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.AppConf;

namespace Hushery.Game.Tests.Startup;

/// <summary>
/// The first scene, started at noon of 1 March 2024 by the server's clock. Configuration, login and version reply come
/// when and as the test says.
/// </summary>
internal sealed class StartedGame : IDisposable
{
    public const string VersionReply =
        """{"code":200,"msg":"","data":{"resource_version":"7","database_version":"8","resource_url":"http://game@http://assets"}}""";

    /// <summary>
    /// Five hours behind UTC is Eastern Standard Time, so this moment is 17:00 in UTC.
    /// </summary>
    private static readonly DateTimeOffset Noon = new(2024, 3, 1, 12, 0, 0, TimeSpan.FromHours(-5));

    private readonly string folder = Directory.CreateTempSubdirectory("game").FullName;
    private LocalServer? services;

    /// <summary>
    /// Each entry is "key=value" and is stored before the scene opens, so that the start already
    /// finds it. An entry without "=" throws, and a value ends at a second "=".
    /// </summary>
    public StartedGame(params string[] stored)
    {
        ProcessState.ClearAll();
        MainThread.Bind();
        Folders.Use(folder, Path.Combine(AppContext.BaseDirectory, "content"));
        Time.Clock = new ManualClock(Noon);
        HttpTransport.Handler = new LoopbackOnly();
        foreach (var (key, value) in stored.Select(entry => entry.Split('=')).Select(pair => (pair[0], pair[1])))
            KeyValueStore.SetText(key, value);

        // The empty parameter list picks the overload without parameters. Replaced by nothing, the
        // SDK sends no configuration or login of its own, and the test decides when they come.
        MethodReplacement.Replace(typeof(TrelvanSDKManager).GetMethod("Init", [])!, (_, _) => null, this);
        // There is no resource server: the start stands before the indexes.
        MethodReplacement.Replace(typeof(AbUISystem).GetMethod(nameof(AbUISystem.LoadBundleConfig))!, (_, _) => null, this);
        // The first argument is the caller's callback. It is answered from a timer rather than
        // inside the call, and Reply is read when that timer fires, so a test can change it until
        // then.
        MethodReplacement.Replace(typeof(GameHttpNet).GetMethod("GetVersion")!, (_, arguments) =>
        {
            VersionRequests++;
            CTimerManager.Instance.AddTimer(0, 1, _ => ((Action<long, string>)arguments[0]!)(200, Reply));
            return null;
        }, this);

        MainScene.Open();
        Step(2);
        // The launch picture's address leads nowhere, and its alert would come at any moment.
        DownloadMgr.Instance.Enabled = false;
    }

    /// <summary>What the next version requests are answered.</summary>
    public string Reply { get; set; } = VersionReply;

    /// <summary>Each entry into the launch state makes one.</summary>
    public int VersionRequests { get; private set; }

    /// <summary>
    /// The same moment as the manual clock's start. It does not move on with the frames.
    /// </summary>
    public static TrelvanEasternStandardTime ServerTime => TrelvanEasternStandardTime.InitWithTimestampOfSecond(Noon.ToUnixTimeSeconds());

    /// <summary>
    /// Null is not caught here: after the form has closed, using the result throws.
    /// </summary>
    public LaunchLoadingForm Form => LaunchLoadingForm.Current!;

    /// <summary>
    /// Each frame advances the game by 0.016 seconds, whatever real time it takes, so 60 frames are
    /// 0.96 seconds.
    /// </summary>
    public static void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            // Or the machine's load would decide in which frame the loading picture's download fails.
            if (PendingWork.Count > 0)
                Assert.True(SpinWait.SpinUntil(() => PendingWork.Count == 0, Patience.Time), "A download never ended.");
            Loop.Step(0.016f);
        }
    }

    public void Load(string configuration)
    {
        var loaded = new TrelvanAppConf();
        loaded.SetRawString(configuration);
        Dispatcher.dispatchEvent<TrelvanAppConf, TrelvanEasternStandardTime?>(EventEnum.AppConfComplete, loaded, ServerTime);
    }

    /// <summary>
    /// Neither a configuration nor a server time arrived, so both arguments are null.
    /// </summary>
    public void FailToLoad() => Dispatcher.dispatchEvent<TrelvanAppConf?, TrelvanEasternStandardTime?>(EventEnum.AppConfFail, null, null);

    /// <summary>
    /// Does what the end of an automatic login does to the gate: the flag is set before GotoState
    /// is called. Without a configuration result the launch state is still not entered.
    /// </summary>
    public void LogIn()
    {
        GameFrameworkImpl.Instance.autoLoginIsDone = true;
        GameFrameworkImpl.Instance.GotoState();
    }

    /// <summary>From now on the SDK finds this configuration when it is asked to load it again.</summary>
    public void Publish(Action<JObject, DateTimeOffset> configure)
    {
        // The server takes its time from the game's clock, so the two agree however many frames
        // are stepped.
        services = LocalServer.Start(new LocalServerOptions
        {
            Clock = () => DateTimeOffset.FromUnixTimeMilliseconds(Time.UnixMilliseconds),
            Scenario = new Scenario("published") { Configure = configure },
            RecordsRequests = true,
        });
        var settings = new SdkSettings();
        settings.FillFrom(services.Address, "127.0.0.1:" + services.TimePort, services.SecretKey, services.MetaKey);
        // The settings must be in place before the provider is made and the SDK initialised, as
        // they hold the local server's address and keys.
        SdkSettings.Current = settings;
        var host = new SceneObject("TrelvanSDK-Global").AddComponent<SdkMainThreadHost>();
        DrovikInstance.SetConfigurationProvider(new Provider(settings.GameId, host));
        // Either callback ends the wait, so a fallback to the stored configuration counts as an
        // end too.
        var first = new FirstLoad();
        DrovikInstance.Get().Initialize(InitFlowHelper.appconf_name, first);
        Until(() => first.HasEnded);
        Step(2);
    }

    /// <summary>
    /// Counts from the start of the server, so requests made by the first load inside Publish are
    /// included. Before Publish there is no server and this throws.
    /// </summary>
    public int ConfigurationRequests => services!.Requests.Count(request => request.Path.StartsWith("/appconf/"));

    /// <summary>
    /// For work that ends in real time, such as a request to the local server. A condition that
    /// already holds costs no frame; otherwise each round runs one frame and sleeps a millisecond,
    /// until real time exceeds Patience.Time and the test fails.
    /// </summary>
    public static void Until(Func<bool> condition)
    {
        for (var since = Stopwatch.StartNew(); !condition(); Thread.Sleep(1))
        {
            Assert.True(since.Elapsed < Patience.Time, "It never happened.");
            Step();
        }
    }

    /// <summary>
    /// The button is looked up below the panel that is showing, whose object is named like the
    /// CurUI value. A button of that name in another panel is not pressed.
    /// </summary>
    public void Press(string button)
    {
        var panel = DisplayUtil.GetChild(Form.SceneObject, Form.CurUI.ToString());
        DisplayUtil.GetChildComponent<Button>(panel, button)!.Clicked.Invoke();
    }

    public void Dispose()
    {
        // The game's state is cleared while server and folder still exist, and the folder goes
        // last. There is a server only if Publish ran.
        ProcessState.ClearAll();
        services?.Stop();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>The version reply names hosts that don't exist. No name server is asked for them.</summary>
    private sealed class LoopbackOnly() : DelegatingHandler(new SocketsHttpHandler { UseProxy = false })
    {
        // Throws the exception that a failed name lookup would give, so the client takes its usual
        // error path, but at once.
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop) =>
            request.RequestUri!.IsLoopback ? base.SendAsync(request, stop) : throw new HttpRequestException("There is no such host.");
    }

    private sealed class FirstLoad : TrelvanInitializationListener
    {
        public bool HasEnded { get; private set; }
        public void OnInitialized(TrelvanPrimaryAppConf primaryConfig, TrelvanEasternStandardTime? serverTime) => HasEnded = true;
        public void OnFailback(TrelvanPrimaryAppConfBackup? primaryConfig, TrelvanEasternStandardTime clientDatetime) => HasEnded = true;
    }

    /// <summary>
    /// Hands the SDK the host object that Publish made, so its callbacks run on the game's main
    /// thread, in stepped frames.
    /// </summary>
    private sealed class Provider(string gameId, SdkMainThreadHost host) : TrelvanConfigurationProvider(gameId)
    {
        public override SdkMainThreadHost MainThreadHost() => host;
    }
}
