/*
 * Stretches its rectangle over the parent on waking and pulls in the edges that State selects, by
 * a fixed inset or by the safe area's position. The amounts add to the present offsets, so each
 * further call moves the edges again.
 */
using System.Numerics;
using Hushery.Engine;
using UGUI;

namespace SafeAreaHelper;

public enum EnumAdaptation
{
    TopAndBottom,
    Top,
    Bottom,
}

/// <summary>Keeps its rectangle out of the screen's notch.</summary>
[RequiresRect]
[ScriptVisible]
public class SafeAreaCanvasFitter : Component
{
    private static readonly Vector2 FixedInset = new(0, 60);

    [Setting] public EnumAdaptation State;

    public RectTransform RectT => (RectTransform)Transform;

    public void AdjustCanvasToArea(Rect safeArea)
    {
        var offset = ResolutionAdapter.androidisSafeArea ? FixedInset
            : SceneObject.GetInAncestors<CUIForm>()?.Pixel2View(safeArea.Position) ?? safeArea.Position;
        // With nothing to keep clear of, the rectangle keeps its own anchors too.
        if (offset == Vector2.Zero)
            return;

        var rect = RectT;
        rect.AnchorMin = Vector2.Zero;
        rect.AnchorMax = Vector2.One;
        if (State != EnumAdaptation.Top)
            rect.OffsetMin += offset;
        if (State != EnumAdaptation.Bottom)
            rect.OffsetMax -= offset;
    }

    protected override void OnWake() => AdjustCanvasToArea(ResolutionAdapter.GetSafeArea());
}
