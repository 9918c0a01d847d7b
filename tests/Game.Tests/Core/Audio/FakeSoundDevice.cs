using Hushery.Engine;

namespace Hushery.Game.Tests.Core.Audio;

/// <summary>Takes the sound device's place and keeps what it is given to play.</summary>
internal sealed class FakeSoundDevice : ISoundDevice
{
    public FakeSoundDevice() => Sound.Device = this;

    /// <summary>In the order of their start.</summary>
    public List<Voice> Voices { get; } = [];

    /// <summary>Those that have not been stopped; one that isn't looped may have ended.</summary>
    public IEnumerable<Voice> Sounding => Voices.Where(voice => voice.IsOn);

    public ISoundVoice Play(SoundClip clip, float volume, bool loop)
    {
        Voices.Add(new Voice { Clip = clip.Name, Volume = volume, Loop = loop });
        return Voices[^1];
    }

    public void Release(object handle) { }

    internal sealed class Voice : ISoundVoice
    {
        public required string Clip { get; init; }
        public float Volume { get; set; }
        public bool Loop { get; set; }
        public bool IsOn { get; private set; } = true;
        public void Stop() => IsOn = false;
    }
}
