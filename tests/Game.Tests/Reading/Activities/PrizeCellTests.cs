/*
 * Checks which picture a prize cell shows, with amounts on both sides of the limits where it
 * changes.
 */
namespace Hushery.Game.Tests.Reading.Activities;

public sealed class PrizeCellTests : ActivityTest
{
    [Fact]
    public void ThePictureFollowsKindAndAmount()
    {
        (int Type, int Count, int? Picture)[] cases =
        [
            (1, 2, 1), (1, 3, 8), (1, 4, 9), (1, 30, 9), (1, 31, 2), (4, 1, null),
            (2, 10, 3), (2, 11, 4), (2, 60, 4), (2, 61, 5), (2, 100, 5), (2, 101, 6), (3, 500, 7),
        ];
        // One cell serves the whole list, so the kind without a picture must hide the icon and the
        // next prize must bring it back.
        var cell = Make<LuckRollerItemForm>("Prize");

        Assert.All(cases, prize =>
        {
            cell.Init(new() { price_type = prize.Type, price_count = prize.Count });
            var shown = cell.AwardIcon.SceneObject.ActiveSelf ? cell.AwardIcon.Sprite!.Name : null;
            Assert.Equal(prize.Picture == null ? null : $"bg_icona_0{prize.Picture}", shown);
        });
    }
}
