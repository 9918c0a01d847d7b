using System.Numerics;
using Hushery.Engine;

/// <summary>Shrinks a control, or two, while it is pressed.</summary>
[ScriptVisible]
public class UIButtonTween : Component, IPointerDown, IPointerUp
{
    /// <summary>None stands for this object, here and below.</summary>
    [Setting] public RectTransform? target;
    [Setting] public RectTransform? target2;
    [Setting] public Vector2 tweenScale = new(0.9f, 0.9f);

    private Vector3 _originalScale;
    private bool isPressed;

    public RectTransform tweenTrans => target.Exists() ? target : (RectTransform)Transform;
    public RectTransform tweenTrans2 => target2.Exists() ? target2 : (RectTransform)Transform;

    public void OnPointerDown(PointerEvent e)
    {
        // A second finger finds the control shrunk already.
        if (!isPressed)
            _originalScale = tweenTrans.LocalScale;
        isPressed = true;
        tweenTrans.LocalScale = tweenTrans2.LocalScale = new Vector3(tweenScale, 1);
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (!isPressed)
            return;

        isPressed = false;
        tweenTrans.LocalScale = tweenTrans2.LocalScale = _originalScale;
    }
}
