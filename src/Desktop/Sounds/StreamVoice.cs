using System.Runtime.InteropServices;
using Hushery.Engine;
using Raylib_cs;

namespace Hushery.Desktop;

/// <summary>Plays a long or looping clip, decoding it as it goes.</summary>
internal sealed class StreamVoice : Voice
{
    // The library reads the file's bytes for as long as it plays.
    private readonly GCHandle bytes;
    private Music music;

    public unsafe StreamVoice(SoundClip clip)
    {
        bytes = GCHandle.Alloc(clip.Data, GCHandleType.Pinned);
        using var type = FileType.ToAnsiBuffer();
        music = Raylib.LoadMusicStreamFromMemory(type.AsPointer(), (byte*)bytes.AddrOfPinnedObject(), clip.Data.Length);
    }

    public override bool IsValid => Raylib.IsMusicValid(music);

    protected override bool IsPlaying => Raylib.IsMusicStreamPlaying(music);

    public override void Start() => Raylib.PlayMusicStream(music);

    protected override void Feed()
    {
        music.Looping = Loop;
        Raylib.UpdateMusicStream(music);
    }

    protected override void SetVolume(float volume) => Raylib.SetMusicVolume(music, volume);

    protected override void Free()
    {
        Raylib.UnloadMusicStream(music);
        bytes.Free();
    }
}
