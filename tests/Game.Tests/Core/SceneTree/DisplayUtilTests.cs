/*
 * Searches, activates, extends and clears a small tree of scene objects. The constructor builds it
 * anew for each test: root has the children a and b, and a holds another b with deep below it. The
 * two objects named b show which level a search prefers.
 */
using System.Numerics;
using Hushery.Engine;

namespace Hushery.Game.Tests.Core;

public class DisplayUtilTests : CoreTest
{
    private readonly SceneObject root;

    public DisplayUtilTests() => root = Build("root", Build("a", Build("b", Build("deep"))), Build("b"));

    /// <summary>
    /// Arguments are evaluated first, so children exist before their parent and are then hung below
    /// it in the given order.
    /// </summary>
    private static SceneObject Build(string name, params SceneObject[] children)
    {
        var built = new SceneObject(name);
        foreach (var child in children)
            child.Transform.SetParent(built.Transform, false);
        return built;
    }

    /// <summary>
    /// The expected text is the full path from the root. GetHierarchyName can also be called on a
    /// missing child and then gives "&lt;null&gt;", so failed searches fit into the same table.
    /// </summary>
    [Theory]
    [InlineData("b", "root.b")] // a direct child comes before a deeper one
    [InlineData("a/b", "root.a.b")]
    [InlineData("deep", "root.a.b.deep")]
    [InlineData("b/deep", "<null>")] // a path is never looked for deeper
    [InlineData("root", "<null>")]
    [InlineData("", "<null>")]
    public void ChildrenAreFoundByNameOrPath(string name, string expected) =>
        Assert.Equal(expected, DisplayUtil.GetChild(root, name).GetHierarchyName());

    [Fact]
    public void ActivatingGoesDownOnlyWhereNothingIsActive()
    {
        SceneObject a = DisplayUtil.GetChild(root, "a")!, inner = DisplayUtil.GetChild(root, "a/b")!, b = DisplayUtil.GetChild(root, "b")!;
        foreach (var off in new[] { root, a, inner, b })
            off.SetActiveEx(false);

        // With the whole tree off, activating root also switches on b and the inner b.
        DisplayUtil.SetActive(root, true);
        Assert.True(inner.ActiveInTree && b.ActiveInTree);

        DisplayUtil.SetActive(b, false);
        // Now a is still active below root, so the call stops there and leaves b switched off as
        // it was.
        DisplayUtil.SetActive(root, true);
        Assert.False(b.ActiveSelf);
    }

    [Fact]
    public void WhatIsAttachedStandsAtTheParentsPlaceAndLayer()
    {
        root.Layer = Layers.Ui;
        var template = Build("template", Build("part"));
        // A place away from zero shows that the copy is moved to the parent's origin and does not
        // keep the template's position.
        template.Transform.LocalPosition = new Vector3(1, 2, 3);

        var copy = DisplayUtil.AddChild(root, template);

        Assert.NotSame(template, copy);
        Assert.Equal((root.Transform, Vector3.Zero, Layers.Ui), (copy.Transform.Parent, copy.Transform.LocalPosition, copy.Layer));
        // The layer has to reach the children of the copy too, not just its top object.
        Assert.Equal(Layers.Ui, copy.Transform.GetChild(0).SceneObject.Layer);
    }

    [Fact]
    public void ClearingAndRanges()
    {
        MyUtils.ClearAllChild(root.Transform);
        // The children are counted only after a step, when the destroyed ones have left the tree.
        Loop.Step(0.016f);

        Assert.Equal(0, root.Transform.ChildCount);
        // 15 lies outside 0 to 10 and gives 150: the range is extended, not clamped.
        Assert.Equal((50, 150), (MyUtils.RangeToRange(5, 0, 10, 0, 100), MyUtils.RangeToRange(15, 0, 10, 0, 100)));
    }
}
