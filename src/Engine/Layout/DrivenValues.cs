namespace Hushery.Engine;

[Flags]
public enum DrivenKinds { None = 0, Anchors = 1, Position = 2, Width = 4, Height = 8 }

/// <summary>A record of which values of which rectangles a layout sets. It keeps nobody from setting them.</summary>
public sealed class DrivenValues
{
    private readonly Dictionary<RectTransform, DrivenKinds> kinds = [];

    public void Add(RectTransform rect, DrivenKinds driven) => kinds[rect] = Of(rect) | driven;

    public DrivenKinds Of(RectTransform rect) => kinds.GetValueOrDefault(rect);

    public void Clear() => kinds.Clear();
}
