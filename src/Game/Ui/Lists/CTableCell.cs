using System.Numerics;
using Hushery.Engine;

/// <summary>A cell object of a table, used for one item after another.</summary>
[ScriptVisible]
public class CTableCell(int index, RectTransform trans)
{
    private static readonly Vector2 OutOfSight = new(10000);

    public int index = index;
    public RectTransform trans = trans;

    public void Active() { }

    public void Deactive() => trans.AnchoredPosition = OutOfSight;
}
