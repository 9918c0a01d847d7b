using System.Numerics;
using Hushery.Engine;
using UGUI;

namespace Hushery.Game.Tests.Integration;

// What a player's hands do. Points are screen pixels from the bottom left.
internal sealed partial class RunningClient
{
    /// <summary>The components on active objects, but for those of hidden forms.</summary>
    public static IEnumerable<T> Shown<T>() where T : Component => ObjectRegistry.All<T>()
        .Where(component => component.SceneObject.ActiveInTree && component.SceneObject.GetInAncestors<CUIForm>()?.IsHided() != true);

    /// <summary>The one shown object whose path ends so, as in "Header/Back".</summary>
    public static SceneObject Find(string path) =>
        TheOne(Shown<RectTransform>().Select(rect => rect.SceneObject).Where(found => found.Path.EndsWith('/' + path)), path);

    /// <summary>The object of the one shown label with just this text.</summary>
    public static SceneObject FindText(string text) =>
        TheOne(Shown<Label>().Where(label => label.Text == text).Select(label => label.SceneObject), text);

    public static Vector2 MiddleOf(SceneObject target)
    {
        var rect = (RectTransform)target.Transform;
        return RectConvert.WorldToScreen(CameraOf(target), rect.ToWorld(new Vector3(rect.Rect.Center, 0)));
    }

    /// <summary>Presses the middle of the button with this label.</summary>
    public void Press(string label)
    {
        // Alerts grow to their size first.
        Run(0.5f);
        Tap(TheOne(Shown<Button>().Select(button => button.SceneObject).Where(button => button.GetBelow<Label>()?.Text == label), label));
    }

    /// <inheritdoc cref="Find"/>
    public void Tap(string path) => Tap(Find(path));

    /// <inheritdoc cref="FindText"/>
    public void TapText(string text) => Tap(FindText(text));

    public void Tap(SceneObject target) => Tap(InView(target));

    public void Tap(Vector2 point)
    {
        PressAt(point);
        PointerInput.Release();
        Step();
    }

    /// <summary>Taps without a look at what is there by now.</summary>
    public void TapBlindly(Vector2 point)
    {
        PointerInput.MoveTo(point);
        PointerInput.Press();
        PointerInput.Release();
        Step();
    }

    /// <summary>Rests before it lets go, so that nothing is flung.</summary>
    public void Drag(Vector2 from, Vector2 to, int steps = 8)
    {
        PressAt(from);
        for (var step = 1; step <= steps; step++)
        {
            PointerInput.MoveTo(Vector2.Lerp(from, to, (float)step / steps));
            Step();
        }

        Run(0.4f);
        PointerInput.Release();
        Step();
    }

    /// <param name="notches">Negative to move down a list.</param>
    public void Wheel(Vector2 point, float notches)
    {
        PointerInput.MoveTo(point);
        Step();
        PointerInput.Wheel(notches);
        Step();
    }

    /// <summary>Into the field that has the focus.</summary>
    public void Type(string text)
    {
        PointerInput.TypeText(text);
        Step();
    }

    public void PressKey(Key key)
    {
        PointerInput.KeyDown(key);
        Step();
        PointerInput.KeyUp(key);
        Step();
    }

    /// <summary>The object's middle. Fails where no pointer reaches it, as in a list that has to be scrolled first.</summary>
    private static Vector2 InView(SceneObject target)
    {
        var (point, camera) = (MiddleOf(target), CameraOf(target));
        var isInView = new Rect(0, 0, Screen.Width, Screen.Height).Contains(point);
        for (var above = target.Transform; isInView && above != null; above = above.Parent)
            isInView = above.SceneObject.Get<RectMask>()?.AcceptsHit(point, camera) ?? true;
        Assert.True(isInView, $"{target.Path} lies outside the view, at {point}. Scroll to it first.");
        return point;
    }

    private static Camera? CameraOf(SceneObject target)
    {
        var canvas = target.GetInAncestors<Canvas>()!.RootCanvas;
        return canvas.Mode == CanvasMode.Overlay ? null : canvas.Camera;
    }

    private static SceneObject TheOne(IEnumerable<SceneObject> objects, string wanted)
    {
        var found = objects.ToList();
        if (found.Count != 1)
            Assert.Fail($"'{wanted}' is shown {found.Count} times. {string.Join(", ", found.Select(one => one.Path))}\nThe screen says:\n{Text}");
        return found[0];
    }

    private void PressAt(Vector2 point)
    {
        PointerInput.MoveTo(point);
        Step();
        // Players look before they press.
        while (Arrivals.Has(PointerDispatch.FindHandler<IPointerClick>(HitTest.First(new() { Position = point }).Object)))
            Step(0.1f);
        PointerInput.Press();
        Step();
    }
}
