/*
 * Gives scripts the game's services: rating, music, clipboard, logging, quitting, sharing and shop
 * data. Results that come later travel back in different ways: initAppRating and OnShared run a
 * line of script through LuaManager, while SaveGetuserpaymallid stores the reply and raises an
 * event. Both outcomes of a share end in ShowTip.
 */
using Hushery.Engine;
using Trelvan.SDK.Modules.AppConf;

public static partial class LuaHelper
{
    private const int SharedText = 142, NotSharedText = 143;

    /// <summary>Tells the scripts when the player may be asked to rate the app.</summary>
    public static void initAppRating()
    {
        // A null anywhere along this chain ends the method with a log entry, so the user info must
        // have arrived before the call.
        if (UserDataManager.Instance.userInfo?.data?.userinfo is not { } player)
        {
            Log.Error("initAppRating  UserDataManager.Instance.userInfo isNull");
            return;
        }

        // A missing rating status yields null, which the pattern rejects along with the two modes,
        // so the flag stays untouched.
        if (player.is_store_score == 0
            && TrelvanSDKManager.Instance.GetRatingStatus()?.GetMode() is not (null or TrelvanAppRatingMode.Disable or TrelvanAppRatingMode.Minimized))
            LuaManager.Instance?.Execute("GameHelper.isRating=true;");
    }

    /// <summary>The choice is 1 for "like" and 2 for feedback.</summary>
    public static void RequestRating(int like, string content, string score) => AppRatinglevel.Instance.RequestRating(like, content, score);

    /// <summary>
    /// The sound is loaded before the call returns; if it can't be had, PlayBGM receives null.
    /// </summary>
    public static void PlayBgMusic(string pathWithoutExtension) =>
        AudioManager.Instance.PlayBGM(LoadNow(AbTag.Global, enResType.eAudio, pathWithoutExtension + ".mp3")?.resAudioClip);

    public static int GetPlatFormType() => 1;

    public static void CopyToClipboard(string text) => Device.Clipboard = text;

    /// <summary>
    /// Compares the bare reference, because the parameter is an object; an equality operator of the
    /// value's own class is not consulted.
    /// </summary>
    public static bool is_Null(object? value) => value == null;

    public static void DebugLog(string? text)
    {
        if (!string.IsNullOrEmpty(text))
            Log.Info(text);
    }

    /// <summary>Asks whether to stay. It is the cancel button that logs out and quits.</summary>
    public static void BackQuitGame(string title, string text, string firstButtonText, string secondButtonText, string quitText) =>
        UIAlertMgr.Instance.Show(title, text, AlertType.SureOrCancel, stays =>
        {
            // Quitting waits inside the logout callback, so the app closes only once Logout calls
            // back.
            if (!stays)
                LoomUtil.QueueOnMainThread(_ => GameHttpNet.Instance.Logout(_ => Device.Quit()), null);
        }, firstButtonText, secondButtonText, quitText);

    public static void FacebookShare(string link, string title, string text, string pictureUrl) =>
        SdkMgr.Instance.facebook.FBShareLink(link, title, text, pictureUrl, OnShared, OnShareFailed);

    public static void SaveGetuserpaymallid(string reply, int shopType)
    {
        // Stored before the event goes out, so that its listeners find the new reply.
        UserDataManager.Instance.Getuserpaymallid = JsonHelper.JsonToObject<HttpInfoReturn<Getuserpaymallid>>(reply);
        EventDispatcher.Dispatch(EventEnum.GetuserpaymallidStatChack, shopType, null);
    }

    private static void OnShared(string postId)
    {
        Log.Info("Shared as post " + postId);
        ShowTip(SharedText);
        LuaManager.Instance?.Execute("GameHelper.ChapterEndAdRewardRequest()");
    }

    private static void OnShareFailed(bool isCancelled, string error) => ShowTip(NotSharedText);

    /// <summary>
    /// When Open gives null, the tip is dropped silently.
    /// </summary>
    private static void ShowTip(int textId) => UITipsMgr.Open()?.PopupTips(CTextManager.Instance.GetText(textId), false, 0);
}
