/*
 * Checks that a frame is drawn only when something visible has changed. DrawnAfter makes a change,
 * steps the loop once and returns how many frames the renderer got.
 */
using System.Numerics;

namespace Hushery.Engine.Tests;

public class StillPictureTests : IDisposable
{
    public void Dispose() => ProcessState.ClearAll();

    [Fact]
    public void OnlyFramesWithAChangeAreDrawn()
    {
        var renderer = new CountingRenderer();
        Drawing.Renderer = renderer;
        var image = Rects.Add("Picture", BatchTests.MakeCanvas(), new(100)).SceneObject.AddComponent<RawImage>();
        // Lets the new scene settle, so that the first count below starts from a still picture.
        for (var i = 0; i < 3; i++)
            Loop.Step(0.02f);

        Assert.Equal(0, DrawnAfter(() => { }));
        Assert.Equal(1, DrawnAfter(() => image.Color = Color.Red));
        Assert.Equal(1, DrawnAfter(() => image.RectTransform.AnchoredPosition = Vector2.One));
        Assert.Equal(1, DrawnAfter(() => image.SceneObject.ActiveSelf = false));
        // Setting even the same renderer again asks for a new picture.
        Assert.Equal(1, DrawnAfter(() => Drawing.Renderer = renderer));
        Assert.Equal(0, DrawnAfter(() =>
        {
            // Nothing is drawn while minimised; the image shown meanwhile appears with the one
            // frame drawn on return.
            Loop.SetMinimised(true);
            image.SceneObject.ActiveSelf = true;
        }));
        Assert.Equal(1, DrawnAfter(() => Loop.SetMinimised(false)));

        int DrawnAfter(Action change)
        {
            var before = renderer.Frames;
            change();
            Loop.Step(0.02f);
            var drawn = renderer.Frames - before;
            // What was changed may need a frame to settle.
            Loop.Step(0.02f);
            Loop.Step(0.02f);
            return drawn;
        }
    }
}
