/// <summary>The calls about the player's profile and props.</summary>
public partial class GameHttpNet
{
    /// <summary>Has the personality worked out anew, for a price.</summary>
    public void RefreshUserProfile(EventHandler? callback) => PostForm("api_setUserTrait", callback);

    public void GetUserProfileCustomizeConfig(EventHandler? callback) => GetText("api_getOrnament", callback);

    public void SetUserProfileCustomize(int vFaceIcon, int vBgId, int vFrameIcon, EventHandler? callback) =>
        PostForm("api_setUserAvatar", callback, ("faceicon", vFaceIcon), ("facecircle", vFrameIcon), ("background", vBgId));

    public void GetPropByType(int[] types, EventHandler? callback) => GetText("api_getPropByType?type=" + string.Join(',', types), callback);

    public void GetBackpackProp(EventHandler? callback) => GetText("api_getBackpackProp", callback);
}
