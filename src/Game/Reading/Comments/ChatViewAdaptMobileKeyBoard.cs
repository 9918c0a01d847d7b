using System.Numerics;
using Hushery.Engine;
using UGUI;

/// <summary>Lifts a panel above the soft keyboard while its input field has the focus.</summary>
[ScriptVisible]
public class ChatViewAdaptMobileKeyBoard : Component
{
    [Setting(Required = true)] public InputField _inputField = null!;

    /// <summary>The panel. Whoever calls <see cref="Create"/> sets it in the same frame.</summary>
    [Setting(Required = true)] public RectTransform target = null!;

    public CUIForm? uiform;

    private Vector2 _adaptPanelOriginPos;

    public static ChatViewAdaptMobileKeyBoard Create(SceneObject attachRoot, InputField inputField)
    {
        var lift = attachRoot.AddComponent<ChatViewAdaptMobileKeyBoard>();
        lift._inputField = inputField;
        return lift;
    }

    protected override void OnStart()
    {
        _inputField.EndEdit.Add(_ => target.AnchoredPosition = _adaptPanelOriginPos);
        uiform = SceneObject.GetInAncestors<CUIForm>();
        _adaptPanelOriginPos = target.AnchoredPosition;
    }

    protected override void OnUpdate() => target.AnchoredPosition = _inputField.IsFocused && uiform.Exists()
        ? _adaptPanelOriginPos with { Y = Math.Max(_adaptPanelOriginPos.Y, uiform.yPixel2View(ResolutionAdapter.GetKeyboardHeight())) }
        : _adaptPanelOriginPos;
}
