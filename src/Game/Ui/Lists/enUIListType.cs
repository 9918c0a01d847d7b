namespace UGUI;

/// <summary>How a list lays out its elements. The grids fill rows that go down, or columns that go right.</summary>
public enum enUIListType
{
    Vertical,
    Horizontal,
    VerticalGrid,
    HorizontalGrid,
}
