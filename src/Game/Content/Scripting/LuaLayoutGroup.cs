/*
 * Forwards the layout passes and the enable, disable and destroy events of a layout group to
 * functions of a script table. Initialize fetches them once; before that, or where the table
 * leaves one out, the event does only what the base class does. The overrides for the passes go
 * through public methods whose names are the keys that scripts use.
 */
using Hushery.Engine;

/// <summary>A layout group whose steps a script supplies. Only the gathering of the children is the toolkit's.</summary>
[HotPatchable]
public class LuaLayoutGroup : LayoutGroup
{
    private const int Vertical = 1;

    private Action? onCalculateLayoutInputVertical, onSetLayoutHorizontal, onSetLayoutVertical;
    private Action? onEnable, onDisable, onDestory;

    public void Initialize(IScriptTable functions)
    {
        onCalculateLayoutInputVertical = functions.Get<Action>(nameof(CalculateLayoutInputVertical));
        onSetLayoutHorizontal = functions.Get<Action>(nameof(SetLayoutHorizontal));
        onSetLayoutVertical = functions.Get<Action>(nameof(SetLayoutVertical));
        // These keys are the field names, letter for letter, so renaming a field would cut off the
        // scripts that supply it.
        onEnable = functions.Get<Action>(nameof(onEnable));
        onDisable = functions.Get<Action>(nameof(onDisable));
        onDestory = functions.Get<Action>(nameof(onDestory));
        SetDirty();
    }

    public void CalculateLayoutInputVertical() => onCalculateLayoutInputVertical?.Invoke();

    public void SetLayoutHorizontal() => onSetLayoutHorizontal?.Invoke();

    public void SetLayoutVertical() => onSetLayoutVertical?.Invoke();

    /// <summary>Makes the element 100 units taller.</summary>
    public void Test() => RectTransform.SetSize(Vertical, RectTransform.Size.Y + 100);

    public override void InputVertical() => CalculateLayoutInputVertical();

    public override void PlaceHorizontal() => SetLayoutHorizontal();

    public override void PlaceVertical() => SetLayoutVertical();

    protected override void OnEnable()
    {
        base.OnEnable();
        // An enabling before Initialize finds no function here, and Initialize does not make up
        // for it.
        onEnable?.Invoke();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        onDisable?.Invoke();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        onDestory?.Invoke();
    }
}
