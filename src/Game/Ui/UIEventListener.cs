using Hushery.Engine;

public delegate void UIVoidPointerEvent(PointerEvent eventData);

/// <summary>Attaches callbacks for pointer events to any object.</summary>
public static class UIEventListener
{
    public static void AddOnClickListener(SceneObject go, UIVoidPointerEvent func) { }

    public static void RemoveOnClickListener(SceneObject go, UIVoidPointerEvent func) { }
}
