using Hushery.Engine;
using Raylib_cs;

namespace Hushery.Desktop;

/// <summary>Plays a short clip, which is decoded once for all its voices.</summary>
internal sealed class EffectVoice : Voice
{
    private readonly EffectData data;
    private readonly Raylib_cs.Sound sound;

    public EffectVoice(SoundClip clip)
    {
        data = (EffectData)(clip.DeviceHandle ??= new EffectData(clip));
        // The library plays a sound once at a time; each voice needs its own name for it. A damaged one would crash it.
        if (Raylib.IsSoundValid(data.Sound))
            sound = Raylib.LoadSoundAlias(data.Sound);
    }

    public override bool IsValid => Raylib.IsSoundValid(sound);

    protected override bool IsPlaying => Raylib.IsSoundPlaying(sound);

    public override void Start() => Raylib.PlaySound(sound);

    public override bool Uses(object handle) => handle == data;

    protected override void SetVolume(float volume) => Raylib.SetSoundVolume(sound, volume);

    protected override void Free() => Raylib.UnloadSoundAlias(sound);
}

/// <summary>A clip's decoded sound.</summary>
internal sealed class EffectData
{
    public unsafe EffectData(SoundClip clip)
    {
        using var type = Voice.FileType.ToAnsiBuffer();
        fixed (byte* bytes = clip.Data)
        {
            var wave = Raylib.LoadWaveFromMemory(type.AsPointer(), bytes, clip.Data.Length);
            Sound = Raylib.LoadSoundFromWave(wave);
            Raylib.UnloadWave(wave);
        }
    }

    public Raylib_cs.Sound Sound { get; }

    public void Free() => Raylib.UnloadSound(Sound);
}
