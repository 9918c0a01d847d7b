namespace UGUI;

public partial class CUIManager
{
    public bool HasForm() => m_forms.Count > 0;

    /// <summary>The list itself, the topmost form last.</summary>
    public List<CUIForm> GetForms() => m_forms;

    /// <summary>The last part of a form's path, without its extension.</summary>
    public static string? GetFormName(string formPath) => CFileManager.EraseExtension(CFileManager.GetFullName(formPath));

    public CUIForm? GetForm(string formPath)
    {
        foreach (var form in m_forms)
        {
            if (!form.IsClosed() && form.m_formPath == formPath)
                return form;
        }

        return null;
    }

    /// <summary>The screen's own component on the open form of that path.</summary>
    public T? GetForm<T>(string formPath) where T : class => GetForm(formPath)?.SceneObject.Get<T>();

    public CUIForm? GetForm(int formSequence) => m_forms.Find(form => form.m_sequence == formSequence && !form.IsClosed());

    public CUIForm? GetFormByInstanceID(int instID) => m_forms.Find(form => form.SceneObject.Id == instID && !form.IsClosed());

    /// <summary>The form with the highest sorting order; unless asked for all, the lowest or one that takes hits.</summary>
    public CUIForm? GetTopForm(bool containNonRaycaster)
    {
        CUIForm? top = null;
        foreach (var form in m_forms)
        {
            if (top == null)
                top = form;
            else if (form.m_sortingOrder > top.m_sortingOrder && (containNonRaycaster || TakesHits(form) != form.m_isExceptionOfRaycastSorting))
                top = form;
        }

        return top;

        static bool TakesHits(CUIForm form) => form.graphicRaycaster is { IsActive: true };
    }
}
