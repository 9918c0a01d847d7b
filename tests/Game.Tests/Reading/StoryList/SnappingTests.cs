/*
 * Checks how a story list brings an item to rest on a snap line: by itself, after a drag, on a set
 * target, by the wheel and under a script. A test opens the list, steers it, steps frames until it
 * rests, then compares the nearest index with the item's place in the 500 high view. OpenSnapping
 * starts with item 22 centred and fills the shared list of finished snaps.
 */
using System.Numerics;
using Hushery.Engine;
using StoryEditor;

namespace Hushery.Game.Tests.Reading.StoryList;

public class SnappingTests : StoryListTest
{
    private const string ToTheMiddle = "itemSnapEnable='true' mViewPortSnapPivot='0 0.5' mItemSnapPivot='0 0.5'";
    private const int UntilRest = 180;

    private readonly List<int> finished = [];

    /// <summary>
    /// Item 10 starts at 900, so the view spans 900 to 1400. Without settings nothing snaps and the
    /// index is -1. With the default pivots bottoms are matched: item 15 ends at 1430, so
    /// everything moves up 30. With the line in the middle, at 1150, item 12 has its centre at 1130
    /// and moves down 20.
    /// </summary>
    [Theory]
    [InlineData("", -1, 0)]
    [InlineData("itemSnapEnable='true'", 15, -30)]
    [InlineData(ToTheMiddle, 12, 20)]
    public void TheNearestItemIsBroughtOntoTheLine(string settings, int nearest, float moved)
    {
        OpenList(100, settings);
        List.MovePanelToItemIndex(10, 0);
        Step(UntilRest);

        Assert.Equal((nearest, moved), (List.CurSnapNearestItemIndex, Top(10)));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(140)]
    public void NothingSnapsWhileTheListOrItsBarIsHeld(float right)
    {
        OpenSnapping();
        Press(Middle + new Vector2(right, 0));
        Drag(3, 17);
        Step(40);
        var held = Content.AnchoredPosition;
        Step(20);
        Assert.Equal(held, Content.AnchoredPosition);

        PointerInput.Release();
        Step(UntilRest);
        AssertCentred(finished[^1]);
    }

    [Theory]
    [InlineData(1 / 60f)]
    [InlineData(0.25f)]
    public void AFarItemIsReachedInHopsAtAnyFrameRate(float frame)
    {
        OpenSnapping();
        foreach (var target in new[] { 70, 7 })
        {
            finished.Clear();
            List.SetSnapTargetItemIndex(target, 0);
            for (var i = 0; i < 400 && finished.Count == 0; i++)
                Loop.Step(frame);

            Assert.Equal([target], finished);
            AssertCentred(target);
        }

        // A negative target ends at item 0, which can't be centred because the content begins
        // there. The wait looks at the first shown item, since item 0 may not be shown yet.
        List.SetSnapTargetItemIndex(-4);
        for (var i = 0; i < UntilRest && Top(List.ItemList[0].ItemIndex) != 0; i++)
            Step();
        Assert.Equal(0, Top(0));
    }

    [Fact]
    public void ASnapCanBeFinishedAtOnce()
    {
        OpenSnapping();
        List.SetSnapTargetItemIndex(25);
        Step(2);
        List.FinishSnapImmediately();

        Assert.Equal([25], finished);
        AssertCentred(25);
    }

    [Fact]
    public void EachNotchOfTheWheelIsOneItemWhileTheListSnaps()
    {
        OpenSnapping();
        PointerInput.MoveTo(Middle);
        // From item 22 two full notches lead to 24, two halves add up to one more, and the notch
        // back ends at 24.
        foreach (var turned in new[] { -1, -1, -0.5f, -0.5f, 1 })
        {
            PointerInput.Wheel(turned);
            Step();
        }

        Step(UntilRest);
        AssertCentred(24);

        List.ItemSnapEnable = false;
        PointerInput.Wheel(-1);
        Step();
        Assert.Equal(200 - 80, Top(24));
    }

    [Fact]
    public void AScriptFillsAndDrivesTheList()
    {
        OpenForm(ToTheMiddle);
        using var scripts = new LuaEnvironment(typeof(UIBubbleLayout).Assembly);
        var drive = (IScriptFunction)scripts.DoString("""
            return function(list)
                local tuning = host.StoryEditor.BubbleLayoutInitParam.CopyDefaultInitParam()
                tuning.mItemDefaultWithPaddingSize = 110
                list:InitListView(50, function(_, index)
                    local item = list:NewListViewItem(0)
                    item.UserStringData1 = "Story " .. index
                    return item
                end, tuning)
                list.mOnSnapItemFinished = function(_, item) arrived = item.UserStringData1 end
                list:SetSnapTargetItemIndex(30)
            end
            """)[0]!;

        drive.Call(List);
        Step(UntilRest * 2);

        Assert.Equal(("Story 30", 50 * 110 - 10), (scripts.Globals.Get<string>("arrived"), Content.Size.Y));
        AssertCentred(30);
    }

    private void OpenSnapping()
    {
        OpenList(100, ToTheMiddle);
        List.MovePanelToItemIndex(22, 200);
        Step(2);
        // Hooked up last, so snaps that finish while the list opens aren't recorded.
        List.mOnSnapItemFinished = (_, item) => finished.Add(item.ItemIndex);
    }

    private void AssertCentred(int index) =>
        Assert.Equal((index, 250), (List.CurSnapNearestItemIndex, Top(index) + List.GetShownItemByItemIndex(index)!.GetHeight() / 2));
}
