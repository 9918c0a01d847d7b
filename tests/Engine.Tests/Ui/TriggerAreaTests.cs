/*
 * Moves one trigger area over another and checks that a listener hears of an overlap when it
 * begins, not while it lasts. Process state is cleared before and after, since the areas meet
 * through the running loop.
 */
using System.Numerics;

namespace Hushery.Engine.Tests;

public sealed class TriggerAreaTests : IDisposable
{
    public TriggerAreaTests() => ProcessState.ClearAll();

    public void Dispose() => ProcessState.ClearAll();

    [Fact]
    public void AnAreaTellsEachBeginningOfAnOverlap()
    {
        var line = Make("Line");
        var box = Make("Box");
        var heard = new List<string>();
        line.SceneObject.AddComponent<Listener>().Heard = heard;
        foreach (var x in new[] { 150, 90, 50, 150, 99 })
        {
            ((RectTransform)box.Transform).AnchoredPosition = new Vector2(x, 0);
            Loop.Step(0.01f);
            Loop.Step(0.01f);
            heard.Add(x.ToString());
        }
        // Each position is noted after its steps, so a "Box" stands before the position that
        // caused it: 90 and 99 come from outside at 150, while 50 only continues the overlap.
        Assert.Equal(["150", "Box", "90", "50", "150", "Box", "99"], heard);

        heard.Clear();
        foreach (var active in new[] { false, true })
        {
            box.SceneObject.ActiveSelf = active;
            Loop.Step(0.01f);
        }
        // The box still stands at 99, so switching it off ends the overlap silently and switching
        // it on begins a new one.
        Assert.Equal(["Box"], heard);
    }

    private static TriggerArea Make(string name) => new SceneObject(name).AddComponent<TriggerArea>();

    private sealed class Listener : Component, IAreaListener
    {
        public List<string> Heard { get; set; } = [];

        public void OnAreaEntered(string name) => Heard.Add(name);
    }
}
