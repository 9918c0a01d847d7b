/*
 * Checks how a canvas takes its size, scale and place from a 750 x 1334 screen or from a camera,
 * and how screen points turn into points local to a rectangle. Each test builds its scene through
 * MakeCanvas and MakeCamera, then compares transforms or converts points there and back through
 * RectConvert. Dispose clears the process-wide state after each test, since the engine's loop and
 * scene are static.
 */
using System.Numerics;

namespace Hushery.Engine.Tests;

public class CanvasTests : IDisposable
{
    public void Dispose() => ProcessState.ClearAll();

    // Screen 750 x 1334.
    [Theory]
    [InlineData(ScaleMode.ConstantPixelSize, MatchMode.WidthOrHeight, 0, 750, 1334, 2, 2)]
    [InlineData(ScaleMode.ScaleWithScreen, MatchMode.WidthOrHeight, 0, 375, 1334, 1, 2)]
    [InlineData(ScaleMode.ScaleWithScreen, MatchMode.WidthOrHeight, 1, 375, 1334, 1, 1)]
    [InlineData(ScaleMode.ScaleWithScreen, MatchMode.WidthOrHeight, 0.25f, 375, 1334, 1, 1.75f)]
    [InlineData(ScaleMode.ScaleWithScreen, MatchMode.Expand, 0, 375, 1334, 1, 1)]
    [InlineData(ScaleMode.ScaleWithScreen, MatchMode.Shrink, 0, 375, 1334, 1, 2)]
    public void TheScalerChoosesTheCanvasSize(ScaleMode mode, MatchMode match, float weight, float width, float height, float constant, float factor)
    {
        var canvas = MakeCanvas(null);
        var scaler = canvas.SceneObject.AddComponent<CanvasScaler>();
        (scaler.Mode, scaler.Match, scaler.MatchWeight, scaler.Reference) = (mode, match, weight, new(width, height));
        // Only the constant mode gets the row's factor; the others get 1, so that their result
        // comes from the reference size alone.
        scaler.Factor = mode == ScaleMode.ConstantPixelSize ? constant : 1;

        // A reference of 375 x 1334 gives the ratios 750 / 375 = 2 and 1334 / 1334 = 1. Weight
        // 0.25 blends them linearly, 2 * 0.75 + 1 * 0.25 = 1.75; Expand takes the smaller ratio
        // and Shrink the larger.
        Assert.Equal(new Vector2(750, 1334) / factor, canvas.RectTransform.Size);
        Assert.Equal(new Vector3(375, 667, 0), canvas.Transform.Position);
        Assert.Equal(new Vector3(factor), canvas.Transform.LocalScale);
        // Once disabled, the scaler must leave the canvas at the last factor, whatever is set on
        // it afterwards.
        scaler.Enabled = false;
        scaler.MatchWeight = 0.9f;
        scaler.Factor = 7;
        Assert.Equal(factor, canvas.ScaleFactor);
    }

    [Fact]
    public void ACameraCanvasFillsItsCamerasView()
    {
        var camera = MakeCamera(new(1000, 1000, 1000));
        var canvas = MakeCanvas(camera);
        canvas.PlaneDistance = 500;
        Assert.Equal(new Vector3(1000, 1000, 1500), canvas.Transform.Position);
        // The camera sees 10 units of height, spread over 1334 canvas units.
        Assert.Equal(10f / 1334, canvas.Transform.LossyScale.X, 1e-7);
        Near(new(0, 0), RectConvert.WorldToScreen(camera, canvas.Transform.ToWorld(new(-375, -667, 0))));
        Near(new(750, 1334), RectConvert.WorldToScreen(camera, canvas.Transform.ToWorld(new(375, 667, 0))));

        (camera.Orthographic, camera.FieldOfView) = (false, 90);
        // A quarter turn about Y points the camera along +X, so the plane 500 ahead moves to X =
        // 1000 + 500.
        camera.Transform.LocalAngles = new(0, 90, 0);
        Loop.Step(0.01f);
        Assert.Equal(1500, canvas.Transform.Position.X, 1e-3);
        Near(new(750, 1334), RectConvert.WorldToScreen(camera, canvas.Transform.ToWorld(new(375, 667, 0))));

        // Without a camera the canvas counts as an overlay although its mode is still Camera, and
        // it returns to the middle of the screen.
        canvas.Camera = null;
        Assert.True(canvas.IsOverlay);
        Assert.Equal(new Vector3(375, 667, 0), canvas.Transform.Position);
    }

    [Theory]
    [InlineData(false, 1, true, -15, 23)]
    [InlineData(true, 1, true, -15, 23)]
    [InlineData(false, 0.5f, true, -30, 46)]
    [InlineData(false, 0, false, 0, 0)]
    [InlineData(true, 0, false, 0, 0)]
    public void ScreenPointsBecomeLocalOnes(bool withCamera, float scale, bool succeeds, float x, float y)
    {
        var camera = withCamera ? MakeCamera(new(1000, 1000, 1000)) : null;
        var rect = Rects.Add("Alert", MakeCanvas(camera).Transform, new(100));
        rect.LocalScale = new(scale, scale, 1);

        // The point lies at (360 - 375, 690 - 667) = (-15, 23) from the middle, and half the scale
        // doubles that. At scale 0 no local point exists, so the conversion reports failure and
        // gives zero.
        Assert.Equal(succeeds, RectConvert.ScreenToLocalInRect(rect, new(360, 690), camera, out var local));
        Near(new(x, y), local);
        Assert.Equal(succeeds, RectConvert.Contains(rect, new(360, 690), camera));
        // 790 lies 123 above the middle, beyond the rectangle's half height of 50 at these scales.
        Assert.False(RectConvert.Contains(rect, new(360, 790), camera));
    }

    private static Camera MakeCamera(Vector3 position)
    {
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.Transform.Position = position;
        return camera;
    }

    private static Canvas MakeCanvas(Camera? camera)
    {
        var canvas = SceneObject.WithRect("Canvas").AddComponent<Canvas>();
        (canvas.Camera, canvas.Mode) = (camera, CanvasMode.Camera);
        return canvas;
    }

    private static void Near(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 0.05f, $"{expected} expected, {actual} found.");
}
