using Hushery.Engine;

namespace StoryEditor;

/// <summary>One kind of item of a story list.</summary>
[ScriptVisible]
public class ItemTemplateConfData
{
    [Setting] public SceneObject? mItemTemplate;

    /// <summary>How many items are made in advance.</summary>
    [Setting] public int mInitCreateCount;
}
