/*
 * Drives the rating panels through clicks and direct calls, and checks their life cycle, texts and
 * score. A test opens a panel with Open, sets its listeners or texts before Show, and then reads
 * what reached Heard or what the scene displays. LetExitEnd has to run before a test can judge
 * whether a panel has gone.
 */
using Hushery.Engine;
using Trelvan.SDK.Modules.Rating;

namespace Hushery.Sdk.Tests.Panels;

public sealed class RatingDialogTests : PanelTest
{
    private const string Form = "AppRatingStandardNegativeSubmitDialog.";

    [Fact]
    public void AButtonActsOnceAndTheOwnerHearsOfTheEndTwice()
    {
        var dialog = Open<TrelvanStandardRatingBehaviour>("Rating/Standard");
        // The test object itself is the life-cycle listener, so the panel's stages land in Heard
        // between the notes of the two actions.
        dialog.SetLifeCycle(this);
        (dialog.likeAction, dialog.unlikeAction) = (Note("like").Invoke, Note("unlike").Invoke);
        dialog.Show();
        Click("AppRatingStandardDialog.Like");
        // Only the first click counts. This one and the Unlike add nothing to Heard, since the
        // panel is already on its way out.
        Click("AppRatingStandardDialog.Like");
        Click("AppRatingStandardDialog.Unlike");
        LetExitEnd();

        Assert.Equal(["prepared", "shown", "like", "dismissed", "dismissed"], Heard);
        Assert.False(IsShown("Standard"));
    }

    [Theory]
    [InlineData(false, "Play", "Enjoying the stories?\nRate us in the store.")]
    [InlineData(true, "Play", "Enjoying the stories?\nRate us in Play.")]
    [InlineData(true, null, "Enjoying the stories?\nRate us in .")]
    public void OnlyATextSourceChangesTheTemplatesTexts(bool hasSource, string? store, string expected)
    {
        var dialog = Open<TrelvanMinimizedRatingBehaviour>("Rating/Minimized");
        // Without a source the template's wording stays, whatever the store name. With one, a null
        // store name leaves a gap: "Rate us in .".
        dialog.SetI18N(hasSource ? Player.Sdk.GetPreparedI18N() : null);
        dialog.AppStoreName = store;
        dialog.Show();
        Assert.Equal(expected, TextOf("AppRatingMinimizedDialog.Text"));
    }

    [Theory]
    [InlineData("YellowG", "apprating_star_hightlight_yellow_g", "apprating_star_nomal_yellow_g")]
    [InlineData("MagicBlue", "star_hightlight_magic_blue", "star_nomal_magic_blue")]
    [InlineData("Normal", "rate", "empty_rate")]
    public void TheFormShowsItsScoreAndForgetsItAtTheNextShowing(string style, string lit, string dark)
    {
        var form = Open<TrelvanStandardNegativeSubmitRatingBehaviour>("Rating/Feedback");
        // The label's text selects the pair of sprites, so it is set before Show.
        form.SceneObject.FindBelow("StyleType")!.Get<Label>()!.Text = style;
        form.confirmAction = () => Heard.Add($"{form.rate}: {form.GetContent()}");
        form.Show();
        Click(Form + "Rating4");
        // A direct press replaces the score of 4 by 2, so stars 1 and 2 are lit and 3 to 5 dark.
        form.RatingButtonPress(Shown<Button>(Form + "Rating2"));
        Shown<InputField>(Form + "TextView").Text = "Too short";
        Assert.Equal([lit, lit, dark, dark, dark], Enumerable.Range(1, 5).Select(star => SpriteOf(Form + "Rating" + star)));
        Click(Form + "Confirm");
        LetExitEnd();
        // Unlike the standard dialog, the form stays up after its button. After the next Show its
        // rate is 0 and its text empty.
        Assert.True(IsShown("Feedback"));

        form.Show();
        Click(Form + "Confirm");
        Assert.Equal(["2: Too short", "0: "], Heard);
        Assert.Equal(dark, SpriteOf(Form + "Rating1"));
    }
}
