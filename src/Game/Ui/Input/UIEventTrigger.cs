/*
 * Stores the callbacks, while the handlers that invoke them are default methods of IEventRelay.
 */
using Hushery.Engine;

/// <summary>The relay of an object that has a graphic.</summary>
[ScriptVisible]
public class UIEventTrigger : Component, IEventRelay
{
    public UIVoidPointerEvent? OnClick { get; set; }
    public UIVoidPointerEvent? OnEnter { get; set; }
    public UIVoidPointerEvent? OnExit { get; set; }
    public UIVoidPointerEvent? OnDown { get; set; }
    public UIVoidPointerEvent? OnUp { get; set; }
    public UIVoidPointerEvent? OnItemClick { get; set; }

    /// <summary>
    /// Clear is a default interface method, so it can be reached only through the cast.
    /// </summary>
    protected override void OnDestroy() => ((IEventRelay)this).Clear();
}
