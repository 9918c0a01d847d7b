using System.Numerics;
using Hushery.Engine;
using Trelvan.SDK.Modules.Account;
using UGUI;

/// <summary>Lets the player sign in again. A login that succeeds closes it with all other forms.</summary>
[ScriptVisible]
public class LoginForm : BaseUIForm
{
    private const int DesignWidth = 750, PictureWidth = 1024, PictureHeight = 1365;
    private const float TabletScale = 0.7f;

    [Setting(Required = true)] public Button btnClose = null!;
    [Setting(Required = true)] public Button btnFacebookLogin = null!;
    [Setting(Required = true)] public Button btnGoogleLogin = null!;
    [Setting(Required = true)] public Button btnTrelvanLogin = null!;
    [Setting(Required = true)] public Button btnAppleLogin = null!;
    [Setting(Required = true)] public Button btnDeviceLogin = null!;
    [Setting(Required = true)] public Button Mask = null!;
    [Setting(Required = true)] public RectTransform BG = null!;

    public bool IsTimeOutOpen;
    public TrelvanLoginType lastLoginType;

    private static TrelvanSDKManager Sdk => TrelvanSDKManager.Instance;

    private (Button Button, Action Handler)[] Clicks =>
        [(btnClose, OnCloseClick), (btnFacebookLogin, OnFacebookLoginClick), (btnDeviceLogin, btnDeviceLoginOnclicke), (btnTrelvanLogin, OnTrelvanLoginClick)];

    private Button? LastUsed => lastLoginType switch
    {
        TrelvanLoginType.Guest => btnDeviceLogin,
        TrelvanLoginType.GooglePlus => btnGoogleLogin,
        TrelvanLoginType.Facebook => btnFacebookLogin,
        TrelvanLoginType.TrelvanAccount => btnTrelvanLogin,
        TrelvanLoginType.Apple => btnAppleLogin,
        _ => null,
    };

    /// <summary>Opens the form in the place of a login that has expired.</summary>
    public static void OpenExpired()
    {
        LastingWait.EndAll();
        CUIManager.Instance.OpenForm(UIFormName.LoginForm, false, true, false)?.SceneObject.Get<LoginForm>()?.IsTimeOutOpenFanc();
    }

    public override void OnOpen()
    {
        var height = DesignWidth * Screen.Height / Screen.Width;
        BG.SizeDelta = new Vector2(height * PictureWidth / PictureHeight, height);
        base.OnOpen();
        IsTimeOutOpen = false;
        UserDataManager.Instance.SigningIn = true;

        foreach (var (button, handler) in Clicks)
            button.Clicked.Add(handler);
        btnGoogleLogin.SceneObject.ActiveSelf = btnAppleLogin.SceneObject.ActiveSelf = false;
        lastLoginType = AccountUtil.ReadLastLoginType();
        LastUsed?.Transform.FindChild("Image")?.SceneObject.ActiveSelf = true;
        // Google has no button here, and the device's account may look as if his stories were lost.
        Transform.FindChild("Frame/Note/Google")?.SceneObject.ActiveSelf = lastLoginType == TrelvanLoginType.GooglePlus;
        if (GameUtility.IpadAspectRatio())
            Transform.FindChild("Frame")?.LocalScale = new Vector3(TabletScale);

        LuaManager.Instance?.Execute("GameController.MainFormControl:ClearTimer();");
        addMessageListener(EventEnum.SwitchLoginFailed, HideMask);
    }

    /// <summary>From now on the form replaces a login that has expired.</summary>
    public void IsTimeOutOpenFanc()
    {
        Log.Info("The account's login has expired.");
        Sdk.isTokenExpired = true;
        TrelvanSession.currentSession?.InvalidateCurrentSession();
        IsTimeOutOpen = true;
        // The login that has just failed may have been this form's own.
        HideMask(null);
    }

    public void btnCloseToTrue() => btnClose.SceneObject.ActiveSelf = true;

    public void ShowMask() => Mask.SceneObject.ActiveSelf = true;

    public void HideMask(Notification? message)
    {
        if (Mask.Exists())
            Mask.SceneObject.ActiveSelf = false;
    }

    public void btnDeviceLoginOnclicke() => SignIn(TrelvanLoginType.Guest, Sdk.ExpiredDeviceLogin);
    public void OnFacebookLoginClick() => SignIn(TrelvanLoginType.Facebook, Sdk.ExpiredFacebookLogin);
    public void OnTrelvanLoginClick() => SignIn(TrelvanLoginType.TrelvanAccount, Sdk.ExpiredTrelvanAccountLogin);
    public void OnGoogleLoginClick() => SignIn(TrelvanLoginType.GooglePlus, Sdk.ExpiredGoogleLogin);
    public void OnAppleLoginClick() => SignIn(TrelvanLoginType.Apple, Sdk.ExpiredAppleLogin);

    public void OnCloseClick()
    {
        myForm?.Close();
        foreach (var (button, handler) in Clicks)
            button.Clicked.Remove(handler);
    }

    private void SignIn(TrelvanLoginType type, Action withOtherType)
    {
        ShowMask();
        // A sign-in on this form may have changed the session since it opened, and the button must not lead into another channel.
        if (type == lastLoginType && type == AccountUtil.ReadLastLoginType())
            Sdk.OnLastLoginTypeClick();
        else
            withOtherType();
    }
}
