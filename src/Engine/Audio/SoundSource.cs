namespace Hushery.Engine;

/// <summary>Plays one clip at a time. Its state follows the clock, so that it is the same with and without a sound device.</summary>
public sealed class SoundSource : Component
{
    private ISoundVoice? voice;
    private double startedAt;
    private SoundClip? clip;
    private float volume = 1;
    private bool loop;

    /// <summary>Another clip stops the one that plays.</summary>
    [Setting]
    public SoundClip? Clip
    {
        get => clip;
        set
        {
            if (value == clip)
                return;
            Stop();
            clip = value;
        }
    }

    /// <summary>From 0 to 1.</summary>
    [Setting]
    public float Volume
    {
        get => volume;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (value == volume)
                return;
            volume = value;
            if (voice != null)
                voice.Volume = value;
        }
    }

    [Setting]
    public bool Loop
    {
        get => loop;
        set
        {
            if (value == loop)
                return;
            // A clip that no longer loops still plays its present round; one that has ended doesn't begin again.
            if (IsPlaying)
                startedAt = Now - Position;
            else
                Stop();
            loop = value;
            if (voice != null)
                voice.Loop = value;
        }
    }

    public bool IsPlaying => voice != null && clip.Exists() && (loop || Now - startedAt < clip.Length);

    /// <summary>Seconds into the clip.</summary>
    public float Position => IsPlaying ? (float)((Now - startedAt) % clip!.Length) : 0;

    private static double Now => Time.Clock.RealSeconds;

    /// <summary>Plays from the beginning, also while playing.</summary>
    public void Play()
    {
        Stop();
        if (!clip.Exists() || !Enabled || !SceneObject.ActiveInTree)
            return;
        startedAt = Now;
        voice = Sound.Device.Play(clip, volume, loop);
    }

    public void Stop()
    {
        voice?.Stop();
        voice = null;
    }

    protected override void OnDisable() => Stop();
}
