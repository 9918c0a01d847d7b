/*
 * Plays short stories of calls and pauses against the loading screen and compares what shows after
 * each step. The stories tell that calls are counted, that the spinner follows the mask after
 * about a second, and that a plain wait gives up after about six. Show2 brings the spinner at once
 * and holds on longer.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Ui.Forms;

namespace Hushery.Game.Tests.Ui.Services;

public class WaitTests : FormTest
{
    /// <summary>Calls, or seconds to pass, each followed by what is seen: the mask, the spinner or both.</summary>
    [Theory]
    [InlineData("Show mask; 0.9 mask; Close -; 2 -")]
    [InlineData("Show mask; Show mask; Close mask; 1.1 mask+spinner; Close -")]
    [InlineData("Show mask; 1.1 mask+spinner; 4.8 mask+spinner; 0.3 -; Close -; Show mask")]
    [InlineData("Close -; Show mask; Close -")]
    [InlineData("Lock -; Show -; Close -; UnLock -; Show mask")]
    [InlineData("Show mask; 1.1 mask+spinner; Lock mask+spinner; Close mask+spinner; UnLock mask+spinner; Close -")]
    [InlineData("Show2 mask+spinner; 9 mask+spinner; Close2 -")]
    [InlineData("Show2 mask+spinner; Show mask+spinner; Close mask+spinner; Close2 -")]
    [InlineData("Show2 mask+spinner; Show mask+spinner; 7 mask+spinner; Close2 -; 7 -")]
    [InlineData("Show mask; Show2 mask+spinner; Close2 -; 1.1 spinner; 5.1 -")]
    public void MaskAndSpinner(string story)
    {
        var waiting = new SceneObject().AddComponent<UINetLoadingMgr>();
        foreach (var step in story.Split("; ").Select(step => step.Split(' ')))
        {
            // What is no number is taken as the name of a public method without parameters and
            // called by reflection.
            if (float.TryParse(step[0], out var seconds))
                Pass(seconds);
            else
                typeof(UINetLoadingMgr).GetMethod(step[0])!.Invoke(waiting, null);
            // The step's text stands on both sides, so it cannot decide the comparison but names
            // the failing step.
            Assert.Equal((string.Join(' ', step), step[1]), (string.Join(' ', step), Seen));
        }
    }

    private static string Seen
    {
        get
        {
            var form = Manager.GetForm<NetLoadingForm>(UIFormName.NetLoadingForm);
            // A form that is not open yields null, which counts as neither mask nor spinner and
            // reads as "-".
            string[] seen = [.. form?.mask.ActiveSelf == true ? ["mask"] : Array.Empty<string>(), .. form?.anima.IsPlaying == true ? ["spinner"] : Array.Empty<string>()];
            return seen.Length == 0 ? "-" : string.Join('+', seen);
        }
    }

    private static void Pass(float seconds)
    {
        // Short frames let the delays run out in between, as one long frame would not.
        for (var passed = 0f; passed < seconds; passed += 0.05f)
            Step(0.05f);
    }
}
