using Hushery.Engine;

namespace UGUI;

/// <summary>Shows a text of the text table in the label on its object.</summary>
[ScriptVisible]
public class CUILocalization : Component
{
    /// <summary>The text's number; 0 leaves the label alone.</summary>
    [Setting] public int m_key;

    private Label? m_text;

    /// <summary>Gives the label up to other code, whatever the key.</summary>
    public void SetKey(string key) => m_key = 0;

    public void SetDisplay()
    {
        if (m_key != 0 && m_text.Exists())
            m_text.Text = CTextManager.Instance.GetText(m_key);
    }

    protected override void OnWake()
    {
        m_text = SceneObject.Get<Label>();
        if (m_text == null)
            Destroy();
        else
            SetDisplay();
    }
}
