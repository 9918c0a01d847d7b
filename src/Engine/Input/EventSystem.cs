using System.Numerics;

namespace Hushery.Engine;

/// <summary>
/// Lets input reach the scene. Without an active one nothing is pressed, dragged or typed.
/// </summary>
public class EventSystem : Component
{
    private static readonly Event<Vector2> touchBegan = new();

    private SceneObject? selected;

    static EventSystem() => ProcessState.Register(() =>
    {
        InOrder.Clear();
        touchBegan.Clear();
    });

    /// <summary>The modal one that was enabled last; without any, the ordinary one that was enabled first.</summary>
    public static EventSystem? Current => InOrder.Count > 0 ? InOrder[^1] : null;

    internal static ModalInput? Modal => Current as ModalInput;

    /// <summary>The enabled ones, <see cref="Current"/> last.</summary>
    private protected static List<EventSystem> InOrder { get; } = [];

    /// <summary>A finger or the primary button went down at this screen position, whatever lies below it.</summary>
    public static event Action<Vector2> TouchBegan
    {
        add => touchBegan.Add(value);
        remove => touchBegan.Remove(value);
    }

    /// <summary>The object that gets what is typed.</summary>
    public SceneObject? Selected
    {
        get => selected.Exists() ? selected : null;
        set
        {
            if (value == selected)
                return;
            var previous = Selected;
            selected = value;
            if (previous != null)
                Tell(previous, chosen: false);
            if (value != null && value == selected)
                Tell(value, chosen: true);
        }
    }

    protected override void OnEnable() => InOrder.Insert(0, this);

    protected override void OnDisable()
    {
        if (this == Current)
            LetGo();
        InOrder.Remove(this);
    }

    /// <summary>Ends what is pressed, dragged and selected.</summary>
    internal void LetGo()
    {
        PointerInput.CancelAll();
        Selected = null;
    }

    internal static void RaiseTouchBegan(Vector2 position) => touchBegan.Invoke(position);

    internal virtual void SelectUnder(SceneObject? target) => Selected = PointerDispatch.FindHandler<ISelect>(target);

    private static void Tell(SceneObject target, bool chosen)
    {
        var components = target.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not ISelect handler)
                continue;
            try
            {
                if (chosen)
                    handler.OnSelect();
                else
                    handler.OnDeselect();
            }
            catch (Exception e)
            {
                components[i].LogFailure(e, "selection");
            }
        }
    }
}
