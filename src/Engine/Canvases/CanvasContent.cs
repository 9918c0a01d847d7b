/*
 * Turns the tree below a root canvas into a flat list of nodes and from it fills one draw list for
 * each section. Refresh walks the tree and keeps nodes that still stand for the same thing, with
 * their last drawn values. Update then compares each node with those values, marks the sections
 * that differ as stale and has Fill rebuild only these. Parents precede their children in the
 * list, and both the comparing and the drawing order rest on that.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Hushery.Engine;

/// <summary>
/// Everything below a root canvas, in drawing order. The tree is walked when it changed; otherwise one pass over the list
/// finds out what moved, and only sections with a change write their vertices again.
/// </summary>
internal sealed class CanvasContent(Canvas root)
{
    // One for all: it holds nothing between two fillings.
    private static readonly Batcher Batcher = new();

    /// <summary>
    /// The two lists swap roles at each walk: the last result becomes the one to compare with, and
    /// its storage is used again.
    /// </summary>
    private List<CanvasNode> nodes = [], before = [];
    private uint collectedAt, movedAt, changedAt, pass;
    private Rect? view;

    /// <summary>The active graphics, parents first.</summary>
    public List<Graphic> Graphics { get; } = [];

    /// <summary>The root canvas and those below it that sort on their own.</summary>
    public List<CanvasSection> Sections { get; } = [];

    /// <summary>Brings the graphics and their depths up to date.</summary>
    public CanvasContent Refresh()
    {
        if (collectedAt == Transform.TreeChanges)
            return this;
        collectedAt = Transform.TreeChanges;
        // Marks each section as not reached. SectionOf sets the count back to 0, and what is still
        // negative after the walk is removed.
        foreach (var section in Sections)
            section.GraphicCount = -1;
        Graphics.Clear();
        (before, nodes) = (nodes, before);
        nodes.Clear();

        if (root.IsActive)
            Collect(root.Transform, -1, SectionOf(root));

        // A shorter list has lost its tail, and the sections that drew those nodes must drop them.
        for (var i = nodes.Count; i < before.Count; i++)
            before[i].Section.IsStale = true;
        before.Clear();
        Sections.RemoveAll(static s => s.GraphicCount < 0);
        // Forgets the last comparison, so that Update looks at the new list even if no transform
        // moved.
        changedAt = 0;
        return this;
    }

    /// <summary>Brings the draw lists of all sections up to date.</summary>
    public void Update()
    {
        Refresh();
        if (movedAt == Transform.Changes && changedAt == Drawing.Changes)
            return;
        // Noted before the pass, so a change counted while it runs leads to another pass next
        // time.
        movedAt = Transform.Changes;
        changedAt = Drawing.Changes;
        pass++;
        // Only what fills the screen is known to show nothing beyond its own rectangle.
        Rect? newView = root.Mode == CanvasMode.World ? null : root.RectTransform.Rect;
        if (newView != view)
        {
            // Another view changes which graphics are left out, though no node differs.
            view = newView;
            foreach (var section in Sections)
                section.IsStale = true;
        }
        // Gives the structs in place, so Compare's writes stay in the list. The list must not grow
        // while the span is in use.
        var all = CollectionsMarshal.AsSpan(nodes);
        for (var i = 0; i < all.Length; i++)
            Compare(ref all[i], all);
        foreach (var section in Sections)
            if (section.IsStale)
                Fill(section, all);
    }

    private void Collect(Transform transform, int parent, CanvasSection section)
    {
        var node = new CanvasNode { Transform = transform, Parent = parent, Section = section };
        // Of several graphics on an object the first counts; of several groups or masks, the last.
        foreach (var component in transform.SceneObject.ComponentSpan)
        {
            if (!component.Enabled || component.IsDestroyed)
                continue;
            if (component is Graphic graphic)
                node.Graphic ??= graphic;
            if (component is Group group)
                node.Group = group;
            if (component is IClip mask)
                node.Mask = mask;
        }
        if (node.Graphic != null)
        {
            // Depths count from 0 in each section. A section goes on with its own count after a
            // nested one has interrupted it.
            node.Graphic.SetDepth(section.GraphicCount++);
            Graphics.Add(node.Graphic);
        }
        var index = nodes.Count;
        // Nodes are matched by position, so an object inserted early shifts those behind it, and
        // their sections are filled again.
        if (index < before.Count && before[index].StandsFor(node))
            node = before[index];
        else
            Replace(index, section);
        nodes.Add(node);

        for (var i = 0; i < transform.ChildCount; i++)
        {
            var child = transform.GetChild(i);
            if (!child.SceneObject.ActiveInTree)
                continue;
            // A nested canvas that is not active hides everything below it, even if its object is
            // active.
            var nested = child.SceneObject.Get<Canvas>();
            if (nested == null)
                Collect(child, index, section);
            else if (nested.IsActive)
                Collect(child, index, nested.OverrideSorting ? SectionOf(nested) : section);
        }
    }

    /// <summary>
    /// Marks both the section that gains a node here and the one that had the old node at this
    /// index.
    /// </summary>
    private void Replace(int index, CanvasSection section)
    {
        section.IsStale = true;
        if (index < before.Count)
            before[index].Section.IsStale = true;
    }

    /// <summary>
    /// Call it once per canvas in a walk: the count starts again at 0, and with it the depths.
    /// </summary>
    private CanvasSection SectionOf(Canvas canvas)
    {
        foreach (var known in Sections)
            if (known.Canvas == canvas)
            {
                known.GraphicCount = 0;
                return known;
            }
        var section = new CanvasSection(canvas);
        Sections.Add(section);
        return section;
    }

    private void Compare(ref CanvasNode node, Span<CanvasNode> all)
    {
        // The root starts from identity, so each way ends in the root canvas's units, without the
        // root's own scale or place.
        var way = Matrix4x4.Identity;
        float alpha = 1;
        Clip? clip = null;
        if (node.Parent >= 0)
        {
            ref readonly var parent = ref all[node.Parent];
            way = node.Transform.LocalMatrix * parent.Way;
            alpha = parent.Alpha;
            clip = parent.ClipBelow;
        }
        // An alpha of 0.5 below a parent's 0.5 gives 0.25, or 0.5 if the group ignores its
        // parents.
        if (node.Group is { } group)
            alpha = group.IgnoreParents ? group.Alpha : alpha * group.Alpha;

        // Cut refills the same Clip object, so comparing references would miss new content;
        // ChangedAt shows it.
        var changed = way != node.Way || alpha != node.Alpha || clip != node.Clip || clip?.ChangedAt == pass;
        node.Way = way;
        node.Alpha = alpha;
        node.Clip = clip;
        // A mask cuts only what is below it; its own graphic keeps the clip from above.
        node.ClipBelow = node.Mask is { } mask ? Cut(node.ClipBelow, mask, clip, way) : clip;

        if (node.Graphic is not { } graphic)
            return;
        // Another material version can mean another texture, so that is looked up before
        // DrawnTexture is read.
        var materialVersion = graphic.DrawnMaterial.Version;
        if (materialVersion != node.MaterialVersion)
            graphic.FindTexture();
        var texture = graphic.DrawnTexture.Exists() ? graphic.DrawnTexture : Texture.White;
        var isHidden = node.Mask is { ShowsGraphic: false };
        changed |= graphic.Version != node.Version || texture != node.Texture || materialVersion != node.MaterialVersion || isHidden != node.IsHidden;
        if (!changed)
            return;
        (node.Version, node.Texture, node.MaterialVersion, node.IsHidden) = (graphic.Version, texture, materialVersion, isHidden);
        node.Section.IsStale = true;
    }

    /// <summary>
    /// Areas intersect down the tree, but only one shape is kept: a mask's own sprite replaces the
    /// shape from above.
    /// </summary>
    private Clip Cut(Clip? own, IClip mask, Clip? outer, in Matrix4x4 way)
    {
        own ??= new Clip();
        var rect = mask.ClipArea;
        var area = rect.Through(way);
        if (outer != null)
            area = Common(area, outer.Area);
        var shape = outer?.Shape;
        if (mask.Shape is { } sprite && sprite.Exists() && sprite.Texture.Exists())
        {
            // Leads from root units to 0 to 1 across the mask: with an identity way and a 100 by
            // 100 area starting at (-50, -50), the point (0, 0) becomes (0.5, 0.5). A way that
            // cannot be inverted gives a zero matrix.
            var toShape = Matrix4x4.Invert(way, out var back)
                ? back * Matrix4x4.CreateTranslation(-rect.X, -rect.Y, 0) * Matrix4x4.CreateScale(1 / rect.Width, 1 / rect.Height, 1)
                : default;
            shape = new ShapeClip(sprite.Texture, sprite.OuterUv, toShape);
        }
        own.Set(area, shape, pass);
        return own;
    }

    private void Fill(CanvasSection section, Span<CanvasNode> all)
    {
        section.IsStale = false;
        Batcher.Begin(view);
        foreach (ref readonly var node in all)
        {
            if (node.Section != section || node.Graphic is not { } graphic || node.IsHidden)
                continue;
            var clip = graphic.Maskable ? node.Clip : null;
            // What is skipped here returns once it moves into view, as its changed way makes the
            // section stale.
            if (!Batcher.Shows(graphic.Bounds, node.Way, clip))
                continue;
            var item = new DrawItem
            {
                Mesh = graphic.FilledMesh,
                Way = graphic.StandsOnPixels ? OnPixels(node.Way) : node.Way,
                Tint = graphic.Tint with { A = graphic.Tint.A * node.Alpha },
                Material = graphic.DrawnMaterial,
                Texture = node.Texture!,
                Clip = clip,
            };
            Batcher.Add(item, graphic.Bounds);
        }
        Batcher.End(section.List);
    }

    // What was drawn pixel by pixel must begin on a whole real pixel, else its edges blur.
    private Matrix4x4 OnPixels(Matrix4x4 way)
    {
        // Real pixels per canvas unit: real per logical pixel, times logical pixels per unit.
        var scale = Screen.PixelScale * root.ScaleFactor;
        var isMovedOnly = MathF.Abs(way.M11 - 1) < 0.001f && MathF.Abs(way.M22 - 1) < 0.001f && MathF.Abs(way.M12) < 0.001f;
        if (root.Mode == CanvasMode.World || !isMovedOnly || !(scale > 0))
            return way;
        var corner = root.RectTransform.Rect.Min;
        // Rounds the distance from the canvas's corner, where the pixels begin. With a scale of 2
        // and the corner at -375, -364.7 lies 10.3 units in; 20.6 pixels become 21, which gives
        // -364.5.
        way.M41 = MathF.Round((way.M41 - corner.X) * scale) / scale + corner.X;
        way.M42 = MathF.Round((way.M42 - corner.Y) * scale) / scale + corner.Y;
        return way;
    }

    /// <summary>
    /// Areas that do not meet give an empty rectangle, not a negative one: 0 to 10 and 20 to 30
    /// give 20 to 20.
    /// </summary>
    private static Rect Common(Rect a, Rect b)
    {
        var min = Vector2.Max(a.Min, b.Min);
        return Rect.FromMinMax(min, Vector2.Max(min, Vector2.Min(a.Max, b.Max)));
    }
}
