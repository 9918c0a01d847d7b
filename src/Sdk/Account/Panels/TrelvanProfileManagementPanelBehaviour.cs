using System.Numerics;
using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account.Helper;
using Trelvan.SDK.Modules.Compliance;

namespace Trelvan.SDK.Modules.Account;

/// <summary>Shows the account, whether it is safe, and which channels are bound to it. Its buttons only call the host.</summary>
public sealed class TrelvanProfileManagementPanelBehaviour() : SdkAnimatedPanel(nameof(TrelvanProfileManagementPanelBehaviour),
    new("TrelvanAccountUI_ProfileManagement_Animator_Enter", "TrelvanAccountUI_ProfileManagement_Animator_Exit", "AccountUIProfileManagementPanelExit"))
{
    private const string Prefix = "TrelvanAccountUI.ProfileManagement.";
    private const string RealName = Prefix + "RealName", Security = Prefix + "Security.Level", BindList = Prefix + "Binds.Content";

    private static readonly string[] RealNameViews = [RealName, RealName + ".Background", RealName + ".Background.Icon", RealName + ".Background.Text"];
    private static readonly string[] SecurityViews = [Security, Security + ".Text", Security + ".Tip"];

    private readonly List<BindItemBehaviour> bindItemBehaviours = [];
    private Action? onRealNameClick, onAccountSwitchClick;
    private OnBindClickDelegate? onBindClickDelegate;
    private SceneObject? bindItemTemplate;

    public void SetOnBindClickDelegate(OnBindClickDelegate? action) => onBindClickDelegate = action;

    public void SetOnAccountSwitchClick(Action? action) => onAccountSwitchClick = action;

    public void SetOnRealNameClick(Action? action) => onRealNameClick = action;

    /// <summary>The first template that is given stays.</summary>
    public void SetBindItemSceneObject(SceneObject? template) => bindItemTemplate ??= template;

    public void Show(IReadOnlyList<TrelvanLoginType> supportedLoginTypes, TrelvanUserProfile profile)
    {
        TellPrepared();
        Show();
        TellShown();
        ReadTemplate();
        AddEvents("AccountUIProfileManagementPanelEnter", nameof(EnterAnimatorStartEvent), nameof(EnterAnimatorRunningEvent), nameof(EnterAnimatorEndEvent));
        UpdateView(supportedLoginTypes, profile);
        PlayEnter();
    }

    public void UpdateView(IReadOnlyList<TrelvanLoginType> supportedLoginTypes, TrelvanUserProfile profile)
    {
        Wire(Prefix + "Panel.Close", OnClose);
        Wire(Prefix + "Switch", OnAccountSwitch);
        Translate(Prefix + "Title", "Account_Manager_Title_Lable");
        Translate(Prefix + "Switch.Background.Text", "Account_Switch_Title_Label");
        Translate(Prefix + "TrelvanID.Label", "Account_Trelvan_ID_Label");
        SetText(Prefix + "TrelvanID.Value", profile.GetTrelvanId());
        Translate(Prefix + "LoginType.Label", "Account_Login_Type");
        SetText(Prefix + "LoginType.Value", AccountHelper.LoginLabel(Texts, profile.GetLoginType()));

        if (TrelvanConfigurationManager.SharedInstance().GetConfiguration().InMainlandChina)
            DrawRealName(profile.GetRealNameVerificationState() == TrelvanRealNameVerificationState.Authorized);
        else
            HideRealnameState();

        SetActive(SecurityViews, !AccountHelper.IsSafe(supportedLoginTypes, profile));
        Translate(Security + ".Text", "Account_UnSafe");
        Translate(Security + ".Tip", "Account_UnSafe_Notice_Tip");

        DrawRows(supportedLoginTypes, profile);
        Show();
    }

    public void Show() => SceneObject.ActiveSelf = true;

    public override void Dismiss() => SceneObject.ActiveSelf = false;

    public void OnClose() => PlayExit();

    public override void Close() => OnClose();

    public void OnAccountSwitch() => Tell(onAccountSwitchClick);

    public void OnRealName() => Tell(onRealNameClick);

    public void HideRealnameState() => SetActive(RealNameViews, false);

    public void EnterAnimatorStartEvent() => Trace(nameof(EnterAnimatorStartEvent));

    public void EnterAnimatorRunningEvent() => Trace(nameof(EnterAnimatorRunningEvent));

    public void EnterAnimatorEndEvent() => Parts.Find<RectTransform>(BindList)?.AnchoredPosition = Vector2.Zero;

    private void DrawRealName(bool isVerified)
    {
        SetActive(RealNameViews, true);
        Parts.SetSprite(RealName, AccountSprites.RealNameBackground(isVerified, Style));
        Parts.SetSprite(RealName + ".Background.Icon", AccountSprites.RealNameIcon(isVerified, Style));
        Translate(RealName + ".Background.Text", isVerified ? "Account_RealName_Auth" : "Account_RealName_UnAuth");
        Parts.Find<Button>(RealName)?.Interactable = !isVerified;
        if (isVerified) Parts.Wire(RealName, null);
        else Wire(RealName, OnRealName);
    }

    private void DrawRows(IReadOnlyList<TrelvanLoginType> loginTypes, TrelvanUserProfile profile)
    {
        if (Parts.Find(BindList)?.Transform is not { } list) return;
        // The host's row template may lie there too: it leaves the list, but stays.
        foreach (var child in list.Children.ToArray()) child.SetParent(null, false);
        foreach (var old in bindItemBehaviours) old.SceneObject.DestroyNow();
        bindItemBehaviours.Clear();
        if (bindItemTemplate == null)
        {
            Log.Error($"{SceneObject.Path} was given no template for its rows");
            return;
        }

        var bindings = profile.GetBindingProfiles();
        foreach (var type in loginTypes)
        {
            var row = SceneObject.Copy(bindItemTemplate, list).AddComponent<BindItemBehaviour>();
            row.SetI18N(Texts);
            row.Render(type, AccountHelper.IsBind(bindings, type), AccountHelper.isGuestBindCurrentDevice(profile), AccountHelper.BindNickName(Texts, bindings, type));
            row.SetOnBindClickDelegate(clicked =>
            {
                if (!IsLeaving) onBindClickDelegate?.Invoke(clicked);
            });
            bindItemBehaviours.Add(row);
        }
    }

    private void SetActive(string[] views, bool active)
    {
        foreach (var name in views) Parts.SetActive(name, active);
    }
}
