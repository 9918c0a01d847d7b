/*
 * Winds the hands of a dial by drags and checks the share of the asked turns that it reports. Open
 * sets the number of turns, shows the dial and waits until it takes drags; Wind then draws the
 * circle, and the reports gather in progress. A test that needs the time before the dial stands
 * does Open's steps itself.
 */
using System.Numerics;
using Hushery.Engine;
using Hushery.Game.Tests.Reading.Chat;

namespace Hushery.Game.Tests.Reading.Scenes;

public class DialTests : ChatTest
{
    private readonly Watch dial;
    private readonly List<float> progress = [];

    public DialTests() => dial = Place<Watch>("Dial");

    /// <summary>
    /// The share is the angle over turns times 360: 450 degrees of two turns are 450 / 720 = 0.625.
    /// Beginning at -20 adds nothing, and winding back to -450 gives -0.25, not -1.25.
    /// </summary>
    [Theory]
    [InlineData(2, 0.5f, 0, 360)]
    [InlineData(2, 0.625f, 0, 450)]
    [InlineData(1, 0.25f, -20, 90)]
    [InlineData(1, 0.25f, 0, 60, -30, 90)]
    [InlineData(1, -0.25f, 0, 60, -450)]
    public void ProgressIsTheShareWoundClockwise(int turns, float share, params int[] way)
    {
        Open(turns);
        Wind(way);
        Assert.Equal(share, progress[^1], 2);
    }

    [Fact]
    public void TheHandsFollowAndTheDialLeavesWhenWoundAndStartsAfresh()
    {
        Open(2);
        Wind(0, 450);
        Assert.Equal(1, dial.pointerM.Up.X, 2);
        // The hour hand starts at 65 degrees and turns a twelfth as far, here to 102.5.
        Assert.Equal(MathF.Sin(float.DegreesToRadians(65 + 450 / 12f)), dial.pointerH.Up.X, 2);

        // 90 is where 450 degrees left the hand. The 290 degrees from there make 740, past the 720
        // needed.
        Wind(90, 380);
        Run(1.8f);
        Assert.True(dial.IsActive && progress.Max() < 1);
        Run(0.3f);
        Assert.Equal((false, 1), (dial.IsActive, progress[^1]));

        Open(2);
        Wind(0, 90);
        Assert.Equal(0.125f, progress[^1], 2);
    }

    [Fact]
    public void DragsCountOnlyWithinReachOfTheStandingDial()
    {
        dial.GetTurns(1, progress.Add);
        dial.SceneObject.ActiveSelf = true;
        dial.OnDrag(new() { Position = new(500, 300) });
        Run(0.9f);
        dial.OnDrag(new() { Position = new(500, 590) });
        Assert.Empty(progress);
        dial.OnDrag(new() { Position = new(500, 580) });
        Assert.Single(progress);
    }

    /// <summary>
    /// Zero turns must give a full share at once, and the second drag must not report it again.
    /// </summary>
    [Fact]
    public void NoTurnsAreDoneAtTheFirstDrag()
    {
        Open(0);
        Wind(0, 10);
        Run(2.1f);
        Assert.Equal([1], progress);
    }

    private void Open(int turns)
    {
        dial.GetTurns(turns, progress.Add);
        dial.SceneObject.ActiveSelf = true;
        Run(0.9f);
    }

    /// <summary>Drags round the hands' axis in steps of ten degrees, on whole pixels as a mouse does.</summary>
    private void Wind(params int[] way)
    {
        // Goals must lie whole tens from the start: toward 65 the loop would swing between 60 and
        // 70 without end.
        var angles = new List<int> { way[0] };
        foreach (var goal in way)
            while (angles[^1] != goal)
                angles.Add(angles[^1] + 10 * Math.Sign(goal - angles[^1]));
        var axis = Area(dial.pointerM).Center;
        Stroke([.. angles.Select(angle => float.SinCosPi(angle / 180f)).Select(at => Vector2.Round(axis + 170 * new Vector2(at.SinPi, at.CosPi)))]);
    }
}
