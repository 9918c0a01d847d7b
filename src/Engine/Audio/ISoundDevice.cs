namespace Hushery.Engine;

/// <summary>What the engine needs of a sound device. <see cref="SoundSource"/> keeps the state and the time.</summary>
public interface ISoundDevice
{
    /// <summary>Starts a clip from its beginning. The device forgets a voice that has played to its end.</summary>
    ISoundVoice Play(SoundClip clip, float volume, bool loop);

    /// <summary>Frees what the device had stored in <see cref="SoundClip.DeviceHandle"/>.</summary>
    void Release(object handle);
}

/// <summary>One clip being played.</summary>
public interface ISoundVoice
{
    float Volume { set; }
    bool Loop { set; }
    void Stop();
}
