/*
 * Keeps what is playing in one static list: it joins through Add, and Run moves it on each frame
 * and drops it once it has stopped.
 */
namespace Hushery.Engine;

/// <summary>Moves every playing clip once a frame, in game time.</summary>
public static class Animations
{
    private static readonly List<IAnimated> playing = [];

    static Animations() => ProcessState.Register(playing.Clear);

    public static void Run(float frameTime)
    {
        // What an event adds during the pass waits for the next frame; removal comes afterwards so
        // that the indexes hold.
        var count = playing.Count;
        for (var i = 0; i < count; i++)
            playing[i].Advance(frameTime);
        for (var i = playing.Count - 1; i >= 0; i--)
            if (!playing[i].IsPlaying)
                playing.RemoveAt(i);
    }

    internal static void Add(IAnimated animated)
    {
        // A clip stopped and started again between two runs is still listed, and a second entry
        // would move it at double speed.
        if (!playing.Contains(animated))
            playing.Add(animated);
    }
}
