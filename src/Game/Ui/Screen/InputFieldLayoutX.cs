using System.Collections;
using System.Numerics;
using Hushery.Engine;
using UGUI;

/// <summary>Moves a panel up, just as far as it takes for its input field to clear the soft keyboard.</summary>
[ScriptVisible]
public class InputFieldLayoutX : Component
{
    [Setting(Required = true)] public InputField inputField = null!;
    [Setting(Required = true)] public RectTransform inputFieldRect = null!;
    [Setting(Required = true)] public RectTransform moveRect = null!;

    private bool isFocused;
    private Vector2 moveRectOriginPos;
    private int keyboardHeight_last;

    public static int GetKeyboardHeight() => (int)InputFieldLayout.GetKeyboardHeight();

    public void onGetFocused(int id) => StartRoutine(DelayGetKeyboardHeight());

    public void onLostFocused()
    {
        keyboardHeight_last = 0;
        moveRect.AnchoredPosition = moveRectOriginPos;
    }

    public void SetInputUIHeight(int keyboardHeight)
    {
        // Measured where the panel belongs, not where a lower keyboard has left it.
        moveRect.AnchoredPosition = moveRectOriginPos;
        var keyboardTop = keyboardHeight * InputFieldLayout.UnitsPerPixel(this);
        var covered = keyboardTop - LowerEdge();
        if (covered > 0)
            moveRect.AnchoredPosition = moveRectOriginPos + new Vector2(0, covered);
    }

    protected override void OnStart() => moveRectOriginPos = moveRect.AnchoredPosition;

    protected override void OnUpdate()
    {
        if (inputField.IsFocused == isFocused)
            return;

        isFocused = inputField.IsFocused;
        if (isFocused)
            onGetFocused(0);
        else
            onLostFocused();
    }

    // The keyboard takes a while to open, and its height changes meanwhile.
    private IEnumerator DelayGetKeyboardHeight()
    {
        yield return null;
        while (inputField.IsFocused)
        {
            var height = GetKeyboardHeight();
            if (height != 0)
            {
                if (height == keyboardHeight_last)
                    yield break;

                keyboardHeight_last = height;
                SetInputUIHeight(height);
            }

            yield return null;
        }
    }

    // Above the screen's lower edge, in units of the canvas.
    private float LowerEdge()
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        inputFieldRect.GetWorldCorners(corners);
        var camera = CUIUtility.GetFormScript(Transform)?.GetCamera() ?? SceneObject.GetInAncestors<Canvas>()?.Camera;
        return CUIUtility.WorldToScreenPoint(camera, corners[0]).Y * InputFieldLayout.UnitsPerPixel(this);
    }
}
