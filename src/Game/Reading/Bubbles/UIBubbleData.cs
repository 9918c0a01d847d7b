using System.Numerics;
using Hushery.Engine;

namespace UI;

/// <summary>An entry of the bubble list. It has a bubble only while it is in sight.</summary>
[HotPatchable]
public class UIBubbleData
{
    internal const int Other = 27, Reader = 28, Phone = 36;
    internal const int FromRecord = 2;

    /// <summary>The list has yet to take its size.</summary>
    public bool isNew = true;

    public EBubbleType type1;
    public EBubbleBoxType type2;

    /// <summary>Its y is the distance from the list's top edge.</summary>
    public Vector2 leftTop;

    public Vector2 size;

    /// <summary>The bubble that showed it last, and may show another entry by now.</summary>
    public UIBubbleItem? ui;

    public BaseDialogData? bookCfg;

    /// <summary>2 when it was made from a record, else 1.</summary>
    public int cfgType = 1;

    public UIBubbleData(EBubbleType type1, EBubbleBoxType type2) => (this.type1, this.type2) = (type1, type2);

    public UIBubbleData(BaseDialogData cfg)
    {
        (cfgType, bookCfg) = (FromRecord, cfg);
        type1 = cfg.dialog_type switch { Other or Phone => EBubbleType.Left, Reader => EBubbleType.Right, _ => EBubbleType.Middle };
        type2 = (EBubbleBoxType)cfg.trigger is var kind and (EBubbleBoxType.Image or EBubbleBoxType.Voice) ? kind : EBubbleBoxType.Text;
    }

    /// <summary>The bubble that shows it now.</summary>
    internal UIBubbleItem? Bubble => ui?.data == this ? ui : null;
}
