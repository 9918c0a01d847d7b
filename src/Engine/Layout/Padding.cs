/*
 * Holds four edge widths, compared by value as a record, with the sums per axis that LineGroup
 * adds when measuring and subtracts when placing across.
 */
namespace Hushery.Engine;

/// <summary>Whole-number room inside the four edges of a rectangle.</summary>
public sealed record Padding
{
    public Padding() { }

    public Padding(int left, int right, int top, int bottom) => (Left, Right, Top, Bottom) = (left, right, top, bottom);

    [Setting] public int Left { get; set; }
    [Setting] public int Right { get; set; }
    [Setting] public int Top { get; set; }
    [Setting] public int Bottom { get; set; }

    public int Horizontal => Left + Right;
    public int Vertical => Top + Bottom;
}
