using Hushery.Engine;

namespace UI;

/// <summary>What the reader says.</summary>
[HotPatchable]
public class UIBubbleItem_Right(UIBubbleList list, SceneObject template) : UIBubbleItem(EBubbleType.Right, list, template);
