using Hushery.Engine;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account.Helper;

namespace Trelvan.SDK.Modules.Account;

/// <summary>Shows who is signed in, and a button for each way into another account. After a switch the host closes it.</summary>
public sealed partial class TrelvanAccountSwitchingPanelBehaviour() : SdkTemplatePanel(nameof(TrelvanAccountSwitchingPanelBehaviour))
{
    private const string Prefix = "TrelvanAccountUI.AccountSwitching.";
    private const int MostButtons = 20;

    private TrelvanUserProfile profile = new();
    private List<string>? switchButtons;

    public TrelvanAccountSwitchUIDelegate? uiDelegate { get; set; }

    public TrelvanAccountSwitchNotificationHandler? SwitchResultHandler { get; set; }

    /// <summary>A switch does not look at it: it takes the configuration's flag.</summary>
    public bool IsAudting { get; private set; }

    public void SetAudting(bool isAudting) => IsAudting = isAudting;

    /// <summary>The host activates the object; the template's "Leave" clip may hide it again.</summary>
    public void ShowData(IReadOnlyList<TrelvanLoginType> supportedLoginTypes, TrelvanUserProfile profile)
    {
        this.profile = profile;
        IsLeaving = false;
        ReadTemplate();
        // Only the first showing can tell which buttons the template has switched off.
        switchButtons ??=
        [
            .. Enumerable.Range(1, MostButtons).Select(number => Prefix + "SwitchButton" + number)
                .Where(name => Parts.Has(name) && Parts.Find(name)!.ActiveSelf),
        ];
        UpdateView(switchButtons, supportedLoginTypes);
        Animator?.SetTrigger("Enter");
    }

    public void OnClose()
    {
        if (IsLeaving) return;
        // Without an animation nothing leaves, and the buttons must go on working.
        IsLeaving = Animator != null;
        Animator?.SetTrigger("Leave");
        Tell(() => uiDelegate?.OnAccountSwitchUIBack());
    }

    public override void Close() => OnClose();

    private void UpdateView(List<string> buttons, IReadOnlyList<TrelvanLoginType> supportedLoginTypes)
    {
        Translate(Prefix + "Title", "Account_Switch_Title_Label");
        Translate(Prefix + "TrelvanID.Desc", "Account_Trelvan_ID_Label");
        SetText(Prefix + "TrelvanID.Current", profile.GetTrelvanId());
        Translate(Prefix + "LoginType.Desc", "Account_Login_Type");
        SetText(Prefix + "LoginType.Current", AccountHelper.LoginLabel(Texts, profile.GetLoginType()));
        Translate(Prefix + "Desc.Text", "Account_Switch_Tip_Label");
        Wire(Prefix + "Panel.Back", OnClose);
        Wire(Prefix + "Panel.Close", OnClose);

        for (var i = 0; i < buttons.Count; i++)
        {
            Parts.SetActive(buttons[i], i < supportedLoginTypes.Count);
            if (i < supportedLoginTypes.Count) DrawButton(buttons[i], supportedLoginTypes[i]);
        }
        SizeFitter.RefitBelow(Transform);
        TellShown();
    }

    private void DrawButton(string name, TrelvanLoginType loginType)
    {
        var isEnabled = loginType != TrelvanLoginType.Guest || profile.GetLoginType() != TrelvanLoginType.Guest;
        Wire(name, () => uiDelegate?.OnAccountSwitchUIRequireLogin(loginType, OnTokenChanged));
        Parts.Find<Button>(name)?.Interactable = isEnabled;
        Parts.SetSprite(name, AccountSprites.SwitchButton(isEnabled, Style));
        Parts.SetSprite(name + "/Contents/Image", isEnabled ? AccountSprites.LoginEnableIcon(loginType, Style) : AccountSprites.LoginDisableIcon(loginType, Style));

        if (Parts.Find<TrelvanCustomizedText>(name + "/Contents/Text") is not { } label) return;
        label.SetTextCustom(Texts.CurrentLanguage(), AccountHelper.LoginLabel(Texts, loginType));
        if (Style == MagicBlue)
        {
            label.Color = isEnabled ? Color.White : new Color(0.42f, 0.45f, 0.60f);
            label.SceneObject.Get<Outline>()?.Enabled = isEnabled;
        }
        else
        {
            label.Color = isEnabled ? new Color(0.89f, 0.62f, 0.18f) : new Color(0.79f, 0.79f, 0.79f);
        }
    }
}
