/*
 * Checks where layout groups put their children and when they do so. The first test adds one kind
 * of group to a parent of 300 by 200 and compares the places after a frame, written as left, top,
 * width and height. The others change content afterwards and check that groups and fitters follow,
 * be it in the next frame or at once through a direct call, and then stop working.
 */
using System.Numerics;

namespace Hushery.Engine.Tests;

public class LayoutTests : IDisposable
{
    private readonly RectTransform parent = Rects.Add("parent", null, new(300, 200));

    public void Dispose() => ProcessState.ClearAll();

    public static TheoryData<string, Action<SceneObject>, string> Groups => new()
    {
        { "row", o => o.AddComponent<RowGroup>().Spacing = 10, "0 0 50 20, 60 0 50 20, 120 0 50 20" },
        {
            "column in the lower right corner", o =>
            {
                // The padding is left, right, top, bottom: x is 300 - 2 - 50 = 248, and the three
                // children, 60 high together, begin at 200 - 4 - 60 = 136.
                var group = o.AddComponent<ColumnGroup>();
                group.Padding = new(1, 2, 3, 4);
                group.ChildAlignment = TextAlignment.LowerRight;
            },
            "248 136 50 20, 248 156 50 20, 248 176 50 20"
        },
        {
            "row shares out its room", o =>
            {
                // Three children share 300, which makes 100 for each, and take the full height.
                var group = o.AddComponent<RowGroup>();
                (group.ControlWidth, group.ControlHeight, group.ExpandWidth, group.ExpandHeight) = (true, true, true, true);
            },
            "0 0 100 200, 100 0 100 200, 200 0 100 200"
        },
        { "grid", o => Grid(o, GridCorner.UpperLeft), "0 0 140 30, 150 0 140 30, 0 40 140 30" },
        { "grid from below right", o => Grid(o, GridCorner.LowerRight), "150 40 140 30, 0 40 140 30, 150 0 140 30" },
        { "grid by columns", o => Grid(o, GridCorner.UpperLeft).StartAxis = GridAxis.Vertical, "0 0 140 30, 0 40 140 30, 0 80 140 30" },
        { "grid with too wide cells", o => Grid(o, GridCorner.UpperLeft).CellSize = new(400, 30), "0 0 400 30, 0 40 400 30, 0 80 400 30" },
    };

    [Theory]
    [MemberData(nameof(Groups))]
    public void GroupsPlaceTheirActiveChildren(string name, Action<SceneObject> add, string expected)
    {
        for (var i = 0; i < 5; i++)
            Rects.Add($"{i}", parent, new(50, 20));
        // Child 1 is inactive and child 3 ignores layout. Neither may leave a gap, so only 0, 2
        // and 4 are compared.
        parent.GetChild(1).SceneObject.ActiveSelf = false;
        parent.GetChild(3).SceneObject.AddComponent<LayoutElement>().IgnoreLayout = true;
        add(parent.SceneObject);
        Loop.Step(0.02f);

        var placed = new[] { 0, 2, 4 }.Select(i => Rects.FromTopLeft((RectTransform)parent.GetChild(i)));
        Assert.Equal($"{name}: {expected}", $"{name}: {string.Join(", ", placed)}");
    }

    [Fact]
    public void AGroupFollowsItsContentInTheSameFrameAndThenRests()
    {
        // The fitters form a chain: inner takes its height from its children, outer from inner.
        // Both must settle in one frame, 30 + 20 = 50.
        var outer = Grow<ColumnGroup>(parent);
        var inner = Grow<ColumnGroup>(outer);
        var first = Rects.Add("first", inner, new(50, 30));
        Rects.Add("second", inner, new(50, 20));
        Loop.Step(0.02f);
        Assert.Equal(50, outer.Rect.Height);

        Rects.Add("third", inner, new(50, 40));
        first.SceneObject.ActiveSelf = false;
        Loop.Step(0.02f);
        // Without the first child, 20 + 40 = 60.
        Assert.Equal(60, outer.Rect.Height);

        // Index 1 is the second child, since the inactive first one still counts. Only the third,
        // 40 high, remains.
        inner.GetChild(1).SceneObject.Destroy();
        LayoutQueue.RebuildNow(inner);
        Assert.Equal(40, inner.Rect.Height);

        Loop.Step(0.02f);
        Assert.Equal(40, outer.Rect.Height);
        // One more frame lets anything left over finish before the passes are counted; after that
        // an idle frame must add none.
        Loop.Step(0.02f);
        var passes = LayoutQueue.Passes;
        Loop.Step(0.02f);
        Assert.Equal(passes, LayoutQueue.Passes);

        first.SceneObject.ActiveSelf = true;
        // Refits from the child upwards without a frame: 30 + 40 = 70.
        SizeFitter.RefitUp(first);
        Assert.Equal(70, outer.Rect.Height);

        first.SceneObject.ActiveSelf = false;
        SizeFitter.RefitBelow(parent);
        Assert.Equal(40, outer.Rect.Height);
        // The search also finds inactive objects, but only below the one it starts from.
        Assert.Same(first.SceneObject, parent.SceneObject.FindBelow("first"));
        Assert.Null(first.SceneObject.FindBelow("third"));
    }

    [Fact]
    public void AChildThatGrowsMovesTheNextOne()
    {
        parent.SceneObject.AddComponent<ColumnGroup>();
        var first = Rects.Add("first", parent, new(50, 30));
        first.SceneObject.AddComponent<Image>();
        var second = Rects.Add("second", parent, new(50, 20));
        Loop.Step(0.02f);
        // Axis 1 is the height. Nothing else tells the group about the change, yet the second
        // child has to move from 30 to 60.
        first.SetSize(1, 60);
        Loop.Step(0.02f);
        Assert.Equal("0 60 50 20", Rects.FromTopLeft(second));
    }

    private static GridGroup Grid(SceneObject o, GridCorner corner)
    {
        var grid = o.AddComponent<GridGroup>();
        (grid.CellSize, grid.Spacing, grid.StartCorner) = (new(140, 30), new Vector2(10), corner);
        return grid;
    }

    private static RectTransform Grow<T>(RectTransform below) where T : LayoutGroup
    {
        var rect = Rects.Add("group", below, new(100, 100));
        rect.SceneObject.AddComponent<T>();
        // Without the fitter the group would place its children but keep its own height of 100.
        rect.SceneObject.AddComponent<SizeFitter>().Height = FitMode.Preferred;
        return rect;
    }
}
