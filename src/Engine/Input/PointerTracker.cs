using System.Numerics;

namespace Hushery.Engine;

/// <summary>Follows one pointer and turns its movements into events.</summary>
internal sealed class PointerTracker(int id, PointerButton button)
{
    private const float DragThreshold = 10;
    private const float DoubleClickSeconds = 0.3f;

    private readonly PointerEvent e = new() { PointerId = id, Button = button };

    // The objects under the pointer, from the root to the topmost hit.
    private readonly List<SceneObject> chain = [];
    private readonly List<SceneObject> nextChain = [];
    private Vector2 lastPress = new(float.MinValue);
    private bool isDown;

    public int Id => e.PointerId;

    public void Move(Vector2 position)
    {
        if (Id < 0 && !isDown)
            return;
        PointAt(position);
        if (!isDown || !e.Dragged.Exists())
            return;
        if (!e.IsDragging)
        {
            if (!IsPulledTo(position))
                return;
            e.IsDragging = true;
            // From where it was pulled off, or a slow frame would swallow the way since then.
            e.Position = e.PressPosition + Vector2.Normalize(position - e.PressPosition) * DragThreshold;
            PointerDispatch.Send<IBeginDrag>(e.Dragged, e);
            if (e.Pressed != e.Dragged)
                TakePress();
            (e.Delta, e.Position) = (position - e.Position, position);
        }
        if (e.IsDragging && e.Delta != Vector2.Zero)
            PointerDispatch.Send<IDrag>(e.Dragged, e);
    }

    /// <summary>Whether a move to there turns the press into a drag.</summary>
    public bool IsPulledTo(Vector2 position) =>
        isDown && !e.IsDragging && Vector2.DistanceSquared(position, e.PressPosition) >= DragThreshold * DragThreshold;

    public void Press(Vector2 position)
    {
        if (isDown)
            Cancel();
        PointAt(position);
        isDown = true;
        e.Taken = false;
        (e.PressPosition, e.PressHit) = (position, e.Hit);
        var isRepeated = Vector2.Distance(position, lastPress) < PointerInput.Fingertip;
        lastPress = position;

        var target = e.Hit.Object;
        if (e.Button == PointerButton.Left)
            EventSystem.Current?.SelectUnder(target);
        // Who lost the selection may have switched the input off.
        if (!isDown)
            return;
        e.ClickTarget = PointerDispatch.FindHandler<IPointerClick>(target);
        e.Dragged = PointerDispatch.FindHandler<IDrag>(target);
        e.Pressed = PointerDispatch.FindHandler<IPointerDown>(target) ?? e.ClickTarget;
        // Drags go on: who pulls at a new list means it.
        if (Arrivals.Refuse(e.ClickTarget ?? e.Pressed, position, isRepeated))
            (e.ClickTarget, e.Pressed) = (null, e.Pressed == e.Dragged ? e.Pressed : null);

        PointerDispatch.Send<IDragPress>(e.Dragged, e);
        PointerDispatch.Send<IPointerDown>(e.Pressed, e);
    }

    public void Release(Vector2 position)
    {
        if (!isDown)
            return;
        Move(position);
        if (!isDown)
            return;
        isDown = false;

        EndPress();
        if (!e.Taken && e.ClickTarget.Exists() && e.ClickTarget == PointerDispatch.FindHandler<IPointerClick>(e.Hit.Object))
        {
            e.ClickCount = Time.RealTime - e.ClickTime < DoubleClickSeconds ? e.ClickCount + 1 : 1;
            e.ClickTime = Time.RealTime;
            HitTest.RenewBelow(e.ClickTarget);
            PointerDispatch.Send<IPointerClick>(e.ClickTarget, e);
        }
        if (e.IsDragging)
            PointerDispatch.SendUp<IDrop>(e.Hit.Object, e);
        EndDrag();
        Forget();
    }

    public void Scroll(Vector2 position, Vector2 amount)
    {
        PointAt(position);
        e.Scroll = amount;
        PointerDispatch.SendUp<IScroll>(e.Hit.Object, e);
        e.Scroll = Vector2.Zero;
    }

    /// <summary>The pointer is gone: nothing lies under it any more.</summary>
    public void Leave()
    {
        e.Hit = default;
        Enter(null);
    }

    /// <summary>Ends whatever goes on without a click, so that no object waits for a release.</summary>
    public void Cancel()
    {
        if (isDown)
        {
            isDown = false;
            if (!e.Taken)
                TakePress();
            EndDrag();
            Forget();
        }
        Leave();
    }

    private void PointAt(Vector2 position)
    {
        (e.Delta, e.Position) = (position - e.Position, position);
        e.Hit = HitTest.First(e);
        if (e.Button == PointerButton.Left)
            Enter(e.Hit.Object);
    }

    private void TakePress()
    {
        e.Taken = true;
        EndPress();
        e.Pressed = null;
    }

    // What is pressed or dragged may have been switched off meanwhile, and must learn of the end all the same.
    private void EndPress() => PointerDispatch.Send<IPointerUp>(e.Pressed, e, resting: true);

    private void EndDrag()
    {
        if (!e.IsDragging)
            return;
        e.IsDragging = false;
        PointerDispatch.Send<IEndDrag>(e.Dragged, e, resting: true);
    }

    private void Forget() => (e.Pressed, e.Dragged, e.ClickTarget) = (null, null, null);

    private void Enter(SceneObject? top)
    {
        if (top == e.Entered)
            return;
        nextChain.Clear();
        for (var t = top?.Transform; t != null; t = t.Parent)
            nextChain.Add(t.SceneObject);
        nextChain.Reverse();

        var shared = 0;
        while (shared < chain.Count && shared < nextChain.Count && chain[shared] == nextChain[shared])
            shared++;

        e.Entered = top;
        while (chain.Count > shared)
        {
            var left = chain[^1];
            chain.RemoveAt(chain.Count - 1);
            PointerDispatch.Send<IPointerExit>(left, e);
        }
        for (var i = shared; i < nextChain.Count; i++)
        {
            chain.Add(nextChain[i]);
            PointerDispatch.Send<IPointerEnter>(nextChain[i], e);
        }
    }
}
