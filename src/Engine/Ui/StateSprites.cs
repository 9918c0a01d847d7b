namespace Hushery.Engine;

/// <summary>Sprites that replace a control's own one in some states; none keeps it.</summary>
public sealed class StateSprites
{
    [Setting] public Sprite? Highlighted { get; set; }
    [Setting] public Sprite? Pressed { get; set; }
    [Setting] public Sprite? Disabled { get; set; }

    public Sprite? Of(SelectableState state) => state switch
    {
        SelectableState.Highlighted => Highlighted,
        SelectableState.Pressed => Pressed,
        SelectableState.Disabled => Disabled,
        _ => null,
    };
}
