/*
 * Joins the device's native layer to the game: pause notices go through a timer to SdkMgr, and
 * permission requests go out as a broadcast of EventRouter. The back key is the one key reported
 * as taken. The remaining calls return fixed values or do nothing.
 */
using Hushery.Engine;

namespace Framework;

/// <summary>
/// Takes notices of the device's native layer, which act in the next pass of the timers. The calls the other way have
/// no effect on this platform.
/// </summary>
[ScriptVisible]
public static class AndroidUtils
{
    public const string READ_PHONE_STATE = "android.permission.READ_PHONE_STATE";
    public const string CAMERA = "android.permission.CAMERA";

    public static bool bInit;

    /// <summary>
    /// Runs before the first use of a static member, so bInit reads true without a call to Init.
    /// </summary>
    static AndroidUtils() => Init();

    public static void Init() => bInit = true;

    public static void OnRequestPermissionsResult(int requestCode, string permissions, int grantResults) { }

    /// <summary>Whether the key is taken.</summary>
    public static bool OnAddKeyDownNotify(int code) => code == AndroidKeyCode.KEYCODE_BACK;

    /// <summary>
    /// The lambda captures its own pause value, so two notices before the timers run are each
    /// forwarded with their own state.
    /// </summary>
    public static void OnPauseNotify(bool pause) => CTimerManager.Instance.AddTimer(0, 1, _ => SdkMgr.Instance.OnAppPause(pause));

    /// <summary>
    /// Handlers run at once and must take int, string, int. With another signature EventRouter logs
    /// a type error and calls none.
    /// </summary>
    public static void RequestPermissions(int reqPerCode, string strPermissions) =>
        EventRouter.Instance.BroadCastEvent(CEventID.ON_ANDROID_PERMISSION_REQ, reqPerCode, strPermissions, 0);

    /// <summary>
    /// The answer is false for every permission, without asking the device.
    /// </summary>
    public static bool CheckSelfPermission(string strPermissions) => false;
    public static string ReadtPhoneState() => "";
    public static bool isAppActivityPause() => false;
    public static float GetKeyboardHeight() => 0;
    public static void CloseSplash() { }
    public static void CopyAssets(string src, string dst) { }
    /// <summary>
    /// The callbacks passed to these methods are never invoked, so no flow may wait for one.
    /// </summary>
    public static void CopyAssetsSync(string src, string dst, Action? callback) { }
    public static void Reboot() { }
    public static void Reboot2(int delayMS) { }
    public static void RequestFloatViewPermission() { }
    public static void SaveImageToGallery(string fileName, string description, Action? callback) { }
    public static void ShowDialog(string title, string message, string positiveButtonTitle, Action? onOkClick) { }
    public static void ShowFullScreen() { }
    public static void HideSoftInput() { }

    public static class AndroidKeyCode
    {
        public const int KEYCODE_BACK = 4;
    }
}
