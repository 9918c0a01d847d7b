using Hushery.Engine;

namespace UGUI;

/// <summary>An element of a <see cref="CUIListView"/>.</summary>
[ScriptVisible]
public class CUIListCell : ListElement
{
    public enum enPivotType
    {
        Centre,
        LeftTop,
    }

    [Setting] public enPivotType m_pivotType = enPivotType.LeftTop;

    /// <summary>The list view that shows the cell. The base class knows lists of the other kind only.</summary>
    public new CUIListView? m_belongedListScript;

    protected override bool IsCentred => m_pivotType == enPivotType.Centre;

    public void Enable(CUIListView belongedList, int index, string name, stRect rect, bool selected)
    {
        m_belongedListScript = belongedList;
        Enable(index, name, rect, selected);
    }

    public override void OnSelected(PointerEvent? eventData) => m_belongedListScript?.SelectElement(m_index, true);
}
