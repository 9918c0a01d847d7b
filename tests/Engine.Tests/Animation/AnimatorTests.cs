/*
 * Plays clips on an animator, steps the loop by hand and checks which events a listener on the
 * same object hears, and what state the play leaves behind. The constructor builds the scene for
 * each test: a panel with animator and listener, and a child that one clip scales. An event
 * reaches the listener's method of the same name, which writes it to Heard. The state of the
 * process is cleared before and after, so that no scene reaches into the next test.
 */
using System.Numerics;

namespace Hushery.Engine.Tests;

public sealed class AnimatorTests : IDisposable
{
    private readonly AnimationClip leave = new("Leave", 0.3f), turn = new("Turn", 1) { Loops = true };
    private readonly Animator animator;
    private readonly Listener listener;

    public AnimatorTests()
    {
        ProcessState.ClearAll();
        leave.Curves.Add(new AnimationCurve("Frame", AnimatedValue.Scale, KeyTrack.Parse("0: 1; 0.3: 4", text => new(ValueText.Scale(text), 0))));
        // They are added out of order on purpose: the order heard must come from their times 0,
        // 0.15 and 0.3.
        leave.Events.AddRange([new(leave.Length, "End"), new(0, "Begin"), new(leave.Length / 2, "Middle")]);
        turn.Events.Add(new(0.5f, "Middle"));

        var panel = new SceneObject("Panel");
        _ = new SceneObject("Frame", panel.Transform);
        animator = panel.AddComponent<Animator>();
        animator.Controller = new AnimatorController([new("Leaving", leave, "Leave"), new("Turning", turn)]);
        listener = panel.AddComponent<Listener>();
    }

    public void Dispose() => ProcessState.ClearAll();

    /// <summary>
    /// The frames leap far past the end, meet it exactly, pass it in small steps, or meet the
    /// middle event at 0.15 exactly.
    /// </summary>
    [Theory]
    [InlineData(5f)]
    [InlineData(0.3f)]
    [InlineData(0.1f, 0.1f, 0.1f, 0.1f)]
    [InlineData(0.15f, 0.1f, 0.2f)]
    public void EachEventOfAPlayIsToldOnceAndInOrder(params float[] frames)
    {
        animator.SetTrigger(Animator.HashOf("Leave"));
        foreach (var frame in frames) Loop.Step(frame);
        Loop.Step(1);
        Assert.Equal(["Begin", "Middle", "End"], listener.Heard);
        Assert.Equal(4, animator.Transform.FindChild("Frame")!.LocalScale.X);

        animator.Play("Leaving");
        // Play shows the clip's first key at once, without a step.
        Assert.Equal(1, animator.Transform.FindChild("Frame")!.LocalScale.X);
        Loop.Step(1);
        Assert.Equal(6, listener.Heard.Count);
    }

    [Fact]
    public void AnObjectSwitchedOffByAnEventStartsCleanNextTime()
    {
        listener.OnMiddle = () => listener.SceneObject.ActiveSelf = false;
        animator.Play("Leaving");
        Loop.Step(1);
        // The step reaches past the end, yet End is not told once Middle has switched the object
        // off, nor after it is switched on again.
        Assert.Equal(["Begin", "Middle"], listener.Heard);
        listener.SceneObject.ActiveSelf = true;
        Loop.Step(1);
        Assert.Equal(2, listener.Heard.Count);
        Assert.False(animator.IsPlaying);
    }

    [Fact]
    public void AClipMaySwitchItsObjectOffAtItsEnd()
    {
        // The empty path means the animator's own object, so the clip switches off what plays it.
        leave.Curves.Add(new AnimationCurve("", AnimatedValue.Active, new KeyTrack([(0, Vector4.One), (0.3f, Vector4.Zero)])));
        animator.Play("Leaving");
        Loop.Step(1);
        Assert.False(animator.SceneObject.ActiveSelf);
        Assert.False(animator.IsPlaying);
    }

    [Fact]
    public void ALongFrameTellsEveryRoundOfALoop()
    {
        animator.Play("Turning");
        Loop.Step(2.25f);
        // The event lies at 0.5 of each round of one second: 2.25 seconds pass 0.5 and 1.5, and
        // the next step meets 2.5 exactly.
        Assert.Equal(2, listener.Heard.Count);
        Loop.Step(0.25f);
        Assert.Equal(3, listener.Heard.Count);
    }

    [Fact]
    public void AddedEventsCountAfterRebinding()
    {
        leave.Events.Clear();
        animator.Play("Leaving");
        leave.Events.Add(new(0, "Begin"));
        leave.Events.Add(new(leave.Length, "End"));
        // The events were added after Play; Rebind takes them up, even the one at time 0.
        animator.Rebind();
        Loop.Step(1);
        Assert.Equal(["Begin", "End"], listener.Heard);
    }

    private class ListenerBase : Component
    {
        public List<string> Heard { get; } = [];

        /// <summary>
        /// Private and in the base class, where reflection on the derived type alone does not find
        /// it: the search must go through the base types too.
        /// </summary>
        private void End() => Heard.Add("End");
    }

    private sealed class Listener : ListenerBase
    {
        public Action? OnMiddle { get; set; }

        public void Begin() => Heard.Add("Begin");

        private void Middle()
        {
            Heard.Add("Middle");
            OnMiddle?.Invoke();
        }
    }
}
