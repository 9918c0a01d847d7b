/*
 * Takes every call and does nothing; all calls of Play return the same voice, which can be shared
 * because it holds no state.
 */
namespace Hushery.Engine;

/// <summary>Stands in where there is no sound device.</summary>
public sealed class SilentSoundDevice : ISoundDevice
{
    public ISoundVoice Play(SoundClip clip, float volume, bool loop) => Silence.Voice;

    public void Release(object handle) { }

    private sealed class Silence : ISoundVoice
    {
        public static readonly Silence Voice = new();

        public float Volume { set { } }
        public bool Loop { set { } }
        public void Stop() { }
    }
}
