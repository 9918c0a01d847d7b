using System.Numerics;

namespace Hushery.Engine.Tests;

public class PictureTests : IDisposable
{
    private readonly Random random = new(7);
    private readonly List<Image> images = [];
    private readonly Sprite other = MakeWhiteSprite();

    public void Dispose() => ProcessState.ClearAll();

    [Fact]
    public void TheFirstHitIsWhatThePictureShows()
    {
        var points = Enumerable.Range(0, 50).Select(_ => new Vector2(random.Next(750) + 0.5f, random.Next(1334) + 0.5f)).ToArray();
        var picture = new PointPicture(points);
        Drawing.Renderer = picture;
        var root = new SceneObject("Root").Transform;
        root.LocalPosition = new Vector3(1000);
        var camera = new SceneObject("Camera", root).AddComponent<Camera>();
        (camera.Clear, camera.CullingMask, camera.Depth) = (ClearKind.Depth, 1 << Layers.Ui, 10);

        // Made in another order than they are painted in.
        var top = MakeCanvas(root, null, 1010);
        var upper = MakeCanvas(root, camera, 30);
        var lower = MakeCanvas(root, camera, 20);
        AddImages(lower.Transform, 12, 300);
        var clipped = AddImages(lower.Transform, 1, 500);
        clipped.SceneObject.AddComponent<RectMask>();
        AddImages(clipped.Transform, 6, 400);
        var inner = AddImages(clipped.Transform, 1, 300);
        inner.SceneObject.AddComponent<RectMask>();
        inner.Transform.LocalAngles = new Vector3(0, 0, 90);
        AddImages(inner.Transform, 3, 500);
        var ring = AddImages(upper.Transform, 1, 400);
        ring.SceneObject.AddComponent<Group>().BlocksHits = true;
        var lifted = AddImages(ring.Transform, 1, 400).SceneObject.AddComponent<Canvas>();
        AddImages(ring.Transform, 2, 300);
        (lifted.OverrideSorting, lifted.SortingOrder) = (true, 40);
        AddImages(lifted.Transform, 2, 200);
        AddImages(upper.Transform, 3, 250);
        var sunk = AddImages(upper.Transform, 1, 500).SceneObject.AddComponent<Canvas>();
        (sunk.OverrideSorting, sunk.SortingOrder) = (true, 10);
        AddImages(top.Transform, 4, 200);

        Loop.Step(0.01f);

        var shown = new HashSet<Color32>();
        for (var i = 0; i < points.Length; i++)
        {
            var hit = Raycaster.First(new PointerEvent { Position = points[i] });
            Color32 expected = hit.Object?.Get<Image>()?.Color ?? Color.Black;
            Assert.True(expected == picture[i], $"At {points[i]} lies {hit.Object?.Path}, {expected}, but {picture[i]} is shown.");
            shown.Add(expected);
        }
        Assert.True(shown.Count >= 12, $"Only {shown.Count} colours: the scene shows too little.");
    }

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
        new SceneObject("Main").AddComponent<Camera>().CullingMask = 0;
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.Depth = 3;
        var sprite = new SceneObject("Sprite").AddComponent<SpriteRenderer>();
        sprite.Transform.LocalPosition = new(0, 0, 50);
        (sprite.Sprite, sprite.Color, sprite.SortingLayer, sprite.SortingOrder) = (other, Color.Red, layer, order);
        sprite.Transform.LocalScale = new(100);
        var canvas = MakeCanvas(null, camera, 5);
        canvas.Mode = mode;
        if (mode == CanvasMode.World)
            canvas.Transform.LocalPosition = new(0, 0, 20);
        MakeImage(canvas.Transform, new Rect(-50, -50, 100, 100), Color.Blue);

        Loop.Step(0.01f);
        Assert.Equal<Color32>(spriteOnTop ? Color.Red : Color.Blue, picture[0]);
        sprite.SceneObject.Layer = Layers.Hidden;
        camera.CullingMask = 1 << Layers.Ui;
        Loop.Step(0.01f);
        Assert.Equal<Color32>(Color.Blue, picture[0]);
    }

    [Fact]
    public void AShapeMaskCutsByItsPictureAndFadesMultiply()
    {
        var picture = new PointPicture(new(400.5f, 700.5f), new(450.5f, 700.5f), new(525.5f, 700.5f));
        Drawing.Renderer = picture;
        var canvas = MakeCanvas(null, null, 0);
        var half = new Texture(2, 1);
        half.SetPixels([Color32.White, new Color32(255, 255, 255, 0)]);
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
    }

    private static Canvas MakeCanvas(Transform? parent, Camera? camera, int order)
    {
        var made = SceneObject.WithRect("Canvas " + order, parent);
        made.Layer = Layers.Ui;
        var canvas = made.AddComponent<Canvas>();
        (canvas.Mode, canvas.Camera, canvas.PlaneDistance, canvas.SortingOrder) = (camera == null ? CanvasMode.Overlay : CanvasMode.Camera, camera, 500, order);
        made.AddComponent<CanvasScaler>();
        made.AddComponent<Raycaster>();
        return canvas;
    }

    private Image AddImages(Transform parent, int count, int size)
    {
        for (var i = 0; i < count; i++)
        {
            var at = new Vector2(random.Next(-size, size), random.Next(-size, size));
            var color = new Color32((byte)(40 + images.Count * 5), (byte)random.Next(256), (byte)random.Next(256));
            images.Add(MakeImage(parent, new Rect(at - new Vector2(size / 2f), new Vector2(size)), color));
            images[^1].SceneObject.Layer = Layers.Ui;
            // A second texture keeps all from sharing one call.
            images[^1].Sprite = i % 2 == 0 ? null : other;
        }
        return images[^1];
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
        texture.SetPixel(0, 0, Color32.White);
        return Sprite.FromTexture(texture);
    }
}
