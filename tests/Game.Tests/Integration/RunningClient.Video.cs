using Hushery.DeviceServices;

namespace Hushery.Game.Tests.Integration;

// What a player does with a rewarded video.
internal sealed partial class RunningClient
{
    public const string NoVideo = "There's no video to watch yet.";

    /// <summary>Sits through the video that is up or about to come, and closes it.</summary>
    public void WatchVideo()
    {
        SeesSheet("Test video");
        for (var second = 0; second < TestVideo.Seconds; second++)
            Step(1);
        PressOnSheet("Close");
        Run(0.1f);
    }

    public void SkipVideo()
    {
        PressOnSheet("Skip");
        Run(0.1f);
    }
}
