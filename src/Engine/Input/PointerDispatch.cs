namespace Hushery.Engine;

/// <summary>Brings pointer events to the components that handle them.</summary>
public static class PointerDispatch
{
    /// <summary>Delivers to every component of the object that handles the kind, in component order.</summary>
    public static bool Send<T>(SceneObject? target, PointerEvent e) where T : class, IPointerHandler<T> =>
        Send<T>(target, e, resting: false);

    /// <summary>Delivers to the nearest of the object and its ancestors that handles the kind, and returns it.</summary>
    public static SceneObject? SendUp<T>(SceneObject? from, PointerEvent e) where T : class, IPointerHandler<T>
    {
        var target = FindHandler<T>(from);
        Send<T>(target, e);
        return target;
    }

    /// <summary>The nearest of the object and its ancestors with an active component that handles the kind.</summary>
    public static SceneObject? FindHandler<T>(SceneObject? from) where T : class
    {
        if (!from.Exists())
            return null;
        for (var t = from.Transform; t != null; t = t.Parent)
        {
            var components = t.SceneObject.Components;
            for (var i = 0; i < components.Count; i++)
                if (components[i] is T && components[i].IsActive)
                    return t.SceneObject;
        }
        return null;
    }

    /// <inheritdoc cref="Send{T}(SceneObject, PointerEvent)"/>
    /// <param name="resting">Also to components that are disabled or on an inactive object.</param>
    public static bool Send<T>(SceneObject? target, PointerEvent e, bool resting) where T : class, IPointerHandler<T>
    {
        if (!target.Exists())
            return false;
        var handled = false;
        var components = target.Components;
        for (var i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if (component is not T handler || !(resting ? component.Exists() : component.IsActive))
                continue;
            handled = true;
            try
            {
                T.Deliver(handler, e);
            }
            catch (Exception failure)
            {
                component.LogFailure(failure, typeof(T).Name[1..]);
            }
        }
        return handled;
    }
}
