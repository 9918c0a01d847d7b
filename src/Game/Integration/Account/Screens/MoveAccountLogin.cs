/*
 * Offers the ways to move to another login and starts the one chosen. OnOpen compares each entry
 * of Ways with the stored logintType, and only the ways that differ get a click handler. Google
 * and Facebook go through SdkMgr with ForMoving, while the device way logs in directly and takes
 * its reply in TouristLoginCallBacke. That reply may come after the form has closed, so the
 * callback touches only shared objects and no button.
 */
using GameCore.UGUI;
using Hushery.Engine;

/// <summary>Marks the way in of the old player who is shown, and offers the two others. Every choice closes it.</summary>
[ScriptVisible]
public class MoveAccountLogin : BaseUIForm
{
    /// <summary>The values of <see cref="UserDataManager.logintType"/>.</summary>
    internal const int ByDevice = 0, ByGoogle = 1, ByFacebook = 2;

    private const int ForMoving = 1;

    [Setting(Required = true)] public UITweenButton DeviceBtn = null!;
    [Setting(Required = true)] public UITweenButton FacebookBtn = null!;
    [Setting(Required = true)] public UITweenButton GoogleBtn = null!;
    [Setting(Required = true)] public Button UIMask = null!;

    private readonly GoogleSdk google = new();

    /// <summary>
    /// Built anew at each read. The delegates of two reads are still equal, having the same target
    /// and method.
    /// </summary>
    private (int Way, Button Button, Action Handler)[] Ways =>
        [(ByDevice, DeviceBtn, DeviceBtnOnClick), (ByGoogle, GoogleBtn, GoogleBtnOnClick), (ByFacebook, FacebookBtn, FacebookBtnOnClick)];

    public override void OnOpen()
    {
        base.OnOpen();
        UIMask.Clicked.Add(UIMaskOnClick);
        var current = UserDataManager.Instance.logintType;
        // With a value outside 0 to 2 no button is marked or wired, and only the mask closes the
        // form.
        if (current is < ByDevice or > ByFacebook)
            return;

        foreach (var (way, button, handler) in Ways)
        {
            // With logintType 1, Google shows "Logged" and stays without a handler, while device
            // and Facebook show "ToLogin".
            button.Transform.FindChild("ToLogin")!.SceneObject.ActiveSelf = way != current;
            button.Transform.FindChild("Logged")!.SceneObject.ActiveSelf = way == current;
            if (way != current)
                button.Clicked.Add(handler);
        }
    }

    public override void OnClose()
    {
        base.OnClose();
        UIMask.Clicked.Remove(UIMaskOnClick);
        // Takes off all three handlers without asking which were added, as logintType may have
        // changed since OnOpen.
        foreach (var (_, button, handler) in Ways)
            button.Clicked.Remove(handler);
    }

    public void UIMaskOnClick() => myForm?.Close();

    public void GoogleBtnOnClick()
    {
        google.Start();
        SdkMgr.Instance.GoogleLogin(ForMoving);
        myForm?.Close();
    }

    public void FacebookBtnOnClick()
    {
        SdkMgr.Instance.FacebookLogin(ForMoving);
        myForm?.Close();
    }

    public void DeviceBtnOnClick()
    {
        var sdk = SdkMgr.Instance;
        if (sdk.google.IsLogin())
            sdk.google.Logout();
        if (sdk.facebook.IsLogin())
            sdk.facebook.Logout();

        // The stored token is the only way to the old player, should this login fail.
        GameHttpNet.Instance.WithoutToken(() => GameHttpNet.Instance.TouristLogin(TouristLoginCallBacke));
        myForm?.Close();
    }

    public void TouristLoginCallBacke(object? arg)
    {
        var reply = arg?.ToString();
        if (JsonHelper.JsonToJObject(reply) is not { code: 200 }
            || JsonHelper.JsonToObject<HttpInfoReturn<TouristLoginInfo>>(reply) is not { data.token: { Length: > 0 } token } login)
            return;

        // Reached only with code 200 and a non-empty token, so any other reply leaves the old
        // token in place. It is set before the event, whose listeners may already call the server.
        GameHttpNet.Instance.TOKEN = token;
        EventDispatcher.Dispatch(EventEnum.DeviceLoginSucc, login, "");
    }
}
