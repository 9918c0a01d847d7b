/*
 * Checks the geometry of Transform and RectTransform: anchors, pivots, insets, reparenting,
 * inverses and the change counter. MakeChild builds a rectangle under a 200 x 100 parent for the
 * layout tests, while the others make plain scene objects. Results that go through rotation or
 * world space are compared by Near, which allows a distance below 0.001.
 */
using System.Numerics;

namespace Hushery.Engine.Tests;

public class TransformTests : IDisposable
{
    /// <summary>
    /// xUnit disposes the instance after each case, so no case starts with scene state left by
    /// another.
    /// </summary>
    public void Dispose() => ProcessState.ClearAll();

    // Parent 200 x 100 with its pivot in the middle.
    [Theory]
    [InlineData(0.5f, 0.5f, 0.5f, 0.5f, 0.5f, 0.5f, 0, 0, 40, 20, 40, 20, 0, 0)]
    [InlineData(0, 0, 1, 1, 0.5f, 0.5f, 0, 0, -20, -10, 180, 90, 0, 0)]
    [InlineData(0, 1, 0, 1, 0, 1, 10, -5, 50, 30, 50, 30, -90, 45)]
    [InlineData(0, 0, 1, 0, 0.5f, 0, 0, 8, 0, 12, 200, 12, 0, -42)]
    public void RectanglesFollowTheirParent(float minX, float minY, float maxX, float maxY, float pivotX, float pivotY,
        float x, float y, float deltaX, float deltaY, float width, float height, float localX, float localY)
    {
        var rect = MakeChild();
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(minX, minY), new(maxX, maxY), new(pivotX, pivotY));
        (rect.AnchoredPosition, rect.SizeDelta) = (new(x, y), new(deltaX, deltaY));
        // Size is the parent's size times the anchor span, plus SizeDelta: for anchors 0 to 1 and
        // a delta of -20, -10 it is 180 x 90.
        Assert.Equal(new Vector2(width, height), rect.Size);
        // The pivot sits at the anchor point plus AnchoredPosition. In the third case the anchor
        // is the parent's top left corner, (-100, 50), and (10, -5) leads to (-90, 45).
        Assert.Equal(new Vector3(localX, localY, 0), rect.LocalPosition);

        var (min, max) = (rect.OffsetMin, rect.OffsetMax);
        // Moves only the lower left corner; the opposite corner has to stay, so the size shrinks
        // by 5 x 7.
        rect.OffsetMin += new Vector2(5, 7);
        Assert.Equal(max.X, rect.OffsetMax.X, 1e-4);
        Assert.Equal(min + new Vector2(5, 7), rect.OffsetMin);

        rect.LocalPosition = new Vector3(3, 4, 2);
        Assert.Equal(new Vector3(3, 4, 2), rect.LocalPosition);
        Assert.Equal(2, rect.AnchoredPosition3D.Z);
    }

    [Fact]
    public void InsetsHangARectangleUpAtAnEdge()
    {
        var rect = MakeChild();
        rect.SetInset(Edge.Top, 10, 30);
        rect.SetInset(Edge.Left, 20, 50);
        Span<Vector3> corners = stackalloc Vector3[4];
        // The parent's edges lie at -100 and 50. Left inset 20 and width 50 give x from -80 to
        // -30; top inset 10 and height 30 give y from 10 to 40.
        rect.GetWorldCorners(corners);
        Assert.Equal(new Vector3(-80, 10, 0), corners[0]);
        Assert.Equal(new Vector3(-30, 40, 0), corners[2]);
        rect.SetSize(0, 80);
        Assert.Equal(80, rect.Size.X);
    }

    [Fact]
    public void ReparentingKeepsTheWorldPlacementWhenAsked()
    {
        var a = new SceneObject("a").Transform;
        (a.Position, a.LocalScale, a.LocalAngles) = (new(10, 0, 0), new(2), new(0, 0, 90));
        var b = new SceneObject("b").Transform;
        b.Position = new(10, 4, 0);
        b.SetParent(a, true);
        // The offset (0, 4, 0) from a, turned back by 90 degrees and halved by a's scale, is (2,
        // 0, 0).
        Near(new(2, 0, 0), b.LocalPosition);
        Near(new(10, 4, 0), b.Position);
        Near(new(0.5f), b.LocalScale);
        Near(new(0, 0, 270), b.LocalAngles);
        a.Position = Vector3.Zero;
        Near(new(0, 4, 0), b.Position);
        // Without keeping the world placement the local values stay, so (2, 0, 0) becomes the
        // world position.
        b.SetParent(null, false);
        Near(new(2, 0, 0), b.Position);
        a.SetParent(b, false);
        // b is already a's parent here, so this would close a circle.
        Assert.Throws<InvalidOperationException>(() => b.SetParent(a, false));
    }

    [Fact]
    public void AZeroScaleGivesNoInverse()
    {
        var a = new SceneObject("a").Transform;
        a.LocalScale = new(1, 0, 1);
        Assert.False(a.IsInvertible);
        Assert.Equal(Vector3.Zero, a.ToLocal(new(5, 5, 5)));
    }

    [Fact]
    public void SettingWhatIsAlreadySetMarksNothing()
    {
        var rect = MakeChild();
        // Read after the child is built, so that only the three assignments below can change the
        // count.
        var before = Transform.Changes;
        rect.AnchoredPosition = rect.AnchoredPosition;
        rect.LocalPosition = rect.LocalPosition;
        rect.SceneObject.ActiveSelf = true;
        Assert.Equal(before, Transform.Changes);
    }

    private static RectTransform MakeChild()
    {
        var parent = SceneObject.WithRect("parent");
        ((RectTransform)parent.Transform).SizeDelta = new(200, 100);
        return (RectTransform)new SceneObject("child", parent.Transform).Transform;
    }

    private static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True((expected - actual).Length() < 1e-3, $"{actual} is not {expected}");
}
