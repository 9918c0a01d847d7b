using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

/// <summary>Covers the screen while a request runs. Registers itself when it starts, then hides.</summary>
public sealed class TrelvanCommonLoadingDialog : Component
{
    private static readonly ProcessWide<TrelvanCommonLoadingDialog?> instance = new(() => null);

    public static void ShowDialog() => Current?.Show();

    public static void HideDialog() => Current?.Hide();

    private static TrelvanCommonLoadingDialog? Current => instance.Value.Exists() ? instance.Value : null;

    public void Show() => SceneObject.ActiveSelf = true;

    public void Hide() => SceneObject.ActiveSelf = false;

    protected override void OnStart()
    {
        instance.Value = this;
        Hide();
    }
}
