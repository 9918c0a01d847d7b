using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account.Helper;
using Trelvan.SDK.Modules.I18N;

namespace Trelvan.SDK.Modules.Account;

public delegate void OnBindClickDelegate(TrelvanLoginType loginType);

/// <summary>One login channel on the profile panel: its state, or a button that binds it.</summary>
public sealed class BindItemBehaviour : Component
{
    private const string Prefix = "AccountManager.Bind.Item.";

    private OnBindClickDelegate? onBindClickDelegate;
    private TrelvanI18N? i18n;

    private PanelParts Parts => field ??= new PanelParts(SceneObject);

    public void SetI18N(TrelvanI18N? source) => i18n = source;

    public void SetOnBindClickDelegate(OnBindClickDelegate? action) => onBindClickDelegate = action;

    public void Render(TrelvanLoginType loginType, bool isBind, bool isCurrentDevice, string nickName)
    {
        var texts = i18n ?? ModulesManager.ShareInstance().GetI18N();
        var language = texts.CurrentLanguage();
        var isDevice = loginType == TrelvanLoginType.Guest;
        var deviceKey = !isBind ? "Account_Bind_None" : isCurrentDevice ? "Account_Has_Bind_Current_Device" : "Account_Has_Bind_Other_Device";

        Parts.SetText(Prefix + "AccountType", language, AccountHelper.BindLabel(texts, loginType));
        Parts.SetActive(Prefix + "BindView", isBind || isDevice);
        Parts.SetText(Prefix + "BindView", language, isDevice ? texts.GetString(deviceKey) : nickName);
        Parts.SetActive(Prefix + "BindAction", !isBind && !isDevice);
        Parts.SetText(Prefix + "BindAction.Text", language, texts.GetString("Account_Bind"));
        Parts.Wire(Prefix + "BindAction", () => onBindClickDelegate?.Invoke(loginType));
    }
}
