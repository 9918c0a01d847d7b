using Hushery.Engine;

namespace UI;

/// <summary>Narration.</summary>
[HotPatchable]
public class UIBubbleItem_Middle(UIBubbleList list, SceneObject template) : UIBubbleItem(EBubbleType.Middle, list, template);
