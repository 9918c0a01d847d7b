/// <summary>The numbers of what the account operations say, in the table of texts.</summary>
internal static class AccountTexts
{
    public const int SignInCancelled = 313, FacebookFailed = 377, GoogleFailed = 378, GameCenterFailed = 379;
    public const int AlreadyInUse = 380, SwitchFailed = 381, ThirdSwitchFailed = 382;
    public const int Bound = 383, BindFailed = 384, ReLoginFailed = 386, BoundToAnother = 387, DeviceInUse = 388, ProfileFailed = 389;
    /// <summary>
    /// The Unbound texts are the questions LoginChannel asks before making an account; Google, Game
    /// Center and Facebook share ThirdUnbound.
    /// </summary>
    public const int DeviceUnbound = 390, ThirdUnbound = 391, SwitchTo = 392, TrelvanUnbound = 394, AppleUnbound = 395;

    public static string Of(int id) => CTextManager.Instance.GetText(id);

    public static void Toast(int id) => Toast(Of(id));

    /// <summary>
    /// Shows nothing when Open gives no tips form.
    /// </summary>
    public static void Toast(string text) => UITipsMgr.Open()?.ShowTips(text, false, 2);
}
