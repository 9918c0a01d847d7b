/*
 * Shows tips over a scene and checks how long they stay, when a tap closes them and how the card
 * fits its text. Run moves time on, so the waits between calls decide whether a tip is still
 * arriving, standing or leaving.
 */
using System.Numerics;
using Hushery.Game.Tests.Reading.Chat;

namespace Hushery.Game.Tests.Reading.Scenes;

public class TipTests : ChatTest
{
    private readonly UITipsImage tips;

    public TipTests() => tips = Place<UITipsImage>("Tips");

    private bool IsShown => tips.TipsGo.IsActive;

    [Fact]
    public void EachTipStaysItsOwnFiveSeconds()
    {
        tips.ShowTips("One");
        Run(5);
        tips.ShowTips("Two, {name}");
        // At 5.3 seconds the first tip's time is long over and must not have closed the second; at
        // 6.2 the second is gone.
        Run(5.3f);
        Assert.Equal(("Two, Wilhelmina Woodward", new Vector2(0, 525)), (tips.TipsText.Text, tips.TipsGo.RectTransform.AnchoredPosition));
        Run(0.9f);
        Assert.False(IsShown);
    }

    [Fact]
    public void ATapClosesOnlyATipThatHasArrivedAndTheNextIsWholeAgain()
    {
        tips.ShowTips("One");
        Run(0.3f);
        // Ignored, as the tip is still arriving after 0.3 seconds.
        tips.Close(null);
        Run(0.7f);
        var place = Area(tips.tipsT.Transform);
        Stroke(new Vector2(375, 600));
        Assert.Equal((true, "Choice"), (IsShown, Told()));

        Tap(tips.UImask.Transform);
        Run(0.6f);
        Assert.Equal((false, ""), (IsShown, Told()));

        tips.ShowTips("Two");
        Run(0.6f);
        // The closing must leave no trace in the card's size or place.
        Assert.Equal(place, Area(tips.tipsT.Transform));
        tips.ShowTips("");
        Run(0.6f);
        Assert.False(IsShown);
    }

    [Fact]
    public void TheCardGrowsFromTheThirdRow()
    {
        tips.ShowTips("One\nTwo");
        Assert.Equal(148, Area(tips.tipsT.Transform).Height, 2);
        tips.ShowTips("One\nTwo\nThree");
        Assert.Equal(tips.TipsText.PreferredHeight + 105, Area(tips.tipsT.Transform).Height, 2);
    }
}
