/*
 * Holds a tint for each state and the time of a fade. Selectable fades its target to what Of
 * returns, where an unlisted state gets Normal, and Toggle uses the same FadeSeconds for its mark.
 */
namespace Hushery.Engine;

/// <summary>The tint of a control's graphic in each state.</summary>
public sealed class StateColors
{
    [Setting] public Color Normal { get; set; } = Color.White;
    [Setting] public Color Highlighted { get; set; } = new(0.96f, 0.96f, 0.96f, 1);
    [Setting] public Color Pressed { get; set; } = new(0.78f, 0.78f, 0.78f, 1);
    [Setting] public Color Disabled { get; set; } = new(0.78f, 0.78f, 0.78f, 0.5f);
    [Setting] public float FadeSeconds { get; set; } = 0.1f;

    public Color Of(SelectableState state) => state switch
    {
        SelectableState.Highlighted => Highlighted,
        SelectableState.Pressed => Pressed,
        SelectableState.Disabled => Disabled,
        _ => Normal,
    };
}
