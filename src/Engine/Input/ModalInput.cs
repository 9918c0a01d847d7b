namespace Hushery.Engine;

/// <summary>
/// While it is active, pointer and keys reach its object and what lies below it, and nothing else. That holds also while
/// the scene's own <see cref="EventSystem"/> is switched off.
/// </summary>
public class ModalInput : EventSystem
{
    /// <summary>Gets every key before the selected object does, repeats too. True keeps it from that object.</summary>
    protected virtual bool TakeKey(Key key) => false;

    protected override void OnEnable()
    {
        Current?.LetGo();
        InOrder.Add(this);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Raycaster.Active.ForEach(static raycaster => Arrivals.Add(raycaster.Transform));
    }

    // A tap beside its controls must not take the focus from a field, or what is typed next goes nowhere, or elsewhere.
    internal override void SelectUnder(SceneObject? target)
    {
        if (PointerDispatch.FindHandler<ISelect>(target) is { } found)
            Selected = found;
    }

    internal bool Offer(Key key)
    {
        try
        {
            return TakeKey(key);
        }
        catch (Exception e)
        {
            LogFailure(e, nameof(TakeKey));
            return true;
        }
    }
}
