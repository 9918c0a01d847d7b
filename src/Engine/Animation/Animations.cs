namespace Hushery.Engine;

/// <summary>Moves every playing clip once a frame, in game time.</summary>
public static class Animations
{
    private static readonly List<ClipPlayback> playing = [];

    static Animations() => ProcessState.Register(playing.Clear);

    public static void Run(float frameTime)
    {
        var count = playing.Count;
        for (var i = 0; i < count; i++)
            playing[i].Advance(frameTime);
        for (var i = playing.Count - 1; i >= 0; i--)
            if (!playing[i].IsPlaying)
                playing.RemoveAt(i);
    }

    internal static void Add(ClipPlayback playback)
    {
        if (!playing.Contains(playback)) playing.Add(playback);
    }
}
