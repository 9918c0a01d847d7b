/*
 * Plays its clip on request through a playback of its own. Play does nothing without a clip or
 * while inactive, and isn't made up for later; disabling stops the clip.
 */
namespace Hushery.Engine;

/// <summary>Plays one clip on its object.</summary>
public sealed class ClipPlayer : Component
{
    private readonly ClipPlayback playback;

    public ClipPlayer() => playback = new ClipPlayback(this);

    [Setting]
    public AnimationClip? Clip { get; set; }

    public bool IsPlaying => playback.IsPlaying;

    /// <summary>Plays from the beginning.</summary>
    public void Play()
    {
        if (Clip != null && IsActive)
            playback.Start(Clip);
    }

    /// <summary>
    /// The object keeps the pose it has reached.
    /// </summary>
    public void Stop() => playback.Stop();

    protected override void OnDisable() => playback.Stop();
}
