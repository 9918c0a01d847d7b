using Framework;
using Hushery.Engine;

/// <summary>Game-wide values: the estimate of the server's clock and the flags of the start.</summary>
public class GameDataMgr : CSingleton<GameDataMgr>
{
    private int m_svrTime;
    private float s_upToLoginSec;

    public bool DoLoginGames;
    public bool BaseResLoadFinish;

    /// <summary>The fixed tables.</summary>
    public XlsxData table { get; set; } = new();

    protected override void Init() => SimulationSvrData();

    public int GetLocalUtcTimestamp() => (int)(Time.UnixMilliseconds / 1000);

    public void SetServerTime(int serverTime)
    {
        m_svrTime = serverTime;
        s_upToLoginSec = Time.RealTime;
    }

    /// <summary>Takes the device's clock for the server's.</summary>
    public void SimulationSvrData() => SetServerTime(GetLocalUtcTimestamp());

    /// <summary>The server's Unix time in whole seconds.</summary>
    public int GetCurrentUTCTime() => m_svrTime + (int)(Time.RealTime - s_upToLoginSec);

    public void LaunchLog(string text) => LOG.Error("@@@@##----" + text + DateUtil.getCurrentDateTime());
}
