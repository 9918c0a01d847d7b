using Hushery.Engine;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account.Helper;

namespace Trelvan.SDK.Modules.Account;

/// <summary>
/// Signs in again after a session has ended: the last login type is its main button, the others lie in a selector.
/// The player can't close it; the host does, after a login.
/// </summary>
public sealed partial class TrelvanAccountReLoginPanelBehaviour() : SdkTemplatePanel(nameof(TrelvanAccountReLoginPanelBehaviour))
{
    private const string Prefix = "TrelvanAccountUI.ReLogin.";
    private const string Selector = Prefix + "OtherLoginType.Selector.Shade", SelectorDialog = Prefix + "OtherLoginType.Selector.Content";
    private const int MostButtons = 6;

    public static readonly int Enter = Animator.HashOf("Enter"), Leave = Animator.HashOf("Leave");

    /// <summary>The path of the object that holds the tip and the two main buttons, ending in "/". Empty where their names say enough.</summary>
    [Setting] public string rootPath { get; set; } = "";

    public ShowAlert? ShowUnbindAlert { get; set; }

    public IReadOnlyDictionary<TrelvanLoginType, TrelvanThirdAccountProfileDelegate>? LoginTypeDictionary { get; set; }

    public TrelvanAccountUIListener? LoginListener { get; set; }

    public void Show(TrelvanUserProfile? profile, IReadOnlyList<TrelvanLoginType> loginTypeList)
    {
        if (profile == null) Trace("userProfile is empty");
        var lastType = profile?.GetLoginType() ?? TrelvanLoginType.None;
        ReadTemplate();
        Parts.SetActive(Selector, false);
        var main = rootPath + Prefix;
        Translate($"{main}Tip/{Prefix}Tip.Txt", "Account_Has_Expired_Tip");
        Translate($"{main}OtherLoginType/{Prefix}OtherLoginType.Label", "Account_Other_Login_Method");
        Translate(Prefix + "Login.Titile", "Account_Game_Login");
        SetText(main + "LastLoginTypeName/Text", AccountHelper.LoginLabel(Texts, lastType));
        Wire(main + "LastLoginTypeName", () => HandleLoginButtonClickEvent(lastType));
        Wire(main + "OtherLoginType", ShowOtherDialog);
        Wire(Prefix + "Panel.Close", HideOtherDialog);
        DrawOtherTypes([.. loginTypeList.Where(type => type != lastType)]);

        SizeFitter.RefitBelow(Transform);
        TellShown();
        SceneObject.ActiveSelf = true;
        Animator?.SetTrigger(Enter);
    }

    public void ShowOtherDialog() => SetSelector(true, Enter);

    public void HideOtherDialog() => SetSelector(false, Leave);

    public override bool CanClose() => false;

    public override bool HasChildDialog() => Parts.Find(Selector)?.ActiveSelf == true;

    public override void Close() => HideOtherDialog();

    private void SetSelector(bool isShown, int trigger)
    {
        Parts.SetActive(Selector, isShown);
        Parts.Find(SelectorDialog)?.Get<Animator>()?.SetTrigger(trigger);
    }

    private void DrawOtherTypes(List<TrelvanLoginType> types)
    {
        var buttons = Enumerable.Range(1, MostButtons).Select(number => Prefix + "LoginType." + number).Where(Parts.Has).ToList();
        foreach (var name in buttons) Parts.SetActive(name, false);
        foreach (var (name, type) in buttons.Zip(types))
        {
            Parts.SetActive(name, true);
            SetText(name + "/Text", AccountHelper.LoginLabel(Texts, type));
            Parts.SetSprite(name + "/Image", AccountSprites.ReLoginIcon(type, Style));
            Wire(name, () =>
            {
                HideOtherDialog();
                HandleLoginButtonClickEvent(type);
            });
        }
    }
}
