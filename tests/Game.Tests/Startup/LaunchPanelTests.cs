/*
 * Runs the whole client and checks the panels that change with time: the maintenance countdown,
 * the running update and the notice after it. Each test starts a RunningClient, drives it by
 * simulated seconds or by the text it shows, and reads the result from labels, stored values or
 * Lua.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Integration;

namespace Hushery.Game.Tests.Startup;

/// <summary>The panels of the loading form that move by themselves.</summary>
public sealed class LaunchPanelTests : IDisposable
{
    private readonly RunningClient client = new();

    public void Dispose() => client.Dispose();

    /// <summary>
    /// The digits are three for hours, two for minutes and two for seconds: 3725 seconds are
    /// 1:02:05, so 0010205. 360000 seconds are 100 hours, the first value that needs the third hour
    /// digit and with it img7.
    /// </summary>
    [Theory]
    [InlineData(3725, "0010205", "0010204")]
    [InlineData(360000, "1000000", "0995959")]
    [InlineData(3, "0000003", "0000002")]
    public void MaintenanceCountsDownFromTheFirstSecond(int seconds, string first, string second)
    {
        client.SeesTheEnd();
        UGUI.CUIManager.Instance.OpenForm(UIFormName.LoadingForm, false, true, false);
        LaunchLoadingForm.Current!.SetPanel(EnumUpdate.MaintenancePanel, "From {0} to {1}", seconds.ToString(), 0);
        Assert.Equal(first, Digits());
        client.Run(1.3f);
        Assert.Equal(second, Digits());
        Assert.Equal(seconds >= 360000, SceneObject.Find("img7") != null);
        // Together with the 1.3 seconds before, 3.3 seconds have passed, so just the countdown
        // from 3 has run out.
        client.Run(2);
        Assert.Equal(seconds == 3, RunningClient.Text.Contains("We are almost back."));
    }

    [Fact]
    public void ARunningUpdateEndsWithANoticeThatAnswersOnce()
    {
        LuaHelper.isHotUpdate = true;
        client.Sees("V 1.5.7");
        Assert.Equal(EnumUpdate.UpdateRunningPanel, LaunchLoadingForm.Current!.CurUI);
        client.Sees("100%");
        // The bar is full, but the version is stored with a delay, so it must still be missing
        // here.
        Assert.Equal("", KeyValueStore.GetText("updateVersion"));
        client.Run(0.6f);
        Assert.Equal("1.0.0", KeyValueStore.GetText("updateVersion"));
        // Counts the closings of the loading form, so that the second press can be shown to do
        // nothing.
        client.Lua("answers = 0 host.patch(host.UGUI.CUIManager, 'CloseForm', function(_, path) answers = answers + (path == host.UIFormName.LoadingForm and 1 or 0) end)");
        client.Press("OK");
        client.Press("OK");
        Assert.Equal(1, client.Lua("return answers"));
        Assert.Contains(RunningClient.FirstScreen, RunningClient.Text);
    }

    [Fact]
    public void AfterAHotUpdateAnotherAccountComesToTheLibrary()
    {
        LuaHelper.isHotUpdate = true;
        client.Sees("Everything is up to date.");
        client.Press("OK");
        client.SeesTheEnd();
        client.SwitchTo("Google", "Ann");
    }

    /// <summary>
    /// Timetext7 is the leftmost digit and Timetext1 the last, hence the reversed range. Templates
    /// bear the same names and would make Single throw.
    /// </summary>
    private static string Digits() => string.Concat(Enumerable.Range(1, 7).Reverse().Select(place =>
        ObjectRegistry.All<Label>().Single(label => label.SceneObject.Name == "Timetext" + place && !label.SceneObject.IsTemplate).Text));
}
