using System.Numerics;
using Hushery.Engine;

namespace UI;

/// <summary>A bubble on the screen: the speaker's head and name, and one of three boxes. It shows one entry of its side after another.</summary>
[HotPatchable]
public abstract class UIBubbleItem
{
    public SceneObject sceneObject;
    public RectTransform transform;
    public Group faderGroup;

    /// <summary>By box kind.</summary>
    public UIBubbleBox?[] boxes = new UIBubbleBox?[(int)EBubbleBoxType.Count];

    /// <summary>The place of its entry in the list.</summary>
    public int index;

    public EBubbleType type;
    public EBubbleBoxType boxType;
    public UIBubbleBox curBox;
    public float width = 750;

    /// <summary>Null while the bubble waits to be used again.</summary>
    public UIBubbleData? data;

    public UIBubbleList bubbleList;

    /// <summary>It is arriving, and so counts as visible.</summary>
    public bool isTween;

    /// <summary>Hears a tap on the picture or the voice box.</summary>
    public Action<UIBubbleItem>? OnItemClick;

    private readonly Image? HeadImg, arrowbg;
    private readonly Label? nameText;
    private readonly Sprite? unknownHead;
    private Vector2 _size;
    private Tween? fade;

    protected UIBubbleItem(EBubbleType type, UIBubbleList list, SceneObject template)
    {
        (this.type, bubbleList) = (type, list);
        sceneObject = SceneObject.Copy(template, list.Transform);
        transform = (RectTransform)sceneObject.Transform;
        faderGroup = MyUtils.AddMissingComponent<Group>(sceneObject);
        HeadImg = Find("head")?.Get<Image>();
        unknownHead = HeadImg?.Sprite;
        nameText = Find("head/name")?.Get<Label>();
        arrowbg = Find("box/text/bg/Arrow")?.Get<Image>();
        boxes[(int)EBubbleBoxType.Text] = curBox = new UIBubbleBox_Text(this, Box("box/text"));
        boxes[(int)EBubbleBoxType.Image] = new UIBubbleBox_Image(this, Box("box/image"));
        boxes[(int)EBubbleBoxType.Voice] = new UIBubbleBox_Voice(this, Box("box/voice"));

        SceneObject? Find(string path) => transform.FindChild(path)?.SceneObject;
        SceneObject Box(string path) => Find(path) ?? throw new InvalidOperationException($"Template '{template.Name}' has no child '{path}'.");
    }

    /// <summary>As of the last <see cref="SetData"/>.</summary>
    public virtual Vector2 size => _size;

    public void SetList(UIBubbleList list)
    {
        if (list == bubbleList)
            return;

        bubbleList = list;
        transform.SetParent(list.Transform, keepWorld: false);
        transform.OffsetMin = transform.OffsetMax = Vector2.Zero;
    }

    public void SetIndex(int idx) => index = idx;

    /// <summary>A kind without a box shows the text box.</summary>
    public virtual void SetBoxType(EBubbleBoxType type)
    {
        boxType = type is EBubbleBoxType.Image or EBubbleBoxType.Voice ? type : EBubbleBoxType.Text;
        curBox = boxes[(int)boxType]!;
        foreach (var box in boxes)
            box?.SetActive(box == curBox);
    }

    public void SetActive(bool isOn) => sceneObject.SetActiveEx(isOn);

    /// <summary>Takes the place of a fade that still runs.</summary>
    public void DOFade(float endValue, float duration)
    {
        fade?.Kill();
        if (duration <= 0)
            faderGroup.Alpha = endValue;
        else
            fade = faderGroup.TweenAlpha(endValue, duration).SetEase(Ease.Flash);
    }

    public virtual void SetData(UIBubbleData data)
    {
        this.data = data;
        data.ui = this;
        SetBoxType(data.type2);
        curBox.RefreshUI();
        if (nameText != null && data is { cfgType: UIBubbleData.FromRecord, bookCfg: { } record })
            ShowSpeaker(record, nameText);
        _size = new(width, curBox.size.Y + MathF.Abs(curBox.transform.AnchoredPosition.Y));
    }

    public void OnDeactive() => data = null;

    public void SetSize() => curBox.SetSize();

    private void ShowSpeaker(BaseDialogData record, Label name)
    {
        if (record.role_id >= 1)
        {
            var reading = BookReadingWrapper.Instance;
            name.Text = reading.GetRoleName(record.role_id, UserDataManager.Instance.UserData.CurSelectBookID);
            HeadImg?.Sprite = reading.GetUITexture("UI/PhoneCallHeadIcon/" + record.role_id, true) ?? unknownHead;
        }

        var shape = record.dialog_type == UIBubbleData.Phone ? "Email/call_bg_chat_phonecall4" : type switch
        {
            EBubbleType.Left => "Email/call_bg_chat_phonecall2",
            EBubbleType.Right => "Email/call_bg_chat_phonecall3",
            _ => null,
        };
        if (shape != null)
            arrowbg?.Sprite = ResourceManager.Instance.GetUISprite(shape);
    }
}
