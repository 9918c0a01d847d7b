namespace Hushery.Engine;

/// <summary>Holds the sound device in use.</summary>
public static class Sound
{
    private static readonly ProcessWide<ISoundDevice> device = new(() => new SilentSoundDevice());

    public static ISoundDevice Device { get => device.Value; set => device.Value = value; }
}
