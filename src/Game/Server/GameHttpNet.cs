using Framework;
using Hushery.Engine;

/// <summary>The game server's client.</summary>
[HotPatchable]
public class GameHttpNet : CSingleton<GameHttpNet>
{
    public static string UUID_LOCAL_FLAG = "CorvaneGames_UUID";
    public static string TOKEN_GUEST_LOCAL_FLAG = "CorvaneGames_GUEST_TOKEN";

    private const string MadeUpReply =
        """{"code":200,"msg":"","data":{"resource_version":"1","database_version":"1","resource_url":"http://127.0.0.1@http://127.0.0.1"}}""";

    public string UUID { get; set; } = "";
    public string TOKEN { get; set; } = "";
    public int SYSTEMTYPE { get; set; } = 1;
    public string ServerAddress { get; set; } = "";
    public string AssetBundleAddress { get; set; } = "";

    public bool HasGuestToken => KeyValueStore.GetProtected(TOKEN_GUEST_LOCAL_FLAG).Length > 0;

    /// <summary>What the next version requests are answered.</summary>
    internal string VersionReply { get; set; } = MadeUpReply;
    internal int VersionRequests { get; private set; }

    public void GetVersion(Action<long, string> callback)
    {
        VersionRequests++;
        CTimerManager.Instance.AddTimer(0, 1, _ => callback(200, VersionReply));
    }

    public void GetPlayerIpAdressInfo(string vIp, EventHandler callback) { }

    protected override void Init() => UUID = TalkingDataManager.Instance.GetDeviceId();
}
