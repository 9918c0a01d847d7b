/*
 * Checks four engine helpers against fixed points, pixels and viewport positions: turning and
 * mirroring, interpolation, the sideways shift of a perspective camera and the placing of a
 * watermark.
 */
using System.Numerics;
using Hushery.Engine;

namespace Hushery.Game.Tests.Core;

public class MathHelperTests : CoreTest
{
    [Fact]
    public void TurnsAndMirrors()
    {
        // A quarter turn about Y takes X to minus Z, which pins down the direction of turning. The
        // tolerance is needed because the float cosine of half pi is not exactly 0.
        Assert.True(Vector3.Distance(-Vector3.UnitZ, Vector3.UnitX.RotateY(MathF.PI / 2)) < 1e-6f);
        Assert.False(Matrix4x4.Identity.isMirror());
        Assert.True(Matrix4x4.CreateScale(1, -1, 1).isMirror());
        // A factor of 1.5 is held at 1, so the result stops at the end point.
        Assert.Equal(Vector3.One, MathHelper.Lerp(Vector3.Zero, Vector3.One, 1.5f));
    }

    [Theory]
    [InlineData(0, 0.5f)]
    [InlineData(1, 1)] // the view lies left of the axis, which is now its right edge
    [InlineData(2, 1)]
    [InlineData(-1, 0)]
    public void AShiftedViewMovesWhatLiesAhead(float offset, float expected)
    {
        var camera = new SceneObject("Main Camera").AddComponent<Camera>();
        camera.Orthographic = false;

        MathHelper.SetOffsetX(camera, offset);

        var ahead = camera.WorldToViewport(new Vector3(0, 0, 50));
        Assert.Equal((expected, 0.5f), (MathF.Round(ahead.X, 4), MathF.Round(ahead.Y, 4)));
    }

    [Fact]
    public void AWatermarkLiesInTheLowerRightCorner()
    {
        Texture picture = new(30, 30), mark = new(2, 2);
        mark.SetPixels([Color32.White, Color32.White, Color32.White, Color32.White]);

        new SceneObject().AddComponent<ScreenShotManager>().AddWatermark(picture, mark);

        Assert.Equal((Color32.White, Color32.White), (picture.GetPixel(18, 8), picture.GetPixel(19, 9)));
        // Two opposite corners and a count of four together show that the 2 x 2 mark changed
        // nothing else.
        Assert.Equal(4, picture.GetPixels().Count(pixel => pixel != default));
    }
}
