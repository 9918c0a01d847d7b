namespace Hushery.Engine;

/// <summary>
/// Remembers rectangles, each with a number, and tells the highest number among those that a new one overlaps. Cells keep
/// the question cheap however many there are.
/// </summary>
internal sealed class OverlapGrid
{
    private const int Columns = 16, Rows = 32;

    private readonly int[] firstOfCell = new int[Columns * Rows];
    private readonly List<(int Next, int Number, Rect Box)> entries = [];
    private Rect area;
    private int topmost;

    /// <summary>Forgets everything. What lies outside of the area shares the cells at its edges.</summary>
    public void Reset(Rect newArea)
    {
        area = newArea;
        topmost = -1;
        entries.Clear();
        firstOfCell.AsSpan().Fill(-1);
    }

    /// <summary>The highest number among overlapping rectangles, or −1.</summary>
    public int Highest(Rect box)
    {
        var highest = -1;
        var (left, bottom, right, top) = CellsOf(box);
        for (var row = bottom; row <= top; row++)
            for (var column = left; column <= right; column++)
                // Where much lies on one place, the newest entries answer at once.
                for (var i = firstOfCell[row * Columns + column]; i >= 0 && highest < topmost; i = entries[i].Next)
                    if (entries[i].Number > highest && entries[i].Box.Overlaps(box))
                        highest = entries[i].Number;
        return highest;
    }

    public void Add(Rect box, int number)
    {
        topmost = Math.Max(topmost, number);
        var (left, bottom, right, top) = CellsOf(box);
        for (var row = bottom; row <= top; row++)
            for (var column = left; column <= right; column++)
            {
                ref var first = ref firstOfCell[row * Columns + column];
                entries.Add((first, number, box));
                first = entries.Count - 1;
            }
    }

    private (int Left, int Bottom, int Right, int Top) CellsOf(Rect box) =>
        (CellOf(box.XMin - area.X, area.Width, Columns), CellOf(box.YMin - area.Y, area.Height, Rows),
            CellOf(box.XMax - area.X, area.Width, Columns), CellOf(box.YMax - area.Y, area.Height, Rows));

    private static int CellOf(float distance, float length, int count) =>
        length > 0 ? (int)Math.Clamp(distance / length * count, 0, count - 1) : 0;
}
