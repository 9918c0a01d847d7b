using System.Numerics;
using Hushery.Engine;

/// <summary>Keeps a rectangle on top of the soft keyboard while that is open.</summary>
[ScriptVisible]
public class InputFieldLayout : Component
{
    [Setting] public InputField? mainInputField;
    [Setting(Required = true)] public RectTransform mainInputTrans = null!;

    private float height;
    private float PosY;

    public static float GetKeyboardHeight() => Device.Facts.KeyboardHeight;

    public void UpdateTransHeight()
    {
        var keyboardHeight = GetKeyboardHeight();
        if (keyboardHeight == height)
            return;

        height = keyboardHeight;
        if (Math.Abs(height) < 0.01f)
            mainInputTrans.LocalPosition = new Vector3(mainInputTrans.LocalPosition.X, PosY, 0);
        else
            mainInputTrans.AnchoredPosition = new Vector2(0, height * UnitsPerPixel(this));
    }

    /// <summary>Units of the canvas that a pixel of the screen's height takes.</summary>
    internal static float UnitsPerPixel(Component on) =>
        on.SceneObject.GetInAncestors<CanvasScaler>()?.Transform is RectTransform canvas ? canvas.Rect.Height / Screen.Height : 1;

    protected override void OnStart() => PosY = mainInputTrans.LocalPosition.Y;

    protected override void OnUpdate() => UpdateTransHeight();
}
