/*
 * Scrolls, jumps and resizes a list that makes only the items near its view, and checks where they
 * end up. OpenList builds the list, Top gives an item's distance from the upper edge of the view,
 * and Asked collects the indices requested from the source. Small bounds on Asked and on the
 * children show that items are reused and not made for the whole count.
 */
using System.Numerics;
using Hushery.Engine;
using StoryEditor;

namespace Hushery.Game.Tests.Reading.StoryList;

public class PlacingTests : StoryListTest
{
    [Theory]
    [InlineData(true, 170)]
    [InlineData(false, 160)]
    public void AShortListStaysAtTheTop(bool supportsScrollBar, float height)
    {
        OpenList(2, $"supportScrollBar='{supportsScrollBar}' padding='7 0 30 0'");
        List.SetContentPos(new(0, 90, 0));

        Assert.Equal((0, 110, height, 7), (Top(0), Top(1), Content.Size.Y, List.ItemList[1].CachedRect.AnchoredPosition.X));
        Assert.Equal([0, 1], Asked);
    }

    /// <summary>
    /// A count of -1 has no end on either side, so the way up leads to negative indices. A hundred
    /// steps of 30 make 3000 units.
    /// </summary>
    [Theory]
    [InlineData(10_000, 1, 34, 60)]
    [InlineData(-1, 1, 34, 60)]
    [InlineData(-1, -1, -32, 120)]
    public void AFewItemsServeALongWay(int count, int direction, int reached, float top)
    {
        OpenList(count);
        for (var i = 0; i < 100; i++)
        {
            Content.AnchoredPosition += new Vector2(0, 30 * direction);
            Step();
            AssertWhole();
        }

        Assert.Equal(top, Top(reached));
        Assert.InRange(Content.ChildCount, 8, 18);
    }

    /// <summary>
    /// A jump is cut off where the list ends: index 5000 becomes the last, 999, and item 1 cannot
    /// stand 400 down because only item 0 is above it.
    /// </summary>
    [Theory]
    [InlineData(500, 40, 500, 40)]
    [InlineData(500, 1000, 500, 500)]
    [InlineData(1, 400, 0, 0)]
    [InlineData(5000, 0, 999, 440)]
    public void AJumpGoesAsFarAsTheEndsAllow(int index, float offset, int shown, float top)
    {
        OpenList(1000);
        List.MovePanelToItemIndex(index, offset);
        Assert.Equal(top, Top(shown));

        // Later frames measure more items, which must not shift the one jumped to.
        Step(30);
        Assert.Equal(top, Top(shown));
        AssertWhole();
        Assert.InRange(Asked.Count, 1, 40);
    }

    [Fact]
    public void TheListFollowsTheFingerWhileUnmeasuredItemsComeIn()
    {
        OpenList(1000);
        List.MovePanelToItemIndex(12, 0);
        Press(Middle);
        Drag(1, -20);
        // Read after a first drag, so that only the 25 moves of 24 count, 600 in sum.
        var start = Top(12);

        Drag(25, -24);

        Assert.Equal(start + 600, Top(12));
        AssertWhole();
        PointerInput.Release();
        Step();
        // Moves of 24 at sixty frames a second give at most 1440.
        Assert.InRange(View.Velocity.Y, -24 * 60 - 1, -1000);
    }

    [Fact]
    public void TheScrollBarLeapsWithoutMakingTheItemsBetween()
    {
        OpenList(10_000);
        // The press hits the scroll bar halfway, so about item 5000 of 10,000 must appear.
        Press(Middle + new Vector2(140, 0));

        AssertWhole();
        Assert.InRange(List.ItemList[0].ItemIndex, 4900, 5100);
        Assert.InRange(Asked.Count, 1, 30);
    }

    [Fact]
    public void ANewCountKeepsTheViewWhereItCan()
    {
        OpenList(100);
        List.MovePanelToItemIndex(50, 25);

        // With false the view stays, or moves to the last item if its own is gone; with true it
        // returns to the top.
        List.SetListItemCount(200, false);
        Assert.Equal(25, Top(50));
        List.SetListItemCount(20, false);
        Assert.Equal(440, Top(19));
        List.SetListItemCount(30, true);
        Assert.Equal(0, Top(0));
        List.SetListItemCount(0, false);
        Step();
        Assert.Equal((0, 0), (List.ShownItemCount, Content.Size.Y));
        Assert.DoesNotContain(Content.Children, child => child.SceneObject.ActiveSelf);
    }

    [Fact]
    public void AnItemThatIsGoneEndsTheListAndIsNotAskedForAgain()
    {
        OpenList(100);
        // The source gives nothing from index 3 on, so the list must shrink to three items and
        // stop asking until a new count is set.
        End = 3;

        List.RefreshItemByItemIndex(3);
        Step();
        Asked.Clear();
        Step(5);
        Assert.Equal((3, 0), (List.ShownItemCount, Asked.Count));

        End = int.MaxValue;
        List.SetListItemCount(101, false);
        Step();
        AssertWhole();
    }

    [Fact]
    public void ChangedItemsMoveThoseBelowThem()
    {
        OpenList(100);
        List.ItemList[0]._onGetSize = () => new(300, 180);
        List.OnItemSizeChanged(0);
        // The next item stands at 180 + 10 for the gap. BottomY still gives -100, so the place
        // comes from the new measure.
        Assert.Equal((190, -100), (Top(1), List.ItemList[0].BottomY));

        var old = List.ItemList[0];
        List.GetItemTemplateConfData(0).mItemTemplate = Templates.Load("<Object name='Tiny' size='200 20'/>", "Tiny");
        List.OnItemTemplateChanged(0);
        Assert.Equal((30, false), (Top(1), old.Exists()));
        AssertWhole();
    }

    [Fact]
    public void NoMoreItemsAreMadeInAdvanceThanAViewCanUse()
    {
        var parent = SceneObject.WithRect("Items");
        var template = SceneObject.WithRect("Card");
        template.AddComponent<UIBubbleItem>();
        // Two billion would exhaust memory, so the pool stops at 100.
        new ItemPool().Init(template, 2_000_000_000, (RectTransform)parent.Transform);
        Assert.Equal(100, parent.Transform.ChildCount);
    }
}
