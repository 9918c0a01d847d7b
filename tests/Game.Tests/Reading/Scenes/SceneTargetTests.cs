/*
 * Checks that a scene's target takes a tap on its own spot only, and only once, after which it is
 * gone.
 */
using System.Numerics;
using Hushery.Game.Tests.Reading.Chat;

namespace Hushery.Game.Tests.Reading.Scenes;

public class SceneTargetTests : ChatTest
{
    [Fact]
    public void OnlyTheFirstTapOnTheSpotCounts()
    {
        var (target, taps) = (Place<UISceneInteraction>("SceneTarget"), 0);
        target.SetPos(100, -120);
        target.Show(() => taps++);
        Step();
        // The middle of the screen misses, as the target was moved by (100, -120) to (475, 547).
        Stroke(new Vector2(375, 667));
        Assert.Equal(0, taps);

        Stroke(new Vector2(475, 547));
        Stroke(new Vector2(475, 547));
        Assert.Equal((1, false), (taps, target.IsActive));
    }
}
