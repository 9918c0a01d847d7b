using Hushery.Engine;

/// <summary>The taps that a widget has attached, to be taken off together.</summary>
internal sealed class Taps
{
    private readonly List<(SceneObject Target, UIVoidPointerEvent Listener)> attached = [];

    public void Add(SceneObject target, Action tapped)
    {
        attached.Add((target, _ => tapped()));
        UIEventListener.AddOnClickListener(target, attached[^1].Listener);
    }

    public void Clear()
    {
        foreach (var (target, listener) in attached)
        {
            if (target.Exists())
                UIEventListener.RemoveOnClickListener(target, listener);
        }
        attached.Clear();
    }
}
