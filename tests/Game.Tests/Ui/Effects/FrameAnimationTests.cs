/*
 * Checks the order and timing in which UIBookTween changes the pictures of an image. Each digit of
 * the expected string is the index of the picture shown after one step of 0.1 seconds.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Core;

namespace Hushery.Game.Tests.Ui.Effects;

public class FrameAnimationTests : CoreTest
{
    /// <summary>
    /// The first three pictures stay for two steps each and the last for three. Then a loop begins
    /// again at 0, while a single run stays at 3.
    /// </summary>
    [Theory]
    [InlineData(true, "001122333001")]
    [InlineData(false, "001122333333")]
    public void PicturesFollowOneAnother(bool isLoop, string shown)
    {
        var image = new SceneObject("Book").AddComponent<Image>();
        var book = image.SceneObject.AddComponent<UIBookTween>();
        (book.uiImg, book.isLoop, book.tweenInterval) = (image, isLoop, 0.19f);
        book.frames = [.. Enumerable.Range(0, 4).Select(_ => Sprite.FromTexture(new Texture(1, 1)))];
        book.Play();

        var seen = "";
        for (var i = 0; i < shown.Length; i++)
        {
            Loop.Step(0.1f);
            seen += Array.IndexOf(book.frames, image.Sprite);
        }

        Assert.Equal(shown, seen);
    }
}
