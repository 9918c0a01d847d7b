using System.Numerics;
using Hushery.Engine;

namespace UI;

/// <summary>What somebody else says.</summary>
[HotPatchable]
public class UIBubbleItem_Left(UIBubbleList list, SceneObject template) : UIBubbleItem(EBubbleType.Left, list, template)
{
    // Of their own, so that a script can replace them for one side.
    public override Vector2 size => base.size;
    public override void SetData(UIBubbleData data) => base.SetData(data);
}
