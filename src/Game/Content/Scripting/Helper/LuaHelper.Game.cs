using Hushery.Engine;
using Trelvan.SDK.Modules.AppConf;

public static partial class LuaHelper
{
    /// <summary>Tells the scripts when the player may be asked to rate the app.</summary>
    public static void initAppRating()
    {
        if (UserDataManager.Instance.userInfo?.data?.userinfo is not { } player)
        {
            Log.Error("initAppRating  UserDataManager.Instance.userInfo isNull");
            return;
        }

        if (player.is_store_score == 0
            && TrelvanSDKManager.Instance.GetRatingStatus()?.GetMode() is not (null or TrelvanAppRatingMode.Disable or TrelvanAppRatingMode.Minimized))
            LuaManager.Instance?.Execute("GameHelper.isRating=true;");
    }
}
