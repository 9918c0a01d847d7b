namespace Hushery.Engine;

/// <summary>Whole-number room inside the four edges of a rectangle.</summary>
public sealed class Padding(int left = 0, int right = 0, int top = 0, int bottom = 0) : IEquatable<Padding>
{
    public int Left { get; set; } = left;
    public int Right { get; set; } = right;
    public int Top { get; set; } = top;
    public int Bottom { get; set; } = bottom;

    public int Horizontal => Left + Right;
    public int Vertical => Top + Bottom;

    public bool Equals(Padding? other) =>
        other is not null && (Left, Right, Top, Bottom) == (other.Left, other.Right, other.Top, other.Bottom);

    public override bool Equals(object? obj) => Equals(obj as Padding);
    public override int GetHashCode() => HashCode.Combine(Left, Right, Top, Bottom);
    public override string ToString() => $"{Left} {Right} {Top} {Bottom}";
}
