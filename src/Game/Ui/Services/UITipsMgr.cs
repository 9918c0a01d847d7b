using System.Numerics;
using Framework;
using Hushery.Engine;
using UGUI;

/// <summary>
/// Shows short messages that need no answer: toasts, which stack at the top of the screen and go by themselves. Sits on
/// the popup-tips form, which stays open once the game loads.
/// </summary>
[ScriptVisible]
public partial class UITipsMgr : CMonoSingleton<UITipsMgr>
{
    private const int LayerCount = 3;

    /// <summary>0 and 2 are toasts, with their label at "Text" and at "BG/Text"; 1 is a pop tip.</summary>
    [Setting(Required = true)] public SceneObject[] itemTemplate = [];

    /// <summary>Without effect.</summary>
    [Setting] public float speed = 10;

    /// <summary>0 is for icons in flight, 1 for toasts and pop tips.</summary>
    public RectTransform[] layers { get; private set; } = [];

    public CUIForm uiForm { get; private set; } = null!;

    /// <summary>Oldest first.</summary>
    private readonly List<RectTransform> m_tipsItems = new(32);
    private float m_tipsRootHeight;
    private float m_sceenHeight;

    /// <summary>The service, its form opened if that hasn't happened yet; null where the form can't be loaded.</summary>
    public static UITipsMgr? Open()
    {
        if (!HasInstance)
            CUIManager.Instance.OpenForm(UIFormName.PopupTipsForm, false, true, false);
        return HasInstance ? Instance : null;
    }

    /// <summary>Shows a text of the table as an ordinary toast.</summary>
    public static void Toast(int textId) => Open()?.PopupTips(CTextManager.Instance.GetText(textId), false, 0);

    public void PopupTips(string strMsg, bool bFadeout, int tipsTplIdx) => AddToast(strMsg, bFadeout, tipsTplIdx, "Text");

    public void ShowTips(string? strMsg, bool bFadeout, int tipsTplIdx)
    {
        if (!string.IsNullOrEmpty(strMsg))
            AddToast(strMsg, bFadeout, tipsTplIdx, "BG/Text");
    }

    /// <summary>Stretches an item along the top of its layer and places it by its lower edge.</summary>
    public void SetupTransform(RectTransform item)
    {
        item.AnchorMin = new Vector2(0, 1);
        item.AnchorMax = new Vector2(1, 1);
        item.Pivot = new Vector2(0.5f, 0);
    }

    protected override void Init()
    {
        uiForm = SceneObject.Get<CUIForm>()!;
        layers = new RectTransform[LayerCount];
        for (var i = 0; i < LayerCount; i++)
            layers[i] = (RectTransform)Transform.GetChild(i);
        m_sceenHeight = uiForm.m_referenceResolution.Y * 0.5f;
    }

    /// <summary>Lets a toast fade at once, or rise after a while, and takes it away then.</summary>
    public void PlayTipsTween(RectTransform item, bool bFadeout)
    {
        if (bFadeout && item.SceneObject.Get<Group>() is { } group)
        {
            group.TweenAlpha(0, 2).SetEase(Ease.Linear).OnComplete(() => RemoveTips(item));
            return;
        }

        item.TweenAnchoredPosition(new Vector2(0, m_sceenHeight * uiForm.GetScale().Y), 0.8f)
            .SetDelay(1).SetEase(Ease.InQuart).OnComplete(() => RemoveTips(item));
    }

    /// <summary>Takes the oldest toast away before its time.</summary>
    public void RemoveTopTips()
    {
        if (m_tipsItems.Count > 0)
            RemoveTips(m_tipsItems[0]);
    }

    private void AddToast(string text, bool fades, int template, string label)
    {
        if (template < 0 || template >= itemTemplate.Length)
            return;

        var item = AddItem(template);
        if (item.FindChild(label)?.SceneObject.Get<Label>() is { } shown)
            shown.Text = text;
        // A long text makes its toast higher.
        LayoutQueue.RebuildNow(item);
        MakeRoom(item.Size.Y);
        item.AnchoredPosition = new Vector2(0, -m_tipsRootHeight);
        m_tipsItems.Add(item);
        PlayTipsTween(item, fades);
    }

    /// <summary>The layer grows downwards while its newest toast is still in the way.</summary>
    private void MakeRoom(float height)
    {
        var isInTheWay = m_tipsItems.Count > 0 && m_tipsRootHeight + m_tipsItems[^1].AnchoredPosition.Y < height;
        m_tipsRootHeight = isInTheWay ? m_tipsRootHeight + height : Math.Max(m_tipsRootHeight, height);
        layers[1].SetSize(1, m_tipsRootHeight);
    }

    private void RemoveTips(RectTransform item)
    {
        if (!m_tipsItems.Remove(item))
            return;

        item.SceneObject.Destroy();
        if (m_tipsItems.Count > 0)
            return;

        m_tipsRootHeight = 0;
        layers[1].SetSize(1, 0);
    }

    private RectTransform AddItem(int template)
    {
        var item = (RectTransform)SceneObject.Copy(itemTemplate[template], layers[1]).Transform;
        SetupTransform(item);
        return item;
    }
}
