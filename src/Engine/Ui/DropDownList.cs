/*
 * Builds the object tree of an open list from the control's entries, size and look. Open lays a
 * ground over the whole root canvas, AddPanel puts a scrolling panel on it beside the control, and
 * AddRow adds a button for each entry. Nothing is kept here: the ground is returned to the
 * DropDown, and destroying it removes the whole list. Entries changed while it is open don't show
 * in it.
 */
using System.Numerics;

namespace Hushery.Engine;

/// <summary>Builds the open list of a drop-down: over everything else on its canvas, below or above the control.</summary>
internal static class DropDownList
{
    private const int SortingOrder = 30000;

    // How far the selected row's colour goes towards that of its text.
    private const float SelectedShade = 0.12f;

    public static SceneObject Open(DropDown control)
    {
        var root = control.SceneObject.GetInAncestors<Canvas>()?.RootCanvas
            ?? throw new InvalidOperationException($"{control.SceneObject.Path} stands on no canvas.");
        var ground = Fill("DropDownList", root.Transform);
        // Must come before the children are made, since Child copies the layer of its parent.
        ground.SceneObject.Layer = control.SceneObject.Layer;
        var canvas = ground.SceneObject.AddComponent<Canvas>();
        (canvas.OverrideSorting, canvas.SortingLayer, canvas.SortingOrder) = (true, root.SortingLayer, SortingOrder);

        // A click beside the list closes it and does nothing else.
        ground.SceneObject.AddComponent<HitArea>();
        ground.SceneObject.AddComponent<Button>().Clicked.Add(control.Close);

        var own = (RectTransform)control.Transform;
        var content = AddPanel(ground, own, control.Entries.Count);
        for (var i = 0; i < control.Entries.Count; i++)
            AddRow(content, control, i, own.Size.Y);
        return ground.SceneObject;
    }

    private static RectTransform AddPanel(RectTransform ground, RectTransform control, int rows)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        control.GetWorldCorners(corners);
        // The left corners of the control, bottom and top, in the ground's own space, where the
        // room below and above is measured.
        var (bottom, top) = (ground.ToLocal(corners[0]), ground.ToLocal(corners[1]));
        var (below, above) = (bottom.Y - ground.Rect.YMin, ground.Rect.YMax - top.Y);
        var height = rows * control.Size.Y;
        // Goes up only if the rows don't fit below and there is more room above. Ten rows of 30
        // need 300: with 100 below and 200 above the panel opens upwards, 200 high, and the rest
        // is scrolled to.
        var opensUp = height > below && above > below;

        var panel = Child("Panel", ground);
        // The pivot is the panel's corner that touches the control: bottom left when it opens up,
        // otherwise top left.
        panel.Pivot = new(0, opensUp ? 0 : 1);
        panel.SizeDelta = new(control.Size.X, Math.Min(height, opensUp ? above : below));
        panel.LocalPosition = opensUp ? top : bottom;
        AddPaper(panel, control);
        panel.SceneObject.AddComponent<RectMask>();

        var content = Child("Content", panel);
        (content.AnchorMin, content.AnchorMax, content.Pivot) = (new(0, 1), new(1, 1), new(0, 1));
        // As wide as the panel through its anchors, but as high as all rows together, which is
        // what leaves something to scroll.
        content.SizeDelta = new(0, height);
        content.AnchoredPosition = Vector2.Zero;
        var view = panel.SceneObject.AddComponent<ScrollView>();
        (view.Content, view.Horizontal) = (content, false);
        return content;
    }

    private static void AddRow(RectTransform content, DropDown control, int index, float height)
    {
        var row = Child(control.Entries[index], content);
        (row.AnchorMin, row.AnchorMax, row.Pivot) = (new(0, 1), new(1, 1), new(0, 1));
        row.SizeDelta = new(0, height);
        // Rows hang from the top, so they go down in negative steps: at a height of 30, index 2
        // stands at -60.
        row.AnchoredPosition = new(0, -index * height);
        var (paper, ink) = (AddPaper(row, (RectTransform)control.Transform), control.Caption?.Color ?? Color.Black);
        if (index == control.Index)
            paper.Color = Color.Lerp(paper.Color, ink, SelectedShade);
        // The index is a parameter, so each row's listener keeps its own. Closing comes first, so
        // listeners of Changed find the list closed and may open it again.
        row.SceneObject.AddComponent<Button>().Clicked.Add(() =>
        {
            control.Close();
            control.Index = index;
        });

        var label = Fill("Label", row).SceneObject.AddComponent<Label>();
        // Indents the text by a quarter of the row's height: 10 in a row of 40.
        label.RectTransform.OffsetMin = new(height / 4, 0);
        (label.Text, label.Alignment, label.Color, label.RaycastTarget) = (control.Entries[index], TextAlignment.MiddleLeft, ink, false);
        if (control.Caption.Exists())
            (label.Font, label.Size) = (control.Caption.Font, control.Caption.Size);
    }

    /// <summary>An image that looks like the control's own; white where that has none.</summary>
    private static Image AddPaper(RectTransform rect, RectTransform control)
    {
        var paper = rect.SceneObject.AddComponent<Image>();
        if (control.SceneObject.Get<Image>() is { } own)
            (paper.Sprite, paper.Kind, paper.Color) = (own.Sprite, own.Kind, own.Color);
        return paper;
    }

    private static RectTransform Fill(string name, Transform parent)
    {
        // Anchors at the parent's corners with no extra size make the rectangle follow the
        // parent's size.
        var rect = Child(name, parent);
        (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta) = (Vector2.Zero, Vector2.One, Vector2.Zero);
        return rect;
    }

    private static RectTransform Child(string name, Transform parent)
    {
        var rect = (RectTransform)SceneObject.WithRect(name, parent).Transform;
        rect.SceneObject.Layer = parent.SceneObject.Layer;
        return rect;
    }
}
