using Framework;
using Hushery.Engine;
using TrelvanUtils;

/// <summary>Game-wide values: the tables, the estimate of the server's clock, and who has switched what.</summary>
[ScriptVisible]
public class GameDataMgr : CSingleton<GameDataMgr>
{
    public int m_svrTime;

    /// <summary>Real seconds since the start when <see cref="m_svrTime"/> was taken.</summary>
    public float s_upToLoginSec;

    public int ServiceType = 1;

    /// <summary>Where resources come from while the server has named no place.</summary>
    public int ResourceType = 1;

    // Set where developers choose a server.
    public bool UserLocalAddress;
    public bool UserLocalVersion;
    public bool UserLocalDataVersion;
    public string LocalVersion = "1";
    public string LocalDataVersion = "1";

    public bool BaseResLoadFinish;
    public bool DoLoginGames;
    public bool BookReadingFormIsOn;

    /// <summary>The chapter plays by itself.</summary>
    public bool InAutoPlay;

    /// <summary>It will go on when the screen above it closes.</summary>
    public bool AutoPlayPause;

    public IScriptFunction? AutoPlayOpen;
    public IScriptFunction? AutoPlayClose;

    /// <summary>The fixed tables.</summary>
    public XlsxData table { get; set; } = new();

    /// <summary>A link of the social network has opened the app.</summary>
    public bool DeepLinkFlag => FacebookUtil.deepLinkFlag > 0;

    public int GetLocalUtcTimestamp() => (int)(Time.UnixMilliseconds / 1000);

    public void SetServerTime(int serverTime)
    {
        m_svrTime = serverTime;
        s_upToLoginSec = Time.RealTime;
    }

    /// <summary>Takes the device's clock for the server's.</summary>
    public void SimulationSvrData() => SetServerTime(GetLocalUtcTimestamp());

    /// <summary>The server's Unix time in whole seconds. Changes of the device's clock don't move it.</summary>
    public int GetCurrentUTCTime() => m_svrTime + (int)(Time.RealTime - s_upToLoginSec);

    public void CallAutoPlayOpen() => AutoPlayOpen?.Call();

    public void CallAutoPlayClose() => AutoPlayClose?.Call();

    public void LaunchLog(string text) => Log.Info("@@@@##----" + text + DateUtil.getCurrentDateTime());

    protected override void Init() => SimulationSvrData();

    /// <summary>For a screen that opens over the story.</summary>
    internal void PauseAutoPlay()
    {
        if (InAutoPlay)
            (AutoPlayPause, InAutoPlay) = (true, false);
    }

    internal void ResumeAutoPlay()
    {
        if (AutoPlayPause)
            (AutoPlayPause, InAutoPlay) = (false, true);
    }
}
