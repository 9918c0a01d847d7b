/*
 * Keeps the device id, the session token and the server addresses in memory, and asks the game
 * server for its version through the shared transport. Init fills the device id from the analytics
 * manager.
 */
using Framework;
using Hushery.Engine;

/// <summary>The game server's client.</summary>
[HotPatchable]
public class GameHttpNet : CSingleton<GameHttpNet>
{
    public static string UUID_LOCAL_FLAG = "CorvaneGames_UUID";
    public static string TOKEN_GUEST_LOCAL_FLAG = "CorvaneGames_GUEST_TOKEN";

    public string UUID { get; set; } = "";
    public string TOKEN { get; set; } = "";
    public int SYSTEMTYPE { get; set; } = 1;
    public string ServerAddress { get; set; } = "";
    public string AssetBundleAddress { get; set; } = "";

    /// <summary>
    /// A ServerAddress that has been set wins over the configured host. It is read anew for each
    /// request, so a change counts from the next one.
    /// </summary>
    public string GameUrlHead => ServerAddress.Length > 0 ? ServerAddress : AppSettings.Current.Game.Host;

    /// <summary>
    /// Looks in the protected store and not at TOKEN, so setting TOKEN doesn't change the answer.
    /// </summary>
    public bool HasGuestToken => KeyValueStore.GetProtected(TOKEN_GUEST_LOCAL_FLAG).Length > 0;

    public void GetVersion(Action<long, string> callback) =>
        HttpTransport.Shared.Send(
            new HttpRequest("GET", $"{GameUrlHead}/api_getVersion?type=1&version={SdkMgr.Instance.GameVersion}") { TimeoutSeconds = 20 },
            transfer => callback(200, transfer.Text));

    public void GetPlayerIpAdressInfo(string vIp, EventHandler callback) { }

    protected override void Init() => UUID = TalkingDataManager.Instance.GetDeviceId();
}
