using System.Numerics;
using Hushery.Engine;
using UGUI;

/// <summary>Lets a developer pick the game server and the resource server. Whoever sets the callback reads the controls and applies the choice.</summary>
[ScriptVisible]
public class ServiceSelectForm : BaseUIForm
{
    private const int FirstSelected = 1;
    private const float TabletScale = 0.7f;

    [Setting(Required = true)] public RectTransform FrameTrans = null!;
    [Setting(Required = true)] public InputField IdInput = null!, TokenInput = null!;
    [Setting(Required = true)] public DropDown ServicePath = null!, ResourcePath = null!;
    [Setting(Required = true)] public InputField mCustomSvr = null!, mCustomRes = null!;
    [Setting(Required = true)] public Toggle UserLocalAddress = null!, UserLocalVersion = null!, UserLocalDataVersion = null!;
    [Setting(Required = true)] public InputField VersionInputField = null!, DataVersionInputField = null!;
    [Setting(Required = true)] public Button BtnOK = null!, BtnClose = null!;

    private readonly string[] ServicePathList =
        ["本地-技术开发服", "TX-技术开发服", "TX-技术生产服", "TX-录入开发服", "TX-录入生产服", "正式服", "手动输入"];

    private readonly string[] ResourcePathList =
        ["LocalRes(本地资源)", "本地-技术开发服", "TX-技术开发服", "TX-技术生产服", "TX-录入开发服", "TX-录入生产服", "正式服", "手动输入"];

    private Action? mCallBack;

    public override void OnOpen()
    {
        base.OnOpen();
        if (!DeveloperTools.Admit(this))
            return;

        BtnOK.Clicked.Add(OnOkClick);
        BtnClose.Clicked.Add(Close);
        if (GameUtility.IpadAspectRatio())
            FrameTrans.LocalScale = new Vector3(TabletScale);

        var data = GameDataMgr.Instance;
        IdInput.Text = KeyValueStore.GetText(GameHttpNet.UUID_LOCAL_FLAG);
        TokenInput.Text = GameHttpNet.Instance.TOKEN;
        VersionInputField.Text = data.LocalVersion;
        DataVersionInputField.Text = data.LocalDataVersion;

        ServicePath.Changed.Add(OnServiceChange);
        ResourcePath.Changed.Add(OnResourcesChange);
        mCustomSvr.SceneObject.ActiveSelf = mCustomRes.SceneObject.ActiveSelf = false;

        data.UserLocalAddress = data.UserLocalVersion = data.UserLocalDataVersion = false;
        UserLocalAddress.IsOn = UserLocalVersion.IsOn = UserLocalDataVersion.IsOn = false;
        UserLocalAddress.Changed.Add(UserLocalAddressChanged);
        UserLocalVersion.Changed.Add(UserLocalVersionChanged);
        UserLocalDataVersion.Changed.Add(UserLocalDataVersionChanged);

        ServicePathDropdownAdd();
        ResourcePathDropdownAdd();
    }

    public override void OnClose()
    {
        base.OnClose();
        BtnOK.Clicked.Remove(OnOkClick);
        BtnClose.Clicked.Remove(Close);
        ServicePath.Changed.Remove(OnServiceChange);
        ResourcePath.Changed.Remove(OnResourcesChange);
        UserLocalAddress.Changed.Remove(UserLocalAddressChanged);
        UserLocalVersion.Changed.Remove(UserLocalVersionChanged);
        UserLocalDataVersion.Changed.Remove(UserLocalDataVersionChanged);
    }

    public void SetCallBack(Action? callback) => mCallBack = callback;

    public void OnOkClick() => DoResult(0);

    public void DoResult(int value)
    {
        if (DeveloperTools.Allowed)
            mCallBack?.Invoke();
        Close();
    }

    public void OnServiceChange(int index) => ShowCustom(
        mCustomSvr, index == ServerSelection.ManualGameServer, ServerSelection.GameServerKey, ServerSelection.GameServerOf(ServerSelection.LiveGameServer));

    public void OnResourcesChange(int index) => ShowCustom(
        mCustomRes, index == ServerSelection.ManualResources, ServerSelection.ResourcesKey, ServerSelection.ResourcesOf(ServerSelection.LiveResources));

    public void UserLocalAddressChanged(bool isOn) => GameDataMgr.Instance.UserLocalAddress = isOn;

    public void UserLocalVersionChanged(bool isOn) => GameDataMgr.Instance.UserLocalVersion = isOn;

    public void UserLocalDataVersionChanged(bool isOn) => GameDataMgr.Instance.UserLocalDataVersion = isOn;

    public string ReplaceSpaceTxt(string text) => string.Concat(text.Where(c => c is not ('\r' or '\n' or ' ')));

    public void ServicePathDropdownAdd() => Fill(ServicePath, ServicePathList);

    public void ResourcePathDropdownAdd() => Fill(ResourcePath, ResourcePathList);

    private static void Close() => CUIManager.Instance.CloseForm(UIFormName.ServiceSelectForm);

    private static void Fill(DropDown presets, string[] labels)
    {
        presets.Entries = [.. labels];
        presets.Index = FirstSelected;
    }

    private static void ShowCustom(InputField field, bool isShown, string key, string fallback)
    {
        field.SceneObject.ActiveSelf = isShown;
        if (isShown)
            field.Text = KeyValueStore.GetText(key, fallback);
    }
}
