using System.Buffers.Binary;
using System.Text;

namespace Hushery.Engine.Tests;

public sealed class SoundTests : IDisposable
{
    public SoundTests() => ProcessState.ClearAll();

    public void Dispose() => ProcessState.ClearAll();

    public static TheoryData<string, byte[], float> Files => new()
    {
        { "Wav", Wav(2), 2 },
        { "Ogg", Ogg(22050, 33075), 1.5f },
        // Frames of 1152 samples at 44.1 kHz; the first only describes the others.
        { "Mp3", [.. Encoding.ASCII.GetBytes("ID3"), 4, 0, 0, 0, 0, 0, 5, 1, 2, 3, 4, 5, .. Mp3Frame("Info"), .. Mp3Frame(""), .. Mp3Frame("")], 2 * 1152 / 44100f },
    };

    [Theory]
    [MemberData(nameof(Files))]
    public void ASoundFileTellsItsFormatAndLength(string format, byte[] data, float seconds)
    {
        var clip = SoundClip.Decode(data)!;
        Assert.Equal(format, clip.Format.ToString());
        Assert.Equal(seconds, clip.Length, 4);
    }

    [Fact]
    public void ASourceKeepsTimeWithoutADevice()
    {
        Assert.Null(SoundClip.Decode("no sound at all"u8.ToArray()));
        var source = new SceneObject().AddComponent<SoundSource>();
        source.Play();
        Assert.False(source.IsPlaying);
        source.Clip = SoundClip.Decode(Wav(2));
        source.Play();
        Loop.Step(1.5f);
        Assert.Equal((true, 1.5f), (source.IsPlaying, source.Position));
        source.Play();
        Loop.Step(1.5f);
        Assert.True(source.IsPlaying);
        source.Loop = true;
        Loop.Step(1.5f);
        Assert.Equal((true, 1), (source.IsPlaying, source.Position));
        source.Loop = false;
        Loop.Step(0.9f);
        Assert.True(source.IsPlaying);
        Loop.Step(0.2f);
        Assert.False(source.IsPlaying);
    }

    private static byte[] Wav(int seconds)
    {
        var data = new byte[44 + 8000 * seconds];
        "RIFF----WAVEfmt "u8.CopyTo(data);
        BinaryPrimitives.WriteUInt32LittleEndian(data.AsSpan(16), 16);
        BinaryPrimitives.WriteUInt32LittleEndian(data.AsSpan(28), 8000);
        "data"u8.CopyTo(data.AsSpan(36));
        BinaryPrimitives.WriteUInt32LittleEndian(data.AsSpan(40), (uint)(data.Length - 44));
        return data;
    }

    private static byte[] Ogg(uint rate, long samples)
    {
        var data = new byte[100];
        "OggS"u8.CopyTo(data);
        "\u0001vorbis"u8.CopyTo(data.AsSpan(28));
        BinaryPrimitives.WriteUInt32LittleEndian(data.AsSpan(40), rate);
        "OggS"u8.CopyTo(data.AsSpan(60));
        BinaryPrimitives.WriteInt64LittleEndian(data.AsSpan(66), samples);
        return data;
    }

    private static byte[] Mp3Frame(string mark)
    {
        var frame = new byte[417];
        new byte[] { 0xFF, 0xFB, 0x90, 0x00 }.CopyTo(frame, 0);
        Encoding.ASCII.GetBytes(mark).CopyTo(frame, 36);
        return frame;
    }
}
