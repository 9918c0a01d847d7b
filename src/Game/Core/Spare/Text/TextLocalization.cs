using System.Globalization;
using Hushery.Engine;

namespace UGUI;

/// <summary>Shows the text of a number on the label beside it.</summary>
public class TextLocalization : Component
{
    [Setting] public int m_key;

    private Label? m_text;

    protected override void OnWake()
    {
        m_text = SceneObject.Get<Label>();
        if (m_text == null)
            Destroy();
        else
            SetDisplay();
    }

    public void SetDisplay()
    {
        if (m_text == null || !GameDataMgr.HasInstance())
            return;

        var text = GameDataMgr.Instance.table.GetLocalizationById(m_key);
        if (text.Length == 0)
        {
            Log.Error($"获取配置文本{m_key}为空");
            return;
        }

        m_text.Text = text;
        if (SceneObject.Get<SizeFitter>() != null)
            LayoutQueue.RebuildNow(m_text.RectTransform);
    }

    /// <summary>Takes a number written as text; any other text changes nothing.</summary>
    public void SetKey(string key)
    {
        if (!int.TryParse(key, NumberStyles.Integer, CultureInfo.InvariantCulture, out var id))
            return;

        m_key = id;
        SetDisplay();
    }
}
