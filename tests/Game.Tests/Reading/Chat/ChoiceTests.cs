/*
 * Checks the buttons of a choice: their prices and texts, what a tap tells the scripts, how many
 * are offered and how they appear. Told empties the scripts' notes as it reads them, so each
 * expected text covers only what has happened since the call before.
 */
using Hushery.Engine;

namespace Hushery.Game.Tests.Reading.Chat;

public class ChoiceTests : ChatTest
{
    [Theory]
    [InlineData("", "- 20 -", "Info")]
    [InlineData("paid[2] = 1", "- 20 -", "Info")]
    [InlineData("paid[2] = true", "- - -", "Info")]
    [InlineData("host.patch(host.UserDataManager, 'CheckDialogOptionHadCostNew', function(_, book, line, option) return line == 9 and option == 2 end)", "- 20 -", "")]
    [InlineData("host.UserDataManager.Instance.UserData.bookList = { 3 }", "- 20 -", "")]
    public void ScriptsDecideThePriceShownAndThePlayersDataWhatIsDue(string setUp, string prices, string told)
    {
        Print(setUp);
        Show(Choice(9, 0, 20, 0));
        // Costs of 0, 20 and 0 read "- 20 -". Only a paid value of true hides the price, 1 does
        // not; the Info message depends instead on the player's data and stays away in the last
        // two cases.
        Assert.Equal((prices, told), (string.Join(' ', Options.Select(option => option.CostText.IsActive ? option.CostText.Text : "-")), Told()));
        Assert.Equal("Yes, Wilhelmina Woodward", Options[0].ButtonSelectionText.Text);
        Assert.All(Options, option =>
        {
            Assert.Equal(option.CostText.IsActive, option.SelectEffect.ActiveSelf);
            Assert.Same(ResourceManager.Instance.GetUISprite("DialogBox/bg_chat_choice" + (option.CostText.IsActive ? "2" : "")), option.ButtonBG.Sprite);
        });
    }

    [Fact]
    public void EveryTapReachesTheScriptsOnceUnderTheLinesOwnId()
    {
        // The constructor has already done this once. Doing it again shows that a second call does
        // not make a tap count twice.
        View.ShowOrHideView(true, null, 3, 2, 1);
        Show(Choice(9, 10, 20));
        Assert.Equal("Info", Told());
        Tap(Options[1].DiamaondImage.Transform);
        Tap(Options[0].ButtonSelectionText.Transform);
        Assert.Equal("choose 3 2 9 20 1 true, choose 3 2 9 10 0 true", Told());
        Assert.Equal("Choices", Print("return last.Name"));

        Show(Choice(0, 0));
        Tap(Assert.Single(Options).Transform);
        Assert.Equal("choose 3 2 9 0 0 false", Told());
    }

    [Fact]
    public void NoMoreThanFourOptionsAreOffered()
    {
        var choice = Choice(9, 0, 0, 0, 0, 0, 0);
        // The other costs are 0, so the Info message can only come from the fourth price.
        choice.requirement4 = 20;
        View.ShowOrHideView(true, null, 3, 2, 1);

        Show(choice);

        Assert.Equal((4, 410, "Info"), (Options.Count, List.padding.Bottom, Told()));
    }

    [Fact]
    public void ButtonsFadeInAndSpread()
    {
        var group = View.SelectionButtonGroup!.SceneObject.Get<Group>()!;
        View.DialogNextStep(Choice(9, 0, 0));
        Step();
        Assert.Equal((0, -100), (group.Alpha, Gap()));
        Run(0.5f);
        Assert.True(group.Alpha == 1 && Gap() < 0);
        Run(0.2f);
        Assert.Equal(3, Gap());

        // Space between the first button's lower edge and the second one's upper edge; below 0
        // they overlap, as by 100 at the start.
        float Gap() => MathF.Round(Area(Options[0].Transform).YMin - Area(Options[1].Transform).YMax);
    }
}
