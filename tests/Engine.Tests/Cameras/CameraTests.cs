/*
 * Checks how cameras turn pixels into places, keep precision far from the centre, run image
 * effects and choose the main one. Cameras are built in code as scene objects. The effect test
 * puts a recording renderer in place of the usual one, runs a frame and compares the draws it
 * noted. Cameras and renderer are process state, which Dispose clears after each test.
 */
using System.Numerics;

namespace Hushery.Engine.Tests;

public class CameraTests : IDisposable
{
    public void Dispose() => ProcessState.ClearAll();

    [Theory]
    [InlineData(true, 375, 667, 3)]
    [InlineData(true, 10, 1300, 50)]
    [InlineData(false, 375, 667, 3)]
    [InlineData(false, 10, 1300, 50)]
    public void PixelsGoToTheWorldAndBack(bool orthographic, float x, float y, float distance)
    {
        var camera = MakeCamera(new(3, -2, 7));
        camera.Orthographic = orthographic;
        camera.Transform.LocalAngles = new(20, 130, 0);
        var world = camera.ScreenToWorld(new(x, y, distance));
        // The third number is the depth along the view direction, not the straight distance to the
        // camera, which is longer away from the middle of the picture.
        Assert.Equal(distance, Vector3.Dot(world - camera.Transform.Position, camera.Transform.Forward), 1e-3);
        Near(new(x, y, distance), camera.WorldToScreen(world), 0.02f);
        var ray = camera.ScreenRay(new(x, y));
        // The dot product tells how far along the ray the place lies, so the ray must pass through
        // the same point as ScreenToWorld.
        Near(world, ray.At(Vector3.Dot(world - ray.Origin, ray.Direction)), 1e-3f);
    }

    /// <summary>
    /// At 121000 neighbouring floats lie 1/128 apart, so an offset such as 0.123456 added there
    /// would be off by far more than the 1e-5 allowed. The picture's place has to be worked out
    /// relative to the camera.
    /// </summary>
    [Fact]
    public void FarFromTheWorldsCentreNothingTrembles()
    {
        var near = PlaceOfPicture(Vector3.Zero);
        var far = PlaceOfPicture(new(121000, 20000, 0));
        Near(near, far, 1e-5f);
    }

    [Fact]
    public void AnEffectHandsOnAnotherImage()
    {
        var renderer = new Recorder();
        // Set before the frame runs, so that the frame's draws reach the recorder.
        Drawing.Renderer = renderer;
        MakeCamera(default).SceneObject.AddComponent<Wave>();
        Loop.Step(0.01f);
        // Through the material into a second texture, back, and to the window.
        Assert.Equal(["Game/UI/Effect/Wave > texture", "UI/Default > texture", "UI/Default > window"], renderer.Copies);
    }

    [Fact]
    public void TheMainCameraIsTheTaggedOneAsLongAsItLives()
    {
        var low = MakeCamera(default);
        var high = MakeCamera(default);
        (high.Depth, low.Depth) = (5, 1);
        // With no tag set, low is the main camera; it has the smaller depth and was also made
        // first.
        Assert.Same(low, Camera.Main);
        high.SceneObject.Tag = Camera.MainTag;
        Assert.Same(high, Camera.Main);
        // No frame is run after this, so the destroyed camera must be passed over at once.
        high.SceneObject.Destroy();
        Assert.Same(low, Camera.Main);
    }

    private static Vector3 PlaceOfPicture(Vector3 position)
    {
        var root = new SceneObject("Root").Transform;
        root.Position = position;
        // The camera sits on the root and the picture below it, so moving the root leaves their
        // relative place as it was.
        var camera = root.SceneObject.AddComponent<Camera>();
        var picture = new SceneObject("Picture", root).Transform;
        picture.LocalPosition = new(0.123456f, 0.001f, 5);
        return Vector3.Transform(new(0.01f, 0.02f, 0), camera.PictureOf(picture));
    }

    private static Camera MakeCamera(Vector3 position)
    {
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.Transform.Position = position;
        return camera;
    }

    private static void Near(Vector3 expected, Vector3 actual, float distance) =>
        Assert.True(Vector3.Distance(expected, actual) < distance, $"{expected} expected, {actual} found.");

    private sealed class Wave : CameraEffect
    {
        protected internal override void OnImage(RenderTexture image, RenderTexture result) =>
            Drawing.Copy(image, result, new Material(Shader.Find("Game/UI/Effect/Wave")!));
    }

    private sealed class Recorder : CountingRenderer
    {
        /// <summary>
        /// Holds the latest target, because a draw call doesn't say where it goes.
        /// </summary>
        private string target = "";

        public List<string> Copies { get; } = [];

        /// <summary>
        /// A null texture stands for the window.
        /// </summary>
        public override void SetTarget(RenderTexture? texture, Rect area) => target = texture == null ? "window" : "texture";

        public override void Draw(in DrawCall call) => Copies.Add($"{call.Material.Shader.Name} > {target}");
    }
}
