using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

/// <summary>A panel that plays a state as it enters, and closes at the end of its exit clip.</summary>
public abstract class SdkAnimatedPanel(string tag, PanelAnimation animation) : SdkTemplatePanel(tag)
{
    public abstract void Dismiss();

    public void ExitAnimatorStartEvent() => Trace(nameof(ExitAnimatorStartEvent));

    public void ExitAnimatorRunningEvent() => Trace(nameof(ExitAnimatorRunningEvent));

    public virtual void ExitAnimatorEndEvent()
    {
        Trace(nameof(ExitAnimatorEndEvent));
        Dismiss();
        TellDismissed();
    }

    protected void PlayEnter()
    {
        IsLeaving = false;
        AddEvents(animation.ExitClip, nameof(ExitAnimatorStartEvent), nameof(ExitAnimatorRunningEvent), nameof(ExitAnimatorEndEvent));
        Animator?.Play(animation.EnterState);
    }

    protected void PlayExit()
    {
        if (IsLeaving || !SceneObject.ActiveInTree) return;
        IsLeaving = true;
        if (Animator is { Controller: not null } animator) animator.Play(animation.ExitState);
        else ExitAnimatorEndEvent();
    }

    /// <summary>Names the operations for a clip's start, middle and end. A clip that has events keeps them and gets no more.</summary>
    protected void AddEvents(string clipName, string start, string running, string end)
    {
        if (Animator is not { Controller: { } controller } animator)
        {
            Trace("animator == null");
            return;
        }
        foreach (var clip in controller.Clips)
            if (clip.Name == clipName && clip.Events.Count == 0)
                clip.Events.AddRange([new AnimationEvent(0, start), new(clip.Length / 2, running), new(clip.Length, end)]);
        animator.Rebind();
    }
}
