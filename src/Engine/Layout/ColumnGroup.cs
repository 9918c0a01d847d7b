namespace Hushery.Engine;

/// <summary>Children below each other, the first one at the top.</summary>
public class ColumnGroup : LineGroup
{
    protected override int Line => 1;
}
