/*
 * Checks the loading form's progress bar and its handling of a damaged cached picture, on a
 * StartedGame that has opened the form but has neither configuration nor login. The tests set
 * progress directly through the form, then step simulated frames and compare bar, texts and the
 * completion callback.
 */
using Hushery.Engine;
using UGUI;

namespace Hushery.Game.Tests.Startup;

public sealed class LoadingFormTests : IDisposable
{
    private readonly StartedGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheBarShowsOnceItHasBegunAndGoesBackOnlyWhenForced()
    {
        var form = game.Form;
        Assert.False(form.progressBar.SceneObject.ActiveSelf);
        form.SetProgress(0.8f, 0, false, 1);
        Assert.True(form.progressBar.SceneObject.ActiveSelf);
        // The value is kept rather than a number, because this part is about the direction: a
        // lower aim without force must leave the bar where it is.
        var reached = form.progressBar.Value;
        form.SetProgress(0.5f, 0, false, 1);
        Assert.Equal(reached, form.progressBar.Value);
        Assert.False(form.ResSizeText.SceneObject.ActiveSelf);

        form.SetProgress(0.5f, 0, true, 1);
        Assert.Equal(0.35f, form.progressBar.Value, 5);
    }

    /// <summary>
    /// The aim rises by 1/400 in each frame. The bar must move in each of them, by at least
    /// 0.00001, and never jump by more than 0.01.
    /// </summary>
    [Fact]
    public void TheBarFollowsAnAimThatRisesInEveryFrame()
    {
        var form = game.Form;
        form.RootCanvasGroup.Alpha = 1;
        form.StartLoading(null);
        for (var frame = 1; frame <= 200; frame++)
        {
            var before = form.progressBar.Value;
            form.DoProgress(frame / 400f, 0, false);
            StartedGame.Step();
            Assert.InRange(form.progressBar.Value - before, 1e-5f, 0.01f);
        }

        // Gives the bar time to catch up with the last aim, 200/400. The text shows 0.5 × 0.97,
        // which is 48.50%.
        StartedGame.Step(40);
        Assert.Equal("48.50%", form.Percentage.Text);
    }

    [Fact]
    public void LoadingEndsWithTheBarGone()
    {
        bool? ended = null;
        var form = game.Form;
        ABSystem.ui.BannerLoadOk = true;
        // There is no content to preload.
        MethodReplacement.Replace(typeof(AbUISystem).GetMethod(nameof(AbUISystem.PreLoad))!, (_, _) => null, this);
        MethodReplacement.Replace(typeof(AbUISystem).GetMethod(nameof(AbUISystem.IsPreLoadDone))!, (_, _) => true, this);
        form.RootCanvasGroup.Alpha = 1;
        form.StartLoading(complete => ended = complete);
        // 5 << 19 bytes are 2.5 MB. The share shown is 0.5 × 0.97 = 0.485, and 0.485 of 2.5 is
        // 1.2125, cut to 1.21.
        form.SetProgress(0.5f, 5 << 19, true, 0.97f);
        Assert.Equal(("48.50%", "1.21mb/2.50mb"), (form.Percentage.Text, form.ResSizeText.Text));

        Loop.Step(0.3f);
        Loop.Step(0.6f);
        Assert.Equal("97.00%", form.Percentage.Text);
        // The text has reached its 97% limit, yet the callback must wait for the remaining
        // stretch, which the next 60 frames cover.
        Assert.Null(ended);
        StartedGame.Step(60);
        Assert.Equal((true, false), (ended, form.progressBar.SceneObject.ActiveSelf));
    }

    [Theory]
    [InlineData("damaged")]
    [InlineData("")]
    public void ADamagedPictureIsForgottenAndTheFormOpens(string content)
    {
        var picture = GameUtility.WritablePath + "cache/book/loading/0.jpg";
        Files.WriteText(picture, content);
        // The text beside the picture and the stored version agree, so the version gives no reason
        // to drop the picture; its content has to.
        Files.WriteText(picture + ".txt", "1.5.7@1");
        KeyValueStore.SetText("LoadImageVersion", "1.5.7@1");
        // The form is already open from the start, so it has to close before it can open again and
        // meet the picture.
        CUIManager.Instance.CloseForm(UIFormName.LoadingForm);
        StartedGame.Step(2);

        CUIManager.Instance.OpenForm(UIFormName.LoadingForm, false, true, false);
        Assert.NotNull(game.Form.LoadingBG.Sprite);
        Assert.False(KeyValueStore.Has("LoadImageVersion") || Files.Exists(picture) || Files.Exists(picture + ".txt"));
    }
}
