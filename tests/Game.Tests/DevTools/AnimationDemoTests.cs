/*
 * Drives a picture animation by hand through its enumerator and compares the sprite and the
 * waiting time of each step.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Core;

namespace Hushery.Game.Tests.DevTools;

public class AnimationDemoTests : CoreTest
{
    /// <summary>
    /// A step reads as picture:seconds. Two rounds are followed by a pause of 9 on the first
    /// picture. A picture without a time of its own takes the last one given, and an empty list
    /// means 0.1.
    /// </summary>
    [Theory]
    [InlineData(new[] { 1f, 2, 3 }, "1:1 2:2 3:3 1:1 2:2 3:3 1:9 1:1 2:2 3:3 1:1 2:2 3:3 1:9")]
    [InlineData(new[] { 1f, 2 }, "1:1 2:2 3:2 1:1")]
    [InlineData(new float[0], "1:0.1 2:0.1")]
    public void EachPictureWaitsItsTimeAndEverySecondRoundEndsInAPause(float[] time, string expected)
    {
        // Asleep, as it has no buttons. On no object it would outlast the test, and fail whoever looks for one.
        var animation = new SceneObject { ActiveSelf = false }.AddComponent<TestAnimation>();
        (animation.time, animation.minTimes, animation.maxTimes, animation.minFrequency, animation.maxFrequency) = (time, 2, 2, 9, 9);
        var image = SceneObject.WithRect().AddComponent<Image>();
        var steps = animation.AnimationPlayThread(image, pet: 1, action: 1, frames: 3);
        Assert.All(expected.Split(' '), step =>
        {
            Assert.True(steps.MoveNext());
            Assert.Equal("01010" + step, $"{image.Sprite!.Name}:{((WaitSeconds)steps.Current!).Seconds}");
        });
        Assert.Equal(new(280, 208), image.RectTransform.Size);
    }
}
