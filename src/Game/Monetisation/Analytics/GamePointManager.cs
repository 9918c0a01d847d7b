using System.Globalization;
using Hushery.Engine;

/// <summary>Reports the game's own events to the game server. Nobody learns whether a point has arrived.</summary>
[ScriptVisible]
public class GamePointManager : Singleton<GamePointManager>
{
    private const int TimeoutSeconds = 10, Attempts = 3, LinesThatCountAsReading = 2;

    public DateTime StartTime;
    public string? TargetPanel;

    /// <summary>Kept for the scripts.</summary>
    public bool IsSwitchHome = true;

    private int readingProcess;
    private string? bookId = "", dialogId = "";
    private bool needSend;

    public void SetStartTime() => StartTime = DateUtil.Now;

    public void SetTargetPanel(int index) => TargetPanel = $"enter_{index}";

    /// <param name="callback">Never called.</param>
    /// <param name="isEnter">Sends even before the server has allowed it.</param>
    public void BuriedPoint(
        string? event_name, string? area_name = "", string? area_value = "", string? bookid = "", string? dialogid = "", string? option_value = "",
        EventHandler? callback = null, bool isEnter = false)
    {
        if (!isEnter && UserDataManager.Instance.versionInfo?.data?.log_status != 1)
            return;

        var form = new OrderedDictionary<string, string?>
        {
            ["userid"] = AppsFlyerManager.Instance.Trelvanid,
            ["version"] = SdkMgr.Instance.GameVersion,
            ["device"] = DeviceIdCreaterHelper.Instance.GetDeviceId(true),
            ["system"] = Device.Facts.OperatingSystem,
            ["platform"] = "Android",
            ["interval_time"] = Math.Max(0, (DateUtil.Now - StartTime).TotalSeconds).ToString(CultureInfo.InvariantCulture),
            ["event_name"] = event_name ?? "",
        };
        AddIfGiven("area_name", area_name);
        AddIfGiven("area_value", area_value);
        AddIfGiven("bookid", bookid);
        AddIfGiven("dialogid", dialogid);
        AddIfGiven("option_value", option_value);
        // Not through GameHttpNet, which would close somebody else's wait indicator.
        UniHttp.Instance.Post(GameHttpNet.Instance.GameUrlHead + "/api_log", form, null, TimeoutSeconds, Attempts, isShowLoadUI: false);

        void AddIfGiven(string name, string? value)
        {
            if (!string.IsNullOrEmpty(value))
                form[name] = value;
        }
    }

    /// <param name="process">Not used: the count begins at 0.</param>
    public void ResetReadingProcess(int process, string? book_Id, string? dialog_Id, bool need_Send) =>
        (readingProcess, bookId, dialogId, needSend) = (0, book_Id, dialog_Id, need_Send);

    /// <summary>The second call after a reset sends the point.</summary>
    public void UpdateReadingProcess()
    {
        if (!needSend || ++readingProcess < LinesThatCountAsReading)
            return;
        needSend = false;
        BuriedPoint(EventEnum.ReadingProcess, bookid: bookId, dialogid: dialogId);
    }
}
