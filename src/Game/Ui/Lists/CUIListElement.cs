/*
 * Ties an element to the list that shows it: the list hands itself and the index to Enable, and
 * OnSelected later reports that index back to the list.
 */
using Hushery.Engine;

namespace UGUI;

public enum enPivotType
{
    Centre,
    LeftTop,
}

/// <summary>An element of a <see cref="CUIList"/>.</summary>
[ScriptVisible]
public class CUIListElement : ListElement
{
    [Setting] public enPivotType m_pivotType = enPivotType.LeftTop;

    protected override bool IsCentred => m_pivotType == enPivotType.Centre;

    public void Enable(CUIList belongedList, int index, string name, stRect rect, bool selected)
    {
        m_belongedListScript = belongedList;
        Enable(index, name, rect, selected);
    }

    /// <summary>
    /// Without a list, a selection does nothing.
    /// </summary>
    public override void OnSelected(PointerEvent? eventData) => m_belongedListScript?.SelectElement(m_index, true);

    public void CustomGameToFalse() => SceneObject.ActiveSelf = false;
}
