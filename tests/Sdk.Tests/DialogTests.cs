/*
 * Checks the error and loading dialogs in a simulated scene. A test first puts a copy of the
 * dialog under a canvas with ShowDialog, since the dialogs' static methods need an instance in the
 * scene, and then shows it through the SDK. Buttons are pressed by invoking their Clicked event,
 * and time passes only as Loop.Step or the player's waiting methods move it. What the game gets to
 * hear is collected in player.Heard.
 */
using Hushery.Engine;
using Hushery.LocalServices;
using Trelvan.SDK.Foundation;

namespace Hushery.Sdk.Tests;

public sealed class DialogTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance of the class for each test case, so no player is shared between
    /// cases.
    /// </summary>
    private readonly Player player = new();

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(Player.GameId, "Notice", "Sign-in failed. Check your connection and try again.", "Try again", "Exit")]
    [InlineData("10001100001", "Pemberitahuan", "Gagal masuk. Periksa koneksi Anda, lalu coba lagi.", "Coba lagi", "Keluar")]
    public void AFailedLoginCanBeTriedAgain(string gameId, string title, string message, string retry, string exit)
    {
        player.Begin(gameId);
        var dialog = ShowDialog();
        player.Initialize();
        // Both failures are used up before the dialog's retry, which then gets the normal reply
        // and can end in "logged in".
        for (var i = 0; i < 2; i++) player.Services.Prepare("/ums/member/binding/guest", PreparedReply.Status(500));
        player.LogIn();
        player.Sdk.ShowQuickLoginFailPanel(player.Error!, null, null);

        Assert.True(dialog.ActiveInTree);
        Assert.Equal(title, TextOf("ErrorTipDialog.Title"));
        Assert.Equal(message + "\nError Code:110602-4000", TextOf("ErrorTipDialog.Message"));
        Assert.Equal(retry, TextOf("ErrorTipDialog.OK.Text"));
        Assert.Equal(exit, TextOf("ErrorTipDialog.Close.Text"));
        Assert.Null(SceneObject.Find("ErrorTipDialog.Single.OK"));

        // Hit twice by a hasty player.
        for (var i = 0; i < 2; i++)
        {
            // The second click comes 0.05 s after the first, while the dialog is still leaving. It
            // must not start a second login, which the Single assertion at the end checks.
            SceneObject.Find("ErrorTipDialog.OK")!.Get<Button>()!.Clicked.Invoke();
            Loop.Step(0.05f);
        }
        Assert.True(dialog.ActiveInTree);
        // One frame that is longer than the whole exit.
        Loop.Step(1);
        Assert.False(dialog.ActiveInTree);
        player.Until(() => player.Heard.Last() == "logged in");
        // A second login would need time to show itself, so the count is taken only after another
        // second.
        player.Wait(1);
        Assert.Single(player.Heard, "logged in");
    }

    [Fact]
    public void EachShowingBeginsWithTheDefaults()
    {
        var dialog = ShowDialog();
        player.Initialize();
        // These settings are made before the dialog is shown and hold for one showing. After the
        // hiding, the second ShowDialog must again have a Cancel button and be closable.
        TrelvanCommonErrorDialog.HideCloseForDialog();
        TrelvanCommonErrorDialog.UnableCloseForDialog();
        TrelvanCommonErrorDialog.SetDismissActionForDialog(() =>
        {
            player.Heard.Add("dismissed");
            // The exception must not reach the test or keep the dialog from being hidden and shown
            // again.
            throw new InvalidOperationException("The game's own failure");
        });
        TrelvanCommonErrorDialog.ShowDialog("T", "M", "");
        Assert.Equal("M", TextOf("ErrorTipDialog.Message"));
        Assert.NotNull(SceneObject.Find("ErrorTipDialog.Single.OK"));
        Assert.Null(SceneObject.Find("ErrorTipDialog.Close"));
        Assert.False(dialog.GetBelow<TrelvanCommonErrorDialog>()!.CanClose());

        TrelvanCommonErrorDialog.HideDialog();
        Loop.Step(1);
        Assert.False(dialog.ActiveInTree);
        TrelvanCommonErrorDialog.ShowDialog("T", "M", "");

        Assert.Equal("dismissed", player.Heard.Last());
        Assert.True(dialog.GetBelow<TrelvanCommonErrorDialog>()!.CanClose());
        Assert.Equal("Cancel", TextOf("ErrorTipDialog.Close.Text"));
    }

    [Fact]
    public void AButtonActsWithoutAnAnimationToo()
    {
        var dialog = ShowDialog();
        player.Initialize();
        // With no controller there is no exit to wait for, so the click must hide the dialog and
        // run the close action without any Loop.Step.
        dialog.GetBelow<Animator>()!.Controller = null;
        TrelvanCommonErrorDialog.SetCloseActionForDialog(() => player.Heard.Add("cancelled"));
        TrelvanCommonErrorDialog.ShowDialog("T", "M", "");

        SceneObject.Find("ErrorTipDialog.Close")!.Get<Button>()!.Clicked.Invoke();
        Assert.False(dialog.ActiveInTree);
        Assert.Equal("cancelled", player.Heard.Last());
    }

    [Fact]
    public void AnEndedSessionShowsNoDialog()
    {
        var dialog = ShowDialog();
        player.Initialize();
        player.Sdk.ShowQuickLoginFailPanel(TrelvanError.Error("110102"), null, null);
        Assert.False(dialog.ActiveInTree);
    }

    [Fact]
    public void TheLoadingDialogWaitsHidden()
    {
        var dialog = ShowDialog("LoadingDialog");
        TrelvanCommonLoadingDialog.ShowDialog();
        Assert.True(dialog.ActiveInTree);
        TrelvanCommonLoadingDialog.HideDialog();
        Assert.False(dialog.ActiveInTree);
    }

    /// <summary>
    /// Despite its name this leaves the dialog hidden: it copies the prefab below a new canvas,
    /// runs one frame and asserts that the dialog has hidden itself.
    /// </summary>
    private static SceneObject ShowDialog(string name = "ErrorTipDialog")
    {
        var canvas = new SceneObject("Canvas");
        canvas.AddComponent<Canvas>();
        var dialog = SceneObject.Copy(Resources.Load<SceneObject>("TrelvanSDK/" + name)!, canvas.Transform);
        Loop.Step(0.02f);
        Assert.False(dialog.ActiveInTree);
        return dialog;
    }

    private static string TextOf(string name) => SceneObject.Find(name)!.Get<Label>()!.Text;
}
