using System.Collections.Concurrent;
using System.Diagnostics;
using Hushery.Engine;
using Hushery.LocalServices;
using UGUI;

namespace Hushery.Game.Tests.Server;

/// <summary>The client with a device of its own and a game server at hand; what it logs is kept.</summary>
internal sealed class GameClient : IDisposable, ILogSink
{
    private readonly ConcurrentQueue<string> log = new();

    public GameClient(string? servedFolder = null, string? serverFolder = null)
    {
        var usual = new LocalServerOptions();
        Services = LocalServer.Start(new LocalServerOptions
        {
            Log = log.Enqueue, ServedFolder = servedFolder ?? usual.ServedFolder, ServerFolder = serverFolder ?? usual.ServerFolder,
            RecordsRequests = true,
        });
        StartAnew();
    }

    public string Folder { get; } = Directory.CreateTempSubdirectory("client").FullName;
    public LocalServer Services { get; }
    public IEnumerable<string> LogLines => log;

    /// <summary>The alert that is open, with its title and text.</summary>
    public AlertForm? Alert => CUIManager.Instance.GetForm<AlertForm>(UIFormName.AlertUiForm);

    public NetworkAlertForm? NetworkAlert => CUIManager.Instance.GetForm<NetworkAlertForm>(UIFormName.NetworkAlert);

    /// <summary>A new process on the same device.</summary>
    public void StartAnew()
    {
        ProcessState.ClearAll();
        MainThread.Bind();
        Folders.Use(Folder, Path.Combine(AppContext.BaseDirectory, "content"));
        KeyValueStore.Open(Folders.PersistentData);
        Log.AddSink(this);
        Use(Services);
        new SceneObject("Root").AddComponent<UINetLoadingMgr>();
    }

    public static void Use(LocalServer services) => AppSettings.Current = new()
    {
        Game = new()
        {
            Host = services.Address,
            AlternateHost = "http://alternate",
            ChatHost = services.Address,
            ChatEndpoint = $"ws://127.0.0.1:{services.Port}/chat",
            ResourceRoots = new() { ["4"] = "http://four" },
        },
    };

    /// <summary>Makes a call and waits for its reply.</summary>
    public string Reply(Action<EventHandler> call)
    {
        string? reply = null;
        call(text => reply = (string?)text);
        Until(() => reply != null);
        return reply!;
    }

    public HttpInfoReturn<T> Reply<T>(Action<EventHandler> call) => JsonHelper.JsonToObject<HttpInfoReturn<T>>(Reply(call))!;

    /// <summary>As the device's guest, with the user info taken.</summary>
    public void LogIn()
    {
        var net = GameHttpNet.Instance;
        net.TouristLoginCallBacke(Reply(net.TouristLogin));
        UserDataManager.Instance.SetUserInfo(Reply(net.GetUserInfo));
    }

    public int Count(string path) => Services.Requests.Count(request => request.Path == path);

    public void Frame(float seconds = 0.002f)
    {
        Loop.Step(seconds);
        CTimerManager.Instance.Update();
        CUIManager.Instance.Update();
    }

    /// <summary>Runs short frames until the condition holds.</summary>
    public void Until(Func<bool> condition)
    {
        for (var since = Stopwatch.StartNew(); !condition(); Thread.Sleep(1))
        {
            if (since.Elapsed > Patience.Time)
                throw new TimeoutException("It never happened. The log: " + string.Join('\n', log));
            Frame();
        }
    }

    /// <summary>Runs frames for long enough that what is under way would have ended.</summary>
    public void Settle()
    {
        for (var i = 0; i < 100; i++)
        {
            Frame();
            Thread.Sleep(1);
        }
    }

    public void Write(in LogLine line) => log.Enqueue(line.Text + line.Stack);

    public void Dispose()
    {
        ProcessState.ClearAll();
        Services.Stop();
        Directory.Delete(Folder, recursive: true);
    }
}
