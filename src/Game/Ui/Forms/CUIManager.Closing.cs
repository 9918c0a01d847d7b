/*
 * Closes forms in two steps. The CloseForm methods and CloseGroup only ask a form to close, which
 * tells its components and listeners; RecycleForm later takes a closed form off m_forms and pools
 * or destroys it. CloseAllForm can do both in one call. The loops run over copies of the list,
 * because listeners may open or close forms meanwhile.
 */
using Hushery.Engine;

namespace UGUI;

public partial class CUIManager
{
    public void CloseForm(string formPath)
    {
        foreach (var form in m_forms.ToArray())
        {
            if (form.m_formPath == formPath)
                form.Close();
        }
    }

    public void CloseForm(CUIForm formScript)
    {
        // A form that isn't listed, such as one waiting in the pool, is left alone.
        if (m_forms.Contains(formScript))
            formScript.Close();
    }

    public void CloseForm(int formSequence)
    {
        foreach (var form in m_forms.ToArray())
        {
            if (form.m_sequence == formSequence)
                form.Close();
        }
    }

    public void CloseGroupForm(int group)
    {
        // Group 0 stands for no group; without this check every form outside a group would be
        // closed.
        if (group != 0)
            CloseGroup(group, null);
    }

    /// <summary>Closes everything but the popup tips, the loading form and the named ones.</summary>
    public void CloseAllForm(string[]? exceptFormNames, bool closeImmediately, bool clearFormPool)
    {
        if (exceptFormNames?.Contains(UIFormName.AlertUiForm) != true)
            UIAlertMgr.Instance.DropWaiting();
        foreach (var form in m_forms.ToArray())
        {
            var path = form.m_formPath;
            if (path != UIFormName.PopupTipsForm && path != UIFormName.LoadingForm && exceptFormNames?.Contains(path) != true)
                form.Close();
        }

        if (closeImmediately)
        {
            // Whoever hears of a close may close, or open, further forms.
            foreach (var form in m_forms.ToArray())
            {
                // Ends the form without a fade and announces the close. RecycleForm is then called
                // for open forms too, but returns at once for them.
                if (form.IsNeedClose())
                    form.TurnToClosed(true);
                RecycleForm(form);
            }

            if (exceptFormNames != null)
                ProcessFormList(true, true);
        }

        if (clearFormPool)
            ClearFormPool();
    }

    public void ClearFormPool()
    {
        // The pool is emptied before the first form is destroyed, so code that runs during the
        // destruction doesn't find these forms in it.
        var pooled = m_pooledForms.ToArray();
        m_pooledForms.Clear();
        foreach (var form in pooled)
            DestroyForm(form);
    }

    private void CloseGroup(int group, CUIForm? except)
    {
        foreach (var form in m_forms.ToArray())
        {
            if (form != except && form.m_group == group)
                form.Close();
        }
    }

    /// <summary>Takes a closed form away, into the pool or for good. One that is open again stays.</summary>
    private void RecycleForm(CUIForm form)
    {
        // The order matters: Unlist changes the lists, so it may run only for a closed form. It
        // returns false for a form already taken away, which keeps that form from being pooled
        // twice.
        if (!form.IsClosed() || !Unlist(form))
            return;

        // What can't be hidden would stay on the screen.
        if (form.m_useFormPool && !form.m_alwaysKeepVisible && form.Exists())
        {
            form.Hide((int)enFormHideFlag.HideByCustom, true);
            m_pooledForms.Add(form);
        }
        else
        {
            DestroyForm(form);
        }
    }

    private bool Unlist(CUIForm form)
    {
        if (!m_forms.Remove(form))
            return false;

        RemoveFromExistFormSequenceList(form.m_sequence);
        CuiFormsList.Remove(form);
        m_needSortForms = true;
        return true;
    }

    private static void DestroyForm(CUIForm form)
    {
        if (!form.Exists())
            return;

        // Must come before UnInitialize, which drops the references to canvas and scaler; after
        // that this call would find nothing to switch off.
        form.SetCanvasEnable(false);
        form.UnInitialize();
        form.SceneObject.Destroy();
    }
}
