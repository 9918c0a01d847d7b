/*
 * Shows a spot, and on a tap hides it and runs the callback that Show was given. The listener is
 * added once in OnWake and serves each Show until OnDestroy.
 */
using Hushery.Engine;

/// <summary>A spot in the scene that the story waits to have tapped.</summary>
[ScriptVisible]
public class UISceneInteraction : Component
{
    [Setting(Required = true)] public RectTransform ActionTarget = null!;

    private Action? onComplete;

    public void Show(Action? callback)
    {
        onComplete = callback;
        SceneObject.SetActiveEx(true);
    }

    public void SetPos(int posX, int posY) => ActionTarget.AnchoredPosition = new(posX, posY);

    protected override void OnWake() => UIEventListener.AddOnClickListener(ActionTarget.SceneObject, OnTap);

    protected override void OnDestroy()
    {
        if (ActionTarget.Exists())
            UIEventListener.RemoveOnClickListener(ActionTarget.SceneObject, OnTap);
    }

    private void OnTap(PointerEvent e)
    {
        AudioManager.Instance.PlayTones(AudioTones.dialog_choice_click);
        // Hidden before the callback, so that a callback may call Show again.
        SceneObject.SetActiveEx(false);
        onComplete?.Invoke();
    }
}
