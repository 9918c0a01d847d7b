using Hushery.Engine;

namespace Hushery.DeviceServices;

/// <summary>The one video behind every advertising network. It plays in the system sheet, and tells nothing inside a call.</summary>
/// <param name="exists">False when there is never a video.</param>
internal sealed class TestVideo(bool exists)
{
    public const float Seconds = 5;
    public const string NoVideo = "There is no video.";

    private const float SecondsToTheNext = 1;

    // From the show until the next video is ready.
    private bool isTaken;
    private Action? waiting;

    public bool IsAvailable => exists && !isTaken;

    /// <summary>Answers true once a video is available, and false when there will be none.</summary>
    public void Load(Action<bool> answer)
    {
        if (isTaken)
            waiting += () => answer(true);
        else
            MainThread.Post(() => answer(exists));
    }

    /// <summary>False when the viewer will hear that the show has failed.</summary>
    public bool Show(VideoViewer viewer)
    {
        if (!IsAvailable || SystemSheet.IsUp)
        {
            var reason = IsAvailable ? "Another sheet is up." : NoVideo;
            MainThread.Post(() => viewer.ShowFailed?.Invoke(reason));
            return false;
        }

        var page = SystemSheet.Show(new SheetPage("Test video: no advertiser is paid", "A word from Hushery")
        {
            Template = "Device/TestVideo",
            CancelLabel = "Skip",
        });
        isTaken = true;
        Tell(viewer.Opened, viewer.Started);
        MainThread.Post(() => Play(page, viewer, played: 0));
        return true;
    }

    // Each by itself, so that a listener that raises doesn't cost the later ones.
    private static void Tell(params ReadOnlySpan<Action?> listeners)
    {
        foreach (var listener in listeners)
        {
            if (listener != null)
                MainThread.Post(listener);
        }
    }

    // Asks the page in every frame: it can end in ways that tell nobody.
    private void Play(SheetHandle page, VideoViewer viewer, float played)
    {
        if (!page.IsOpen)
        {
            Tell(viewer.Closed);
            LoomUtil.QueueOnMainThread(_ => GetReady(), null, SecondsToTheNext);
            return;
        }

        if (played < Seconds && page.Middle is { } screen)
        {
            played = Math.Min(played + Time.UnscaledFrameTime, Seconds);
            screen.Get<TestVideoView>()!.Show(played);
            if (played == Seconds)
            {
                page.Change(ended => ended with { CancelLabel = "", MainAction = new("Close", _ => { }) });
                Tell(viewer.Ended, viewer.Rewarded);
            }
        }
        MainThread.Post(() => Play(page, viewer, played));
    }

    private void GetReady()
    {
        Tell(waiting);
        (isTaken, waiting) = (false, null);
    }
}
