using Hushery.Engine;

/// <summary>The relay of an object that shows nothing: it is the area to hit as well.</summary>
[ScriptVisible]
public class UIEventTrigger_WithoutGraphic : HitArea, IEventRelay
{
    public UIVoidPointerEvent? OnClick { get; set; }
    public UIVoidPointerEvent? OnEnter { get; set; }
    public UIVoidPointerEvent? OnExit { get; set; }
    public UIVoidPointerEvent? OnDown { get; set; }
    public UIVoidPointerEvent? OnUp { get; set; }
    public UIVoidPointerEvent? OnItemClick { get; set; }

    protected override void OnWake() => Color = Color.White.WithAlpha(0);

    protected override void OnDestroy() => ((IEventRelay)this).Clear();
}
