using Hushery.Engine;
using StoryEditor;

namespace Hushery.Desktop.Tests;

/// <summary>Tall cards that snap to the middle, below a field to type and paste into.</summary>
public sealed class StoryListForm : Component
{
    [Setting(Required = true)] public UIBubbleLayout List { get; set; } = null!;

    protected override void OnStart() => List.InitListView(12, static (list, index) =>
    {
        var card = list.NewListViewItem(0)!;
        card.SceneObject.GetBelow<Label>()!.Text = $"Story {index + 1}";
        return card;
    }, new() { mItemDefaultWithPaddingSize = 892 });
}
