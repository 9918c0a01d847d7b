using Hushery.Engine;

namespace UI;

/// <summary>What somebody else says.</summary>
[HotPatchable]
public class UIBubbleItem_Left(UIBubbleList list, SceneObject template) : UIBubbleItem(EBubbleType.Left, list, template);
