using System.Globalization;
using Hushery.Engine;
using UGUI;

/// <summary>Shows an old player the code that moves them into their account, and ten pages of help. It has no way out.</summary>
[ScriptVisible]
public partial class MigrationAccountForm : BaseUIForm
{
    private const string PagePath = "/event/semigration/index";
    private const string CopiedText = "The code is copied.", NoPageText = "The code is copied, but the page is not available right now.";

    [Setting(Required = true)] public Button BtnOK = null!;
    [Setting(Required = true)] public Button HelpButton = null!;
    [Setting(Required = true)] public Button HelpText = null!;
    [Setting(Required = true)] public Button CopyBtn = null!;
    [Setting(Required = true)] public Button ChangeAccountBtn = null!;
    [Setting(Required = true)] public Label KeyNum = null!;
    [Setting(Required = true)] public Label DiamondNum = null!;
    [Setting(Required = true)] public Label CodeNum = null!;
    [Setting(Required = true)] public Label UserName = null!;
    [Setting(Required = true)] public SceneObject Step = null!;
    [Setting(Required = true)] public SceneObject MoveBG = null!;

    /// <summary>The help pages, and the return to the main view.</summary>
    public int stepNum = 11;

    /// <summary>The page that the next tap shows.</summary>
    public int stepIndex;

    public readonly List<SceneObject> stepObjs = [];

    private static UserDataManager User => UserDataManager.Instance;

    private (Button Button, Action Handler)[] Clicks =>
        [(BtnOK, BtnOKOn), (CopyBtn, CopyBtnOn), (ChangeAccountBtn, ChangeAccountBtnOn), (HelpButton, HelpButtonOn), (HelpText, HelpButtonOn)];

    public override void OnOpen()
    {
        base.OnOpen();
        UpdateView();
        foreach (var (button, handler) in Clicks)
            button.Clicked.Add(handler);
        addMessageListener(EventEnum.FaceBookLoginSucc, FaceBookLoginSuccHandler);
        addMessageListener(EventEnum.GoogleLoginSucc, GoogleLoginSuccHandler);
        addMessageListener(EventEnum.DeviceLoginSucc, DeviceLoginSuccHandler);
    }

    public override void OnClose()
    {
        base.OnClose();
        foreach (var (button, handler) in Clicks)
            button.Clicked.Remove(handler);
    }

    public void UpdateView()
    {
        if (User.moveCodeInfo?.data is not { } player)
            return;

        KeyNum.Text = ":" + player.bkey.ToString(CultureInfo.InvariantCulture);
        DiamondNum.Text = ":" + player.diamond.ToString(CultureInfo.InvariantCulture);
        CodeNum.Text = player.account_code ?? "";
        UserName.Text = player.nickname ?? "";
    }

    public void ShowNextStep()
    {
        for (var page = 0; page < stepObjs.Count; page++)
            stepObjs[page].ActiveSelf = page == stepIndex;
        stepIndex = (stepIndex + 1) % stepNum;
        (Step.ActiveSelf, MoveBG.ActiveSelf) = (stepIndex != 0, stepIndex == 0);
    }

    public void HelpButtonOn() => ShowNextStep();

    public void BtnOKOn()
    {
        Device.Clipboard = CodeNum.Text;
        if (AppSettings.Current.App.AccountSite is { Length: > 0 } site)
            Device.OpenAddress(site + PagePath);
        else
            AccountTexts.Toast(NoPageText);
    }

    public void CopyBtnOn()
    {
        Device.Clipboard = CodeNum.Text;
        AccountTexts.Toast(CopiedText);
    }

    public void ChangeAccountBtnOn() => CUIManager.Instance.OpenForm(UIFormName.MoveAccountLogin, false, true, false);

    protected override void OnWake()
    {
        base.OnWake();
        User.logintType = User.moveCodeInfo?.data?.source switch
        {
            0 => MoveAccountLogin.ByGoogle,
            1 => MoveAccountLogin.ByFacebook,
            _ => MoveAccountLogin.ByDevice,
        };

        Step.ActiveSelf = false;
        for (var number = 1; number < stepNum; number++)
        {
            var page = Step.Transform.FindChild($"Step_{number}")!.SceneObject;
            page.Get<Button>()!.Clicked.Add(HelpButtonOn);
            stepObjs.Add(page);
        }
    }
}
