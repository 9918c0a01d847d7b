/*
 * Checks easing curves, the life of a tween from delay to completion, and damped steps. Tweens
 * live in state shared by the process and move only when Loop.Step is called, so a test sets one
 * up, steps the time by hand and reads the value its setter wrote. That state is cleared before
 * and after each test, lest a tween left over from one moves something in the next.
 */
namespace Hushery.Engine.Tests;

public sealed class TweenTests : IDisposable
{
    private float value;

    public TweenTests() => ProcessState.ClearAll();

    public void Dispose() => ProcessState.ClearAll();

    /// <summary>
    /// The values can be worked out by hand: OutQuad at 0.5 is 1 - 0.5² = 0.75, InQuart is 0.5⁴ =
    /// 0.0625. The two InOutBack rows mirror each other and add up to 1.
    /// </summary>
    [Theory]
    [InlineData(Ease.Linear, 0.3f, 0.3f)]
    [InlineData(Ease.Flash, 0.3f, 0.3f)]
    [InlineData(Ease.OutQuad, 0.5f, 0.75f)]
    [InlineData(Ease.InQuart, 0.5f, 0.0625f)]
    [InlineData(Ease.OutCubic, 0.5f, 0.875f)]
    [InlineData(Ease.OutBack, 0.5f, 1.0876975f)]
    [InlineData(Ease.InOutBack, 0.25f, -0.0996818f)]
    [InlineData(Ease.InOutBack, 0.75f, 1.0996818f)]
    public void EachEasingHasItsCurve(Ease ease, float part, float expected) => Assert.Equal(expected, Easing.Apply(ease, part), 5);

    [Fact]
    public void ATweenStartsFromTheValueItFindsAfterItsDelay()
    {
        var calls = new List<string>();
        Move(10, 1).SetEase(Ease.Linear).SetDelay(0.5f).OnStarted(() => calls.Add("started")).OnComplete(() => calls.Add("done"));
        // The time of the first step doesn't count towards the delay: after 0.3 and 0.3 only 0.3
        // has passed. The next 0.2 ends the delay, and half a second later the value is halfway
        // from 4 to 10, at 7.
        Loop.Step(0.3f);
        Loop.Step(0.3f);
        value = 4;
        Assert.Empty(calls);
        Loop.Step(0.2f);
        Assert.Equal(["started"], calls);
        Assert.Equal(4, value);
        Loop.Step(0.5f);
        Assert.Equal(7, value, 4);
        Loop.Step(2);
        Loop.Step(2);
        Assert.Equal(10, value);
        Assert.Equal(["started", "done"], calls);
    }

    [Fact]
    public void WithoutDurationItCompletesInTheNextFrameAndNotInsideTheCall()
    {
        var done = 0;
        // The second tween is begun inside the first one's completion and still waits for the next
        // step, so a chain of tweens without duration can't run endlessly within one frame.
        Move(3, 0).OnComplete(() => { done++; Move(5, 0).OnComplete(() => done++); });
        Assert.Equal(0, value);
        Loop.Step(0.01f);
        Assert.Equal((3, 1), (value, done));
        Loop.Step(0.01f);
        Assert.Equal((5, 2), (value, done));
    }

    [Theory]
    [InlineData("handle")]
    [InlineData("id")]
    [InlineData("target")]
    [InlineData("target gone")]
    [InlineData("failure")]
    public void AnEndedTweenMovesNothingAndDoesNotComplete(string by)
    {
        var target = new SceneObject();
        var completed = false;
        var fails = false;
        // The id is put together at run time, so it is equal to the literal "slide1" below but not
        // the same object; ids must be compared by their text.
        var tween = Tweens.To(() => value, v => value = fails ? throw new InvalidOperationException() : v, 10, 1)
            .SetId("slide" + 1).SetTarget(target).OnComplete(() => completed = true);
        var other = Move(10, 1);
        Loop.Step(0.1f);
        Loop.Step(0.1f);
        switch (by)
        {
            case "handle": tween.Kill(); break;
            case "id": Assert.Equal(1, Tweens.Kill("slide1")); break;
            case "target": Assert.Equal(1, Tweens.Kill(target)); break;
            case "target gone": target.Destroy(); break;
            case "failure": fails = true; break;
        }
        // The second tween writes to the same value and would hide a standstill, so it goes before
        // the value is noted. It also had neither id nor target, which is why the kills above
        // count 1.
        other.Kill();
        var before = value;
        Loop.Step(0.1f);
        Loop.Step(2);
        Assert.Equal((before, false, false), (value, completed, tween.IsActive));
    }

    [Fact]
    public void WholeNumbersAreRoundedAndLoopsComeBack()
    {
        var number = 1;
        Tweens.To(() => number, v => number = v, 4, 1).SetEase(Ease.Linear).SetLoops(2, LoopKind.BackAndForth);
        var seen = new List<int>();
        // Halfway from 1 to 4 is 2.5, which gives 2; at 0.75 and again on the way back 3.25 gives
        // 3. The last step of 2 goes far past the end and must land on the start, as the second
        // loop runs backwards.
        foreach (var step in new[] { 0, 0.5f, 0.25f, 0.25f, 0.25f, 2 })
        {
            Loop.Step(step);
            seen.Add(number);
        }
        Assert.Equal([1, 2, 3, 4, 3, 1], seen);
    }

    [Fact]
    public void AThousandRunningTweensAllocateNothing()
    {
        var values = new float[1000];
        var places = new System.Numerics.Vector3[1000];
        for (var i = 0; i < 500; i++)
        {
            // Each closure needs its own copy, since the loop variable is shared and would be 500
            // by the time the tweens run.
            var at = i;
            Tweens.To(() => values[at], v => values[at] = v, 1, 100).SetEase((Ease)(i % 7)).SetTarget(new SceneObject());
            Tweens.To(() => places[at], v => places[at] = v, new(1, 2, 3), 1).SetLoops(-1, LoopKind.BackAndForth);
        }
        // The first steps may allocate while things are set up, so they are left out of the count.
        // The 100 measured ones go past one second, so that the turn of the endless loops is
        // measured too.
        for (var i = 0; i < 10; i++) Loop.Step(1 / 60f);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++) Loop.Step(1 / 60f);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.True(values[499] > 0);
    }

    [Fact]
    public void ADampedStepComesOutTheSameInOneFrameOrTen()
    {
        float velocity = 3, slow = DampedStep.Next(0, 1, ref velocity, 0.3f, 0.1f), fastVelocity = 3, fast = 0;
        for (var i = 0; i < 10; i++) fast = DampedStep.Next(fast, 1, ref fastVelocity, 0.3f, 0.01f);
        Assert.Equal(slow, fast, 4);
        Assert.Equal(velocity, fastVelocity, 3);
        // A step far longer than the smoothing time must arrive without shooting over the target.
        Assert.InRange(DampedStep.Next(0, 1, ref velocity, 0.3f, 10), 0.9999f, 1);
    }

    private Tween Move(float end, float seconds) => Tweens.To(() => value, v => value = v, end, seconds);
}
