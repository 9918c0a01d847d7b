using Hushery.Engine;

namespace UI;

/// <summary>Makes bubbles for all lists, from the templates of the chat view that woke last.</summary>
[HotPatchable]
public static class UIBubbleFactory
{
    /// <summary>By side.</summary>
    public static SceneObject[] itemTemplates = [];

    static UIBubbleFactory() => ProcessState.Register(static () => itemTemplates = []);

    public static UIBubbleItem? CreateItem(UIBubbleList list, EBubbleType type) => type switch
    {
        EBubbleType.Middle => new UIBubbleItem_Middle(list, itemTemplates[(int)type]),
        EBubbleType.Left => new UIBubbleItem_Left(list, itemTemplates[(int)type]),
        EBubbleType.Right => new UIBubbleItem_Right(list, itemTemplates[(int)type]),
        _ => null,
    };
}
