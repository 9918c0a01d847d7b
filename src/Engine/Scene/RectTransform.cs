using System.Numerics;

namespace Hushery.Engine;

/// <summary>
/// A transform with a rectangle that follows its parent's. Anchors are fractions of the parent's rectangle, the pivot
/// one of the own.
/// </summary>
public sealed class RectTransform : Transform
{
    private static readonly Vector2 Half = new(0.5f);

    private Vector2 anchorMin = Half, anchorMax = Half, pivot = Half, anchoredPosition, sizeDelta = new(100);
    private Vector2 size;
    private float depth;

    /// <summary>Grows with every change that may give some rectangle another size or pivot. Mere movement doesn't.</summary>
    internal static uint ShapeChanges { get; private set; } = 1;

    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Reshape(ref anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Reshape(ref anchorMax, value);
    }

    public Vector2 Pivot
    {
        get => pivot;
        set => Reshape(ref pivot, value);
    }

    /// <summary>From the point between the anchors that the pivot marks to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get => anchoredPosition;
        set
        {
            if (value == anchoredPosition)
                return;
            anchoredPosition = value;
            MarkMoved();
        }
    }

    public Vector3 AnchoredPosition3D
    {
        get => new(anchoredPosition, depth);
        set
        {
            AnchoredPosition = new Vector2(value.X, value.Y);
            Depth = value.Z;
        }
    }

    /// <summary>What the rectangle is larger than the one between the anchors.</summary>
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set => Reshape(ref sizeDelta, value);
    }

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => anchoredPosition - pivot * sizeDelta;
        set
        {
            var d = value - OffsetMin;
            SizeDelta -= d;
            AnchoredPosition += d * (Vector2.One - pivot);
        }
    }

    /// <summary>From the upper right anchor to the upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => anchoredPosition + (Vector2.One - pivot) * sizeDelta;
        set
        {
            var d = value - OffsetMax;
            SizeDelta += d;
            AnchoredPosition += d * pivot;
        }
    }

    public Vector2 Size
    {
        get
        {
            Refresh();
            return size;
        }
    }

    /// <summary>The own rectangle around the pivot.</summary>
    public Rect Rect => new(-pivot * Size, Size);

    /// <summary>Setting it rewrites the anchored position.</summary>
    public override Vector3 LocalPosition
    {
        get => LocalMatrix.Translation;
        set
        {
            var now = LocalPosition;
            AnchoredPosition += new Vector2(value.X - now.X, value.Y - now.Y);
            Depth = value.Z;
        }
    }

    private float Depth
    {
        set
        {
            if (value == depth)
                return;
            depth = value;
            MarkMoved();
        }
    }

    private Vector2 ParentSize => Parent is RectTransform parent ? parent.Size : Vector2.Zero;

    /// <summary>Sets the size along an axis (0 or 1) and keeps the anchors.</summary>
    public void SetSize(int axis, float length)
    {
        var delta = length - (anchorMax[axis] - anchorMin[axis]) * ParentSize[axis];
        SizeDelta = With(sizeDelta, axis, delta);
    }

    /// <summary>Hangs the rectangle up at an edge of the parent, with a distance and a size.</summary>
    public void SetInset(Edge edge, float inset, float length)
    {
        var axis = edge is Edge.Left or Edge.Right ? 0 : 1;
        var atEnd = edge is Edge.Right or Edge.Top;
        AnchorMin = With(anchorMin, axis, atEnd ? 1 : 0);
        AnchorMax = With(anchorMax, axis, atEnd ? 1 : 0);
        SizeDelta = With(sizeDelta, axis, length);
        AnchoredPosition = With(anchoredPosition, axis, atEnd ? -inset - length * (1 - pivot[axis]) : inset + length * pivot[axis]);
    }

    /// <summary>Bottom left, top left, top right, bottom right.</summary>
    public void GetLocalCorners(Span<Vector3> four)
    {
        var rect = Rect;
        four[0] = new Vector3(rect.XMin, rect.YMin, 0);
        four[1] = new Vector3(rect.XMin, rect.YMax, 0);
        four[2] = new Vector3(rect.XMax, rect.YMax, 0);
        four[3] = new Vector3(rect.XMax, rect.YMin, 0);
    }

    /// <summary>Bottom left, top left, top right, bottom right.</summary>
    public void GetWorldCorners(Span<Vector3> four)
    {
        GetLocalCorners(four);
        var way = LocalToWorld;
        for (var i = 0; i < 4; i++)
            four[i] = Vector3.Transform(four[i], way);
    }

    internal override void TakePlacement(Transform from)
    {
        base.TakePlacement(from);
        if (from is RectTransform rect)
        {
            (anchorMin, anchorMax, pivot) = (rect.anchorMin, rect.anchorMax, rect.pivot);
            (anchoredPosition, sizeDelta, depth) = (rect.anchoredPosition, rect.sizeDelta, rect.depth);
        }
        else
        {
            LocalPosition = from.LocalPosition;
        }
    }

    private protected override Vector3 Place(Transform? parent)
    {
        var rect = parent as RectTransform;
        var parentSize = rect?.size ?? Vector2.Zero;
        var span = anchorMax - anchorMin;
        size = sizeDelta + span * parentSize;
        var place = parentSize * (anchorMin + span * pivot - (rect?.pivot ?? Vector2.Zero)) + anchoredPosition;
        return new Vector3(place, depth);
    }

    private void Reshape(ref Vector2 field, Vector2 value)
    {
        if (value == field)
            return;
        field = value;
        ShapeChanges++;
        MarkMoved();
    }

    private static Vector2 With(Vector2 v, int axis, float value)
    {
        v[axis] = value;
        return v;
    }
}
