/*
 * Builds the developer menu by reflection: SetUp walks the methods declared here, and each one
 * marked with TestAttribute gets a button copied from the template. A new entry therefore needs
 * only a marked method without parameters or result, because it is bound as an Action. Some
 * entries open a form through Open, while the Google SDK entry first loads its template and holds
 * it until OnDestroy.
 */
using System.Reflection;
using Hushery.Engine;
using UGUI;

/// <summary>The developer's menu: one button for each marked operation, in the order of this file.</summary>
public class UITest : ToolPanel
{
    private const string AssetTag = "UITest";

    [Setting(Required = true)] public Button buttonTemplate = null!;

    private CAsset? storeTemplate;

    protected override void SetUp()
    {
        const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;
        buttonTemplate.SceneObject.ActiveSelf = false;
        // GetMethods promises no order, so sorting by metadata token keeps the buttons in a steady
        // sequence.
        foreach (var operation in typeof(UITest).GetMethods(Own).OrderBy(method => method.MetadataToken))
        {
            if (operation.GetCustomAttribute<TestAttribute>() is not { } marker)
                continue;

            var button = DuplicateGO(buttonTemplate.SceneObject);
            // The template was switched off above, so its copy has to be switched on to be seen.
            button.ActiveSelf = true;
            button.GetBelow<Label>()!.Text = marker.name;
            // A static method is bound without a target and an instance method to this panel; a
            // marked method of another signature makes CreateDelegate throw.
            button.Get<Button>()!.Clicked.Add(operation.CreateDelegate<Action>(operation.IsStatic ? null : this));
        }
    }

    protected override void OnDestroy()
    {
        storeTemplate?.Release(this, true);
        base.OnDestroy();
    }

    private static void Open(string path) => CUIManager.Instance.OpenForm(path, useFormPool: false, useCameraRenderMode: true, bReopen: true);

    [Test("显示日志控制台")]
    private static void ShowWindowConsole() => LogConsole.Current?.ShowWindow();

    [Test("资源检测")]
    private static void AbResCheck() => Open(CUIID.Canvas_Dump_Res);

    [Test("Google SDK")]
    private void GoogleSDK() => ABSystem.Instance.LoadAsync(AssetTag, enResType.eTemplate, CUIID.Canvas_GoogleSDK, asset =>
    {
        // The load may end after the panel is gone; retaining the asset then would leave a hold
        // that OnDestroy no longer releases.
        if (asset?.IsLoaded() != true || !this.Exists())
            return;

        (storeTemplate = asset).Retain(this);
        Open(CUIID.Canvas_GoogleSDK);
    });

    [Test("Lua面板")]
    private static void RunLua() => Open(CUIID.Canvas_Lua);

    [Test("支付验证开关")]
    private static void PayFailure()
    {
        var sdk = SdkMgr.Instance;
        // The caption offers the opposite of the present state. The XOR flips the switch on true
        // and leaves it on false, so cancelling changes nothing.
        UIAlertMgr.Instance.Show(
            "支付验证开关", sdk._Test_PayOn ? "关闭" : "开启", AlertType.SureOrCancel, isConfirmed => sdk._Test_PayOn ^= isConfirmed, "OK", "OK", "CANCEL");
    }

    [Test("Keyboard")]
    private static void Keyboard()
    {
        const string Chunk = "return function() logic.UIMgr:Open(logic.uiid.Story_Keyboard) end";
        // The chunk only returns a function, so running it opens nothing yet. The pattern wants
        // exactly one result, a function, and also fails on null.
        if (LuaManager.Instance?.GetLuaEnv()?.DoString(Chunk, "chunk") is not [IScriptFunction open])
            return;

        try
        {
            open.Call();
        }
        finally
        {
            open.Release();
        }
    }

    [Test("SafeArea")]
    private static void QuerySkuDetails() { }

    // Shows nothing: it is a place for a breakpoint.
    [Test("HideEngineSoftKeyboard")]
    private static void HideEngineSoftKeyboard()
    {
        var systems = new List<ParticleSystem>();
        SceneObject.Find("Canvas_BookReading(Clone)")?.GetAllBelow(systems);
        foreach (var system in systems)
            _ = system.Material?.Shader;
    }

    [Test("测试奖励广告")]
    private static void gplogin() { }
}
