/*
 * Measures a text and sizes the box to fit. The constructor records the template's measures,
 * RefreshUI derives the size from them for each entry, and SetSize in the base applies it.
 */
using System.Numerics;
using Hushery.Engine;

namespace UI;

/// <summary>A box that hugs its text. The label keeps the width that the template gave it.</summary>
[HotPatchable]
public class UIBubbleBox_Text : UIBubbleBox
{
    private const float FallbackWidth = 100;

    public LinkLabel hypertext;

    private readonly Vector2 labelSize, extents;
    private readonly float lableWidth;
    private Vector2 _size;

    public UIBubbleBox_Text(UIBubbleItem item, SceneObject root) : base(item, root)
    {
        hypertext = Part<LinkLabel>("hypertext");
        var label = hypertext.RectTransform;
        labelSize = label.Size;
        lableWidth = labelSize.X;
        // The margin around the label, taken once, before SetSize changes the box.
        extents = transform.Size - labelSize;
        if (lableWidth >= 0)
            return;

        Log.Error($"{label.SceneObject.Path} is narrower than nothing: {label.Rect}");
        Log.Error($"Its offsets: {label.OffsetMin} {label.OffsetMax}");
        Log.Error($"Its anchors: {label.AnchorMin} {label.AnchorMax}");
        lableWidth = FallbackWidth;
    }

    public override Vector2 size => _size;

    public override void RefreshUI()
    {
        if (item.data?.bookCfg is { } record)
            hypertext.Text = StringUtils.ReplaceChar(record.dialog);
        // With a 360 wide label and margins of 40 and 20, a text 120 wide and 40 high gives 160 by
        // 60. One that would run 500 wide is capped at 360 and wraps.
        _size = new Vector2(Math.Min(hypertext.PreferredWidth, lableWidth), hypertext.HeightAt(labelSize.X)) + extents;
    }

    public override string ToString() => hypertext.Exists() ? hypertext.Text : GetType().Name;
}
