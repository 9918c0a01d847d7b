using Hushery.Engine;

/// <summary>Attaches callbacks for pointer events to any object of the interface.</summary>
[ScriptVisible]
public static class UIEventListener
{
    public static void AddOnClickListener(SceneObject go, UIVoidPointerEvent func) => Relay(go).OnClick += func;
    public static void RemoveOnClickListener(SceneObject go, UIVoidPointerEvent func) => Relay(go).OnClick -= func;

    public static void AddOnPointerEnterListener(SceneObject go, UIVoidPointerEvent func) => Relay(go).OnEnter += func;
    public static void RemoveOnPointerEnterListener(SceneObject go, UIVoidPointerEvent func) => Relay(go).OnEnter -= func;

    public static void AddOnPointerExitListener(SceneObject go, UIVoidPointerEvent func) => Relay(go).OnExit += func;
    public static void RemoveOnPointerExitListener(SceneObject go, UIVoidPointerEvent func) => Relay(go).OnExit -= func;

    public static void AddOnPointerDownListener(SceneObject go, UIVoidPointerEvent func) => Relay(go).OnDown += func;
    public static void RemoveOnPointerDownListener(SceneObject go, UIVoidPointerEvent func) => Relay(go).OnDown -= func;

    public static void AddOnPointerUpListener(SceneObject go, UIVoidPointerEvent func) => Relay(go).OnUp += func;
    public static void RemoveOnPointerUpListener(SceneObject go, UIVoidPointerEvent func) => Relay(go).OnUp -= func;

    /// <summary>For items of scrolled lists: a drag that begins on one doesn't click it.</summary>
    public static void AddOnItemClickListener(SceneObject go, UIVoidPointerEvent func) => Relay(go).OnItemClick += func;
    public static void RemoveOnItemClickListener(SceneObject go, UIVoidPointerEvent func) => Relay(go).OnItemClick -= func;

    public static bool hasGraphic(SceneObject go) => go.Get<Graphic>() != null;

    // The relay for objects without a graphic is one itself: what is there already comes first.
    private static IEventRelay Relay(SceneObject go) =>
        go.Get<IEventRelay>() ?? (hasGraphic(go) ? go.AddComponent<UIEventTrigger>() : go.AddComponent<UIEventTrigger_WithoutGraphic>());
}
