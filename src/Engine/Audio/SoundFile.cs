namespace Hushery.Engine;

/// <summary>Tells a sound file's length without decoding it.</summary>
internal static class SoundFile
{
    private static readonly int[] Mpeg1Rates = [0, 32, 40, 48, 56, 64, 80, 96, 112, 128, 160, 192, 224, 256, 320];
    private static readonly int[] Mpeg2Rates = [0, 8, 16, 24, 32, 40, 48, 56, 64, 80, 96, 112, 128, 144, 160];

    /// <summary>Null when the data is no MP3 sound.</summary>
    public static float? Seconds(ReadOnlySpan<byte> data)
    {
        var at = 0;
        if (data.Length > 10 && data.StartsWith("ID3"u8))
            at = 10 + (data[6] << 21 | data[7] << 14 | data[8] << 7 | data[9]);
        double seconds = 0;
        while (at + 4 <= data.Length)
        {
            if (!TryFrame(data[at..], out var size, out var length))
            {
                // Between tag and sound there may be padding; after the sound come other tags.
                if (seconds > 0)
                    break;
                at++;
                continue;
            }
            // A frame that only describes the others makes no sound.
            var frame = data.Slice(at, Math.Min(size, data.Length - at));
            if (seconds > 0 || frame.IndexOf("Xing"u8) < 0 && frame.IndexOf("Info"u8) < 0)
                seconds += length;
            at += size;
        }
        return seconds > 0 ? (float)seconds : null;
    }

    private static bool TryFrame(ReadOnlySpan<byte> data, out int size, out double seconds)
    {
        size = 0;
        seconds = 0;
        int version = data[1] >> 3 & 3, layer = data[1] >> 1 & 3, rate = data[2] >> 4, frequency = data[2] >> 2 & 3;
        if (data[0] != 0xFF || data[1] < 0xE0 || version == 1 || layer != 1 || rate is 0 or 15 || frequency == 3)
            return false;
        var mpeg1 = version == 3;
        var samplesPerSecond = (frequency switch { 0 => 44100, 1 => 48000, _ => 32000 }) / (mpeg1 ? 1 : version == 2 ? 2 : 4);
        var kilobits = (mpeg1 ? Mpeg1Rates : Mpeg2Rates)[rate];
        size = (mpeg1 ? 144 : 72) * kilobits * 1000 / samplesPerSecond + (data[2] >> 1 & 1);
        seconds = (mpeg1 ? 1152.0 : 576) / samplesPerSecond;
        return true;
    }
}
