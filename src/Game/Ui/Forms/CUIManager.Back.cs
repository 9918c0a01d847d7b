using Hushery.Engine;

namespace UGUI;

public partial class CUIManager
{
    private static readonly EnumUIStyle[] BackStyles = [EnumUIStyle.PopWindowUI, EnumUIStyle.TwoUI, EnumUIStyle.Special];

    /// <summary>The opened forms for the way back, the newest last.</summary>
    public List<CUIForm> CuiFormsList { get; } = [];

    /// <summary>What the last back press was about, until it is dealt with.</summary>
    private CUIForm? UIFormScript;

    /// <summary>The form that a back press should close; null when there is none.</summary>
    public CUIForm? GetBackUIForm()
    {
        if (UIFormScript != null && IsOpen(UIFormScript))
            return UIFormScript;

        CuiFormsList.RemoveAll(form => !m_forms.Contains(form) || form.uistyle is EnumUIStyle.Null or EnumUIStyle.None);
        UIFormScript = null;
        foreach (var style in BackStyles)
            UIFormScript ??= CuiFormsList.FindLast(form => form.uistyle == style && IsOpen(form));
        return UIFormScript;
    }

    public void ClearBackUIForm()
    {
        if (UIFormScript is { uistyle: EnumUIStyle.TwoUI or EnumUIStyle.PopWindowUI })
            CuiFormsList.Remove(UIFormScript);
        UIFormScript = null;
    }

    private bool IsOpen(CUIForm form) => form.Exists() && !form.IsClosed() && m_forms.Contains(form);
}
