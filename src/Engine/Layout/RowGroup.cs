namespace Hushery.Engine;

/// <summary>Children side by side, the first one at the left.</summary>
public class RowGroup : LineGroup
{
    protected override int Line => 0;
}
