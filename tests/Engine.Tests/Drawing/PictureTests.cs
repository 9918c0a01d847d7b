/*
 * Checks the colours that end up on the screen, not just the number of calls. A PointPicture
 * serves as the renderer and works out the colour at chosen window points, while MakeCanvas and
 * MakeImage place plain coloured areas around the middle of their parent. After Loop.Step the
 * tests compare those points, and the last one counts draw calls instead.
 */
using System.Numerics;

namespace Hushery.Engine.Tests;

public class PictureTests : IDisposable
{
    private readonly Sprite white = MakeWhiteSprite();

    public void Dispose() => ProcessState.ClearAll();

    // A red sprite and a blue canvas of layer 0 and order 5, in the middle of the screen.
    [Theory]
    [InlineData(CanvasMode.Camera, 0, 6, true)]
    [InlineData(CanvasMode.Camera, 0, 5, true)]
    [InlineData(CanvasMode.Camera, 0, 4, false)]
    [InlineData(CanvasMode.Camera, -1, 9, false)]
    [InlineData(CanvasMode.World, 0, 4, false)]
    [InlineData(CanvasMode.World, 0, 6, true)]
    [InlineData(CanvasMode.Overlay, 1, 6, false)]
    public void RenderersAndCanvasesOfACameraSortTogether(CanvasMode mode, int layer, int order, bool spriteOnTop)
    {
        var picture = new PointPicture(new Vector2(375.5f, 667.5f));
        Drawing.Renderer = picture;
        // This camera sees no layer, so whatever shows up comes from the second one.
        new SceneObject("Main").AddComponent<Camera>().CullingMask = 0;
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.Depth = 3;
        var sprite = new SceneObject("Sprite").AddComponent<SpriteRenderer>();
        sprite.Transform.LocalPosition = new(0, 0, 50);
        (sprite.Sprite, sprite.Color, sprite.SortingLayer, sprite.SortingOrder) = (white, Color.Red, layer, order);
        sprite.Transform.LocalScale = new(100);
        var canvas = MakeCanvas(camera, 5);
        canvas.Mode = mode;
        // Stands nearer than the sprite at 50, yet the sprite with order 6 must still cover it:
        // sorting order goes before distance.
        if (mode == CanvasMode.World)
            canvas.Transform.LocalPosition = new(0, 0, 20);
        MakeImage(canvas.Transform, new Rect(-50, -50, 100, 100), Color.Blue);

        Loop.Step(0.01f);
        // The layer is compared before the order, so layer -1 with order 9 stays below. An overlay
        // covers the camera's picture whatever the sprite's layer and order.
        Assert.Equal<Color32>(spriteOnTop ? Color.Red : Color.Blue, picture[0]);
        sprite.SceneObject.Layer = Layers.Hidden;
        // The canvas is on the Ui layer and the sprite no longer is on a layer that the mask lets
        // through, so blue must remain even where red was on top.
        camera.CullingMask = 1 << Layers.Ui;
        Loop.Step(0.01f);
        Assert.Equal<Color32>(Color.Blue, picture[0]);
    }

    [Fact]
    public void AShapeMaskCutsByItsPictureAndFadesMultiply()
    {
        var picture = new PointPicture(new(400.5f, 700.5f), new(450.5f, 700.5f), new(525.5f, 700.5f));
        Drawing.Renderer = picture;
        var canvas = MakeCanvas(null, 0);
        var half = new Texture(2, 1);
        // The left half of the mask is opaque and the right half transparent.
        half.SetPixels([Color32.White, new Color32(255, 255, 255, 0)]);
        // On the screen the mask spans 375 to 475 across and 667 to 767 up, so the three points
        // fall in its opaque half, its transparent half and outside it. The red and green areas
        // span 375 to 775 and cover all three.
        var mask = MakeImage(canvas.Transform, new Rect(0, 0, 100, 100), Color.Blue);
        mask.Sprite = Sprite.FromTexture(half);
        mask.SceneObject.AddComponent<ShapeMask>().ShowsGraphic = false;
        var below = MakeImage(mask.Transform, new Rect(-50, -50, 400, 100), Color.Red);
        below.SceneObject.AddComponent<Group>().Alpha = 0.5f;
        var inner = MakeImage(below.Transform, new Rect(-200, -50, 400, 100), Color.Green);
        inner.SceneObject.AddComponent<Group>().Alpha = 0.5f;
        Loop.Step(0.01f);
        // Red at a half over black, then green at a quarter.
        Assert.InRange(picture[0].R, 95, 97);
        Assert.InRange(picture[0].G, 63, 65);
        Assert.Equal(new Color32(0, 0, 0), picture[1]);
        Assert.Equal(new Color32(0, 0, 0), picture[2]);
        below.Maskable = false;
        Loop.Step(0.01f);
        // Only the red image is freed from the mask. Were its green child freed as well, red would
        // drop to about 96 here.
        Assert.InRange(picture[2].R, 127, 128);
    }

    [Fact]
    public void DestroyedComponentsAreGoneFromThePicture()
    {
        var renderer = new CountingRenderer();
        Drawing.Renderer = renderer;
        var image = MakeImage(MakeCanvas(null, 0).Transform, new Rect(0, 0, 10, 10), Color.Red);
        new SceneObject("Camera").AddComponent<Camera>();
        var sprite = new SceneObject("Sprite").AddComponent<SpriteRenderer>();
        sprite.Sprite = white;
        Loop.Step(0.01f);
        Assert.Equal(2, renderer.DrawCalls);
        image.Destroy();
        sprite.Destroy();
        Loop.Step(0.01f);
        Assert.Equal(0, renderer.DrawCalls);
    }

    private static Canvas MakeCanvas(Camera? camera, int order)
    {
        var made = SceneObject.WithRect("Canvas");
        made.Layer = Layers.Ui;
        var canvas = made.AddComponent<Canvas>();
        (canvas.Mode, canvas.Camera, canvas.PlaneDistance, canvas.SortingOrder) = (camera == null ? CanvasMode.Overlay : CanvasMode.Camera, camera, 500, order);
        made.AddComponent<CanvasScaler>();
        return canvas;
    }

    /// <summary>Places it from the middle of its parent.</summary>
    private static Image MakeImage(Transform parent, Rect area, Color color)
    {
        var image = Rects.Add("Image", parent, area.Size, area.Center).SceneObject.AddComponent<Image>();
        image.Color = color;
        return image;
    }

    private static Sprite MakeWhiteSprite()
    {
        var texture = new Texture(1, 1);
        // White leaves the tint alone to decide the drawn colour.
        texture.SetPixel(0, 0, Color32.White);
        return Sprite.FromTexture(texture);
    }
}
