/*
 * Plays the signals to the scene: pointer signals go to one PointerTracker per pointer id, text
 * and keys to the selected object. Run leaves out the moves that IsOnlyPassing finds, then calls
 * Note before Play, so Play finds Position, Keys and isComposing up to date. After the frame's
 * last signal, LookAgain checks what lies under a resting mouse. Trackers are made on first use
 * and stay until Clear.
 */
namespace Hushery.Engine;

// What the signals do to the scene.
public static partial class PointerInput
{
    private static readonly PointerEvent keyEvent = new();
    private static readonly List<PointerTracker> trackers = [];
    private static uint seenChanges;
    private static bool mouseMoved, isComposing;

    /// <summary>Ends every press and drag without a click.</summary>
    internal static void CancelAll()
    {
        for (var i = 0; i < trackers.Count; i++)
            trackers[i].Cancel();
    }

    private static void Play(in Signal signal, EventSystem system)
    {
        // KeyUp and LetGo have no case, as Note has dealt with them. The order of the KeyDown
        // cases counts: composing goes before a modal.
        switch (signal.Kind)
        {
            case Kind.Move:
                Tracker(signal.Pointer).Move(signal.Value);
                if (signal.Pointer == Mouse)
                    MoveOtherButtons();
                break;
            case Kind.Press:
                if (signal.Pointer >= Mouse && system is not ModalInput)
                    EventSystem.RaiseTouchBegan(signal.Value);
                Tracker(signal.Pointer).Press(signal.Value);
                break;
            case Kind.Release:
                Tracker(signal.Pointer).Release(signal.Value);
                // A lifted finger hovers over nothing, while the mouse stays. Release comes first,
                // since click and drop need the hit that Leave wipes.
                if (signal.Pointer > Mouse)
                    Tracker(signal.Pointer).Leave();
                break;
            case Kind.Wheel:
                Tracker(Mouse).Scroll(Position, signal.Value);
                break;
            case Kind.Text or Kind.Unfinished:
                Typed(system.Selected, signal);
                break;
            case Kind.KeyDown when isComposing:
                // The input method's own, which some systems tell all the same.
                Keys.UseUp(signal.Key);
                break;
            case Kind.KeyDown when system is ModalInput modal:
                if (!modal.Offer(signal.Key))
                    PlayKey(signal, system);
                Keys.UseUp(signal.Key);
                break;
            case Kind.KeyDown:
                PlayKey(signal, system);
                break;
        }
    }

    private static void PlayKey(in Signal signal, EventSystem system)
    {
        Typed(system.Selected, signal);
        // Repeats are for typing alone.
        if (!Keys.WentDown(signal.Key))
            return;
        // Selected is read again, so if OnKey moves the selection, Enter goes to the new object.
        if (signal.Key == Key.Enter)
            PointerDispatch.Send<ISubmit>(system.Selected, keyEvent);
        if (signal.Key == Key.Escape)
            PointerDispatch.Send<ICancel>(system.Selected, keyEvent);
    }

    private static void Typed(SceneObject? target, in Signal signal)
    {
        if (target?.Get<ITyping>() is not { } typing)
            return;
        // An exception that got out would end Run before it clears its list: the remaining signals
        // would be skipped, and the whole list played again two runs later.
        try
        {
            if (signal.Kind == Kind.Text)
                typing.OnText(signal.Text);
            else if (signal.Kind == Kind.Unfinished)
                typing.OnUnfinished(signal.Text);
            else
                typing.OnKey(signal.Key);
        }
        catch (Exception e)
        {
            ((Component)typing).LogFailure(e, "typing");
        }
    }

    // Something else may have come to lie under a resting mouse.
    private static void LookAgain()
    {
        if (mouseMoved || seenChanges == Transform.Changes)
            return;
        // Stored before the move, so that what enter and exit handlers change is noticed in the
        // next frame.
        seenChanges = Transform.Changes;
        if (hasMouse && EventSystem.Current != null)
            Tracker(Mouse).Move(Position);
    }

    // Each step costs a look for what lies below. So those within a frame are one, unless one of them starts a drag.
    private static bool IsOnlyPassing(int index)
    {
        var signal = running[index];
        if (signal.Kind != Kind.Move || index + 1 == running.Count || running[index + 1].Kind != Kind.Move || running[index + 1].Pointer != signal.Pointer)
            return false;
        // After a press at (0, 0), moves to (12, 0) and (2, 0) are both played: the first is past
        // the threshold of 10, and without it the pull could end as a click.
        for (var i = 0; i < trackers.Count; i++)
            if ((trackers[i].Id == signal.Pointer || signal.Pointer == Mouse && trackers[i].Id < 0) && trackers[i].IsPulledTo(signal.Value))
                return false;
        return true;
    }

    private static void MoveOtherButtons()
    {
        // MoveTo reports under id 0 alone, so trackers with ids below 0 learn of it here. They
        // ignore it while their button is up.
        for (var i = 0; i < trackers.Count; i++)
            if (trackers[i].Id < 0)
                trackers[i].Move(Position);
    }

    private static PointerTracker Tracker(int id)
    {
        for (var i = 0; i < trackers.Count; i++)
            if (trackers[i].Id == id)
                return trackers[i];
        var tracker = new PointerTracker(id, ButtonOf(id));
        trackers.Add(tracker);
        return tracker;
    }
}
