/*
 * Checks how long a decoded sound lasts and how a sound source keeps its place in a clip. The
 * decoding rows expect a length for MP3 frames and null for the other data, while the playing test
 * moves time itself with Loop.Step. Process state is shared between tests, so it is cleared before
 * and after each one.
 */
using System.Text;

namespace Hushery.Engine.Tests;

public sealed class SoundTests : IDisposable
{
    public SoundTests() => ProcessState.ClearAll();

    public void Dispose() => ProcessState.ClearAll();

    /// <summary>The seconds that a file lasts, or null for what is no sound.</summary>
    public static TheoryData<string, byte[], float?> Files => new()
    {
        // Frames of 1152 samples at 44.1 kHz; the first only describes the others.
        { "tagged", [.. "ID3"u8, 4, 0, 0, 0, 0, 0, 5, 1, 2, 3, 4, 5, .. Mp3Frame("Info"), .. Mp3Frame(""), .. Mp3Frame("")], 0.0522f },
        { "no sound", [.. "no sound at all"u8], null },
        { "Ogg", [.. "OggS"u8, .. new byte[24], .. "\u0001vorbis"u8, 0, 0, 0, 0, 1, 0, 0, 0, 1, .. new byte[30]], null },
        { "one sample a second", [.. "RIFF----WAVEfmt "u8, 16, 0, 0, 0, 1, 0, 1, 0, 1, 0, 0, 0, 1, 0, 0, 0, 1, 0, 8, 0, .. "data"u8, 0, 16, 0, 0, .. new byte[4096]], null },
    };

    /// <summary>
    /// Only the two frames after the Info frame count: 2 * 1152 / 44100 = 0.0522 s. The file's name
    /// stands on both sides so that a failure shows its row.
    /// </summary>
    [Theory]
    [MemberData(nameof(Files))]
    public void OnlyAnMp3FileIsASound(string file, byte[] data, float? seconds) =>
        Assert.Equal((file, seconds), (file, SoundClip.Decode(data) is { } clip ? MathF.Round(clip.Length, 4) : null));

    [Fact]
    public void ASourceKeepsTimeWithoutADevice()
    {
        var source = new SceneObject().AddComponent<SoundSource>();
        source.Play();
        Assert.False(source.IsPlaying);
        // 125 frames of 1152 samples at 48 kHz last 3 s.
        source.Clip = SoundClip.Decode(ThreeSeconds());
        source.Play();
        Loop.Step(2);
        Assert.Equal((true, 2), (source.IsPlaying, source.Position));
        // Playing again starts from 0. Going on from 2 would pass the end at 3 and stop.
        source.Play();
        Loop.Step(2);
        Assert.True(source.IsPlaying);
        source.Loop = true;
        // A looping clip wraps round: 2 + 2 - 3 = 1.
        Loop.Step(2);
        Assert.Equal((true, 1), (source.IsPlaying, source.Position));
        source.Loop = false;
        // 1 + 1.9 = 2.9 is still within the clip; 0.2 more passes its end.
        Loop.Step(1.9f);
        Assert.True(source.IsPlaying);
        Loop.Step(0.2f);
        Assert.False(source.IsPlaying);
    }

    /// <summary>Frames of 1152 samples at 48 kHz.</summary>
    private static byte[] ThreeSeconds() => [.. Enumerable.Repeat<byte[]>([0xFF, 0xFB, 0x14, 0, .. new byte[92]], 125).SelectMany(frame => frame)];

    private static byte[] Mp3Frame(string mark)
    {
        var frame = new byte[417];
        new byte[] { 0xFF, 0xFB, 0x90, 0x00 }.CopyTo(frame, 0);
        // An empty mark writes nothing, which leaves a frame that counts as sound.
        Encoding.ASCII.GetBytes(mark).CopyTo(frame, 36);
        return frame;
    }
}
