using Hushery.Engine;

namespace UGUI;

public partial class CUIManager
{
    private static readonly Comparison<CUIForm> LowestFirst = static (a, b) =>
        a.m_sortingOrder != b.m_sortingOrder ? a.m_sortingOrder.CompareTo(b.m_sortingOrder) : a.m_sequence.CompareTo(b.m_sequence);

    /// <summary>Runs the forms, finishes what was asked to close, then orders the rest anew if anything changed.</summary>
    public void Update()
    {
        // Forms come and go while others run or close.
        passing.Clear();
        passing.AddRange(m_forms);
        for (var i = 0; i < passing.Count; i++)
        {
            var form = passing[i];
            if (!form.Exists())
                Unlist(form);
            if (!m_forms.Contains(form))
                continue;

            form.CustomUpdate();
            if (form.IsNeedClose() ? form.TurnToClosed(false) : form.m_isClosed && !form.IsInFadeOut())
                RecycleForm(form);
        }

        if (m_needSortForms || m_needUpdateRaycasterAndHide)
            ProcessFormList(m_needSortForms, true);
    }

    public void LateUpdate()
    {
        passing.Clear();
        passing.AddRange(m_forms);
        for (var i = 0; i < passing.Count; i++)
        {
            if (passing[i].Exists())
                passing[i].CustomLateUpdate();
        }

        s_uiSystemRenderFrameCounter++;
    }

    /// <summary>A form's visibility changed: the next pass looks again at who hides whom and who takes input.</summary>
    public void ResetAllFormHideOrShowState() => m_needUpdateRaycasterAndHide = true;

    /// <summary>The next pass orders all forms anew.</summary>
    internal void SortForms() => m_needSortForms = true;

    private void ProcessFormList(bool sort, bool handleInputAndHide)
    {
        // First, so that what forms do in answer, such as opening or hiding others, is seen in the next pass.
        m_needSortForms &= !sort;
        m_needUpdateRaycasterAndHide &= !handleInputAndHide;
        if (sort)
        {
            foreach (var form in m_forms)
                form.SetDisplayOrder(GetFormOpenOrder(form.m_sequence));
            m_forms.Sort(LowestFirst);
        }

        if (handleInputAndHide)
        {
            UpdateFormHided();
            UpdateFormRaycaster();
        }

        onFormSorted?.Invoke(m_forms);
    }

    /// <summary>Hides all below the topmost visible form that hides what lies under it.</summary>
    private void UpdateFormHided()
    {
        var isCovered = false;
        foreach (var form in Enumerable.Reverse(m_forms.ToArray()))
        {
            // Who hears of the hiding may close others.
            if (!m_forms.Contains(form))
                continue;

            if (isCovered)
            {
                form.Hide((int)enFormHideFlag.HideByOtherForm, false);
                continue;
            }

            form.Appear((int)enFormHideFlag.HideByOtherForm, false);
            isCovered = !form.IsHided() && form.m_hideUnderForms;
        }
    }

    /// <summary>Lets input reach the forms down to the first modal one.</summary>
    private void UpdateFormRaycaster()
    {
        var takesInput = true;
        for (var i = m_forms.Count - 1; i >= 0; i--)
        {
            var form = m_forms[i];
            if (form.m_disableInput || form.IsHided())
                continue;

            if (form.graphicRaycaster.Exists())
                form.graphicRaycaster.Enabled = takesInput;
            takesInput &= !form.m_isModal;
        }
    }
}
