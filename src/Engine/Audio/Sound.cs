namespace Hushery.Engine;

/// <summary>Holds the sound device in use.</summary>
public static class Sound
{
    static Sound() => ProcessState.Register(() => Device = new SilentSoundDevice());

    public static ISoundDevice Device { get; set; } = new SilentSoundDevice();
}
