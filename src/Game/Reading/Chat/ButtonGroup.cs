using System.Numerics;
using Hushery.Engine;

/// <summary>The parts of a group of choice buttons that scripts drive themselves.</summary>
[ScriptVisible]
public class ButtonGroup : Component
{
    [Setting] public RectTransform? Rect;
    [Setting] public Group? FaderGroup;
    [Setting] public GridGroup? Grid;
    [Setting] public List<ButtonGroupSelection> UIObjectList = [];
    [Setting] public Vector2 CellSize;
    [Setting] public Vector2 Spacing;
}
