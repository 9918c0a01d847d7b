using Hushery.Engine;

namespace UGUI;

public partial class CUIManager
{
    /// <summary>Gives the open form of that path, or else one from the pool or a new one; null when its template can't be loaded.</summary>
    /// <param name="formPath">The template, and the form's name from now on.</param>
    /// <param name="useFormPool">Keep the form for later when it closes.</param>
    /// <param name="useCameraRenderMode">Draw it with the interface's camera instead of over all cameras.</param>
    /// <param name="bReopen">Put it on top when it is open already.</param>
    public CUIForm? OpenForm(string formPath, bool useFormPool, bool useCameraRenderMode, bool bReopen)
    {
        var form = GetForm(formPath);
        if (form != null)
        {
            if (bReopen && form.m_isSingleton)
                PutOnTop(form);
        }
        else
        {
            form = TakeFromPool(formPath) ?? CUIForm.LoadRes(formPath);
            if (form == null)
                return null;

            OnCreateNewForm(form, formPath, useCameraRenderMode);
        }

        form.m_useFormPool |= useFormPool;
        return form;
    }

    public void AddToExistFormSequenceList(int formSequence) => m_existFormSequences.Add(formSequence);

    public void RemoveFromExistFormSequenceList(int formSequence) => m_existFormSequences.Remove(formSequence);

    /// <summary>1 for the form opened first; 0 for one that isn't open.</summary>
    public int GetFormOpenOrder(int formSequence) => m_existFormSequences.IndexOf(formSequence) + 1;

    private CUIForm? TakeFromPool(string formPath)
    {
        var index = m_pooledForms.FindIndex(form => form.Exists() && string.Equals(form.m_formPath, formPath, StringComparison.OrdinalIgnoreCase));
        if (index < 0)
            return null;

        var form = m_pooledForms[index];
        m_pooledForms.RemoveAt(index);
        return form;
    }

    private void PutOnTop(CUIForm form)
    {
        RemoveFromExistFormSequenceList(form.m_sequence);
        var sequence = NextSequence();
        form.Open(sequence, true, GetFormOpenOrder(sequence));
        m_needSortForms = true;
    }

    private void OnCreateNewForm(CUIForm form, string formPath, bool useCameraRenderMode)
    {
        form.SceneObject.ActiveSelf = true;
        form.Transform.SetParent(m_uiRoot.Transform, false);
        var sequence = NextSequence();
        m_forms.Add(form);
        CuiFormsList.Add(form);
        form.Open(formPath, useCameraRenderMode ? uiCamera : null, sequence, false, GetFormOpenOrder(sequence));
        if (form.m_group > 0)
            CloseGroup(form.m_group, form);

        m_needSortForms = true;
        form.Appear((int)enFormHideFlag.HideByCustom, true);
    }

    private int NextSequence()
    {
        AddToExistFormSequenceList(++m_formSequence);
        return m_formSequence;
    }
}
