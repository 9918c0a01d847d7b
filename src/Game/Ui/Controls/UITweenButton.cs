using System.Collections;
using System.Numerics;
using Hushery.Engine;

namespace GameCore.UGUI;

/// <summary>The app's standard button: it shrinks while pressed, makes its sound, then raises its click.</summary>
[ScriptVisible]
public class UITweenButton : Button, ICancel
{
    public sealed class ButtonClickedEvent : Event;

    private static readonly ProcessWide<Action<UITweenButton>> usualSounds = new(static () => static _ => { });

    /// <summary>What shrinks; the button itself when not set.</summary>
    [Setting] public Transform? tweenTransform;
    [Setting] public bool enableTween = true;
    [Setting] public Vector2 tweenScale = new(0.9f);
    [Setting] public float _tweenDuration = 0.25f;

    public Action<UITweenButton>? buttonSounds;

    /// <summary>What a press returns to.</summary>
    public Vector2 originScale = Vector2.One;

    /// <summary>Of the tween that scales the button.</summary>
    public string tweenId = "";

    public UITweenButton() => Clicked = new ButtonClickedEvent();

    /// <summary>The sound of buttons that have none of their own.</summary>
    public static Action<UITweenButton> defaultSounds { get => usualSounds.Value; set => usualSounds.Value = value; }

    public ButtonClickedEvent onClick => (ButtonClickedEvent)Clicked;

    public Transform TweenTransform
    {
        get => tweenTransform.Exists() ? tweenTransform : Transform;
        set => tweenTransform = value;
    }

    /// <summary>Takes over a new scale of the button, to return to after a press.</summary>
    public void UpdateTweenScale() => originScale = new(Transform.LocalScale.X, Transform.LocalScale.Y);

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        ScaleTo(originScale * tweenScale);
    }

    public override void OnPointerUp(PointerEvent e)
    {
        base.OnPointerUp(e);
        CancelTween();
    }

    public override void OnPointerExit(PointerEvent e)
    {
        base.OnPointerExit(e);
        CancelTween();
    }

    public void OnCancel(PointerEvent e) => CancelTween();

    public override void OnSubmit(PointerEvent e)
    {
        base.OnSubmit(e);
        if (!CanAct)
            return;

        ShowState(SelectableState.Pressed, false);
        StartRoutine(ShowReleased());
    }

    protected override void OnWake()
    {
        base.OnWake();
        tweenId = "Tween_" + Id;
        UpdateTweenScale();
    }

    protected override void Press()
    {
        if (CanAct)
            (buttonSounds ?? defaultSounds)(this);
        base.Press();
    }

    private IEnumerator ShowReleased()
    {
        yield return new WaitUnscaledSeconds(Colors.FadeSeconds);
        ShowState(State, false);
    }

    private void CancelTween() => ScaleTo(originScale);

    private void ScaleTo(Vector2 scale)
    {
        if (!enableTween)
            return;

        Tweens.Kill(tweenId);
        TweenTransform.TweenScale(new(scale, 1), _tweenDuration).SetId(tweenId);
    }
}
