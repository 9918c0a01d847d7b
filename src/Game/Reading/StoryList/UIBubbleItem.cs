using System.Numerics;
using Hushery.Engine;

namespace StoryEditor;

/// <summary>An item of a story list. It shows one index after another as the list moves.</summary>
[ScriptVisible, RequiresRect]
public class UIBubbleItem : Component
{
    /// <summary>The place of its template in the list's templates.</summary>
    public int templateId;

    /// <summary>When set, it gives the size in place of the rectangle.</summary>
    public Func<Vector2>? _onGetSize;

    public int ItemIndex { get; set; } = -1;

    /// <summary>New each time that the item is handed out.</summary>
    public int ItemId { get; set; } = -1;

    public UIBubbleLayout? ParentListView { get; set; }

    /// <summary>An item without one came from no pool and is never recycled.</summary>
    public string? ItemTemplateName { get; set; }

    /// <summary>How far the list has to move up to bring the item onto the snap line.</summary>
    public float DistanceWithViewPortSnapCenter { get; set; }

    /// <summary>The list update in which it was handed out.</summary>
    public int ItemCreatedCheckFrameCount { get; set; }

    // Free for whoever fills the items.
    public bool IsInitHandlerCalled { get; set; }
    public object? UserObjectData { get; set; }
    public int UserIntData1 { get; set; }
    public int UserIntData2 { get; set; }
    public string? UserStringData1 { get; set; }
    public string? UserStringData2 { get; set; }

    public RectTransform CachedRect => (RectTransform)Transform;

    public float ItemSize => GetHeight();

    public float ItemSizeWithPadding => GetHeight();

    public float TopY => CachedRect.AnchoredPosition.Y;

    /// <summary>By the rectangle, whatever <see cref="_onGetSize"/> says.</summary>
    public float BottomY => TopY - CachedRect.Size.Y;

    public float LeftX => 0;

    public float RightX => 0;

    public float GetHeight() => (_onGetSize?.Invoke() ?? CachedRect.Size).Y;

    public float GetWidth() => (_onGetSize?.Invoke() ?? CachedRect.Size).X;

    internal void ResetPlace()
    {
        CachedRect.LocalScale = Vector3.One;
        CachedRect.LocalRotation = Quaternion.Identity;
        CachedRect.AnchoredPosition3D = Vector3.Zero;
    }
}
