using System.Numerics;
using Hushery.Engine;
using Hushery.Game.Tests.Ui.Lists;
using StoryEditor;

namespace Hushery.Game.Tests.Reading.StoryList;

/// <summary>A story list in a view 500 high, with a scroll bar. Even items are 100 high, odd ones 60, with gaps of 10.</summary>
public abstract class StoryListTest : ListTest
{
    protected static readonly Vector2 Middle = new(375, 667);

    protected UIBubbleLayout List { get; private set; } = null!;

    /// <summary>The callback answers with nothing from this index on.</summary>
    protected int End { get; set; } = int.MaxValue;

    protected List<int> Asked { get; } = [];

    protected void OpenForm(string settings) =>
        List = Open<UIBubbleLayout>(
            $"""
            <ScrollView content="Content" verticalBar="Bar"/>
            <StoryEditor.UIBubbleLayout spacing="10" {settings}>
              <itemTemplateDataList mItemTemplate="Tall" mInitCreateCount="2"/> <itemTemplateDataList mItemTemplate="Short"/>
            </StoryEditor.UIBubbleLayout>
            """,
            children: """
            <Object name="Tall" size="200 100"/> <Object name="Short" size="200 60"/>
            <Object name="Bar" anchors="1 0 1 1" pivot="1 0.5" size="20 0">
              <HitArea/> <Scrollbar handle="Handle" direction="BottomToTop"/> <Object name="Handle" size="0 0"/>
            </Object>
            """);

    protected void OpenList(int count, string settings = "")
    {
        OpenForm(settings);
        List.InitListView(count, (list, index) =>
        {
            Asked.Add(index);
            return index < End ? list.NewListViewItem(index & 1) : null;
        });
        Step(2);
    }

    /// <summary>How far the item's top lies below the viewport's.</summary>
    protected float Top(int index) => MathF.Round(0 - List.GetItemCornerPosInViewPort(List.GetShownItemByItemIndex(index)!, 1).Y, 1) + 0;

    /// <summary>The shown items follow each other, cover the view, and are all that can be seen.</summary>
    protected void AssertWhole()
    {
        var items = List.ItemList;
        foreach (var (upper, lower) in items.Zip(items.Skip(1)))
            Assert.Equal((upper.ItemIndex + 1, 10), (lower.ItemIndex, MathF.Round(upper.BottomY - lower.TopY)));
        Assert.True(Top(items[0].ItemIndex) <= 0 && Top(items[^1].ItemIndex) + items[^1].GetHeight() >= 500);
        Assert.Equal(items.Count, Content.Children.Count(child => child.SceneObject.ActiveSelf));
    }

    protected static void Press(Vector2 at)
    {
        PointerInput.MoveTo(at);
        PointerInput.Press();
        Step();
    }

    protected static void Drag(int frames, float stepUp)
    {
        for (var i = 0; i < frames; i++)
        {
            PointerInput.MoveTo(PointerInput.Position + new Vector2(0, stepUp));
            Step();
        }
    }
}
