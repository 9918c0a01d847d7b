using System.Collections;
using Hushery.Engine;
using TrelvanUtils;

/// <summary>Shares texts and screenshots, and hears of the link that opened the app.</summary>
[ScriptVisible]
public class ShareSdk : Component
{
    private const int ScreenshotScale = 2;

    private static readonly WaitSeconds BeforeTheSheet = new(0.3f), AfterTheSheet = new(1);

    private RoutineHandle? sharing;

    static ShareSdk() => ProcessState.Register(() => Platform = null);

    /// <summary>Without one a screenshot is only saved, and a text goes nowhere.</summary>
    public static IShareSheet? Platform { get; set; }

    public HostActivity? currentActivity => HostActivity.CurrentActivity;

    /// <summary>Does nothing while the last one is still on its way to the sheet.</summary>
    public void ShareScreenShot()
    {
        if (sharing is not { IsDone: false })
            sharing = StartRoutine(ShareScreenshot($"Screenshot_{GetCurTime()}.png"));
    }

    /// <summary>From the year to the second, without leading zeros.</summary>
    public string GetCurTime() => DateUtil.Now.ToString("yyyyMdHms");

    /// <param name="fileName">In the persistent folder. The file stays there.</param>
    public IEnumerator ShareScreenshot(string fileName)
    {
        yield return WaitEndOfFrame.Instance;
        if (Files.Resolve(Folders.PersistentData, fileName) is not { } path)
        {
            TellOfFailure();
            yield break;
        }

        var picture = Drawing.Capture(ScreenshotScale);
        var saving = Save(picture, path);
        yield return BeforeTheSheet;
        while (!saving.IsCompleted)
            yield return null;
        picture.Destroy();

        if (saving.Exception?.InnerException is { } failure)
        {
            Log.Warning($"The screenshot {path} can't be written: {failure.Message}");
            TellOfFailure();
        }
        else if (Platform is { } sheet)
        {
            sheet.Show("Share Screenshot", "image/jpeg", "Can you beat my score?", path);
            yield return AfterTheSheet;
        }
    }

    public void ShareMsg(string? text)
    {
        StartRoutine(TakeTextAndroid(text));
    }

    public IEnumerator TakeTextAndroid(string? text)
    {
        if (Platform is not { } sheet)
            yield break;
        sheet.Show("Share to", "text/plain", text ?? "", null);
        yield return AfterTheSheet;
    }

    public void CopyToClipboard(string? text) => Device.Clipboard = text ?? "";

    /// <summary>The platform calls it by name.</summary>
    public void deepLinkCallBack(string? info)
    {
        FacebookUtil.deepLinkUrl = info ?? "";
        if (!FacebookUtil.TakeDeepLinkFlag(info))
            return;

        FacebookUtil.isDeepLinkFollowed = false;
        Scripts.Tell("OnDeepLink");
    }

    private static Task Save(Texture picture, string path)
    {
        var work = PendingWork.Begin();
        var saving = Task.Run(() => Files.WriteBytes(path, picture.EncodePng()));
        saving.ContinueWith(_ => work.Dispose());
        return saving;
    }

    private static void TellOfFailure() => UITipsMgr.Open()?.PopupTips("The picture could not be saved.", false, 0);
}
