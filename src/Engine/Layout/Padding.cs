namespace Hushery.Engine;

/// <summary>Whole-number room inside the four edges of a rectangle.</summary>
public sealed class Padding : IEquatable<Padding>
{
    public Padding() { }

    public Padding(int left, int right, int top, int bottom) => (Left, Right, Top, Bottom) = (left, right, top, bottom);

    [Setting] public int Left { get; set; }
    [Setting] public int Right { get; set; }
    [Setting] public int Top { get; set; }
    [Setting] public int Bottom { get; set; }

    public int Horizontal => Left + Right;
    public int Vertical => Top + Bottom;

    public bool Equals(Padding? other) =>
        other is not null && (Left, Right, Top, Bottom) == (other.Left, other.Right, other.Top, other.Bottom);

    public override bool Equals(object? obj) => Equals(obj as Padding);
    public override int GetHashCode() => HashCode.Combine(Left, Right, Top, Bottom);
    public override string ToString() => $"{Left} {Right} {Top} {Bottom}";
}
