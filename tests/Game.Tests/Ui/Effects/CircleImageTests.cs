/*
 * Checks that two circle images accept pointer hits just where their shape is drawn, with the same
 * expectations for both. CircleImage1 is an image itself, while CircleImage2 sits beside an Image
 * as a component, so each case configures both alike, builds the meshes and asks each for the same
 * point.
 */
using System.Numerics;
using Hushery.Engine;
using Hushery.Game.Tests.Core;

namespace Hushery.Game.Tests.Ui.Effects;

public class CircleImageTests : CoreTest
{
    /// <summary>Hits at a distance from the middle of a circle of radius 100, in degrees from the right, counter-clockwise.</summary>
    [Theory]
    [InlineData(1, true, 0, 0, true)]
    [InlineData(1, true, 98, 45, true)]
    [InlineData(1, true, 102, 45, false)]
    [InlineData(1, false, 50, 45, false)]
    [InlineData(1, false, 95, 200, true)]
    [InlineData(0.75f, true, 80, 225, true)]
    [InlineData(0.75f, true, 80, 315, false)]
    [InlineData(0.75f, false, 95, 315, false)]
    [InlineData(0.001f, true, 0, 0, false)]
    [InlineData(1, true, 98, 45, true, 2_000_000_000)]
    [InlineData(1e9f, false, 95, 200, true)]
    public void OnlyTheShapeIsHit(float fill, bool isSolid, float distance, float degrees, bool isHit, int segments = 90)
    {
        var picture = Sprite.FromTexture(Texture.White);
        var canvas = new SceneObject("Canvas").AddComponent<Canvas>();
        var first = SceneObject.WithRect("First", canvas.Transform).AddComponent<CircleImage1>();
        (first.sprite, first.fillPercent, first.isSolidCircle, first.thickness, first.segements) = (picture, fill, isSolid, 10, segments);
        var image = SceneObject.WithRect("Second", canvas.Transform).AddComponent<Image>();
        image.Sprite = picture;
        var second = image.SceneObject.AddComponent<CircleImage2>();
        (second.fillPercent, second.fill, second.thickness, second.segements) = (fill, isSolid, 10, segments);
        // Both get a size of 200, hence the radius of 100. It is set before the queue runs, which
        // builds the meshes from it.
        first.RectTransform.SizeDelta = image.RectTransform.SizeDelta = new Vector2(200);
        MeshQueue.Run();

        // SinCos returns the sine first, so y comes before x. The point is then counted from the
        // middle of the screen, where both images are centred.
        var (y, x) = MathF.SinCos(degrees * MathF.PI / 180);
        var point = new Vector2(Screen.Width, Screen.Height) / 2 + new Vector2(x, y) * distance;
        Assert.Equal(isHit, first.HitFilter(point, null));
        Assert.Equal(isHit, ((IHitFilter)second).AcceptsHit(point, null));
    }
}
