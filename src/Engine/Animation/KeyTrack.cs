/*
 * Gives a track's value at a time by blending the keys on either side, and holds the first value
 * before the first key and the last after the last. The constructor sorts the keys and insists on
 * at least one, which At relies on.
 */
using System.Numerics;

namespace Hushery.Engine;

/// <summary>Values at points of time, with straight ways between them.</summary>
public sealed class KeyTrack
{
    private readonly (float Time, Vector4 Value)[] keys;

    public KeyTrack(IEnumerable<(float Time, Vector4 Value)> keys)
    {
        // The sort is stable: of keys with the same time, the one given last counts from that time
        // on, which makes a jump.
        this.keys = [.. keys.OrderBy(key => key.Time)];
        if (this.keys.Length == 0)
            throw new ArgumentException("A track needs a key.");
    }

    public Vector4 At(float time)
    {
        var next = 0;
        while (next < keys.Length && keys[next].Time <= time)
            next++;
        if (next == 0)
            return keys[0].Value;
        var (from, start) = keys[next - 1];
        if (next == keys.Length)
            return start;
        var (to, end) = keys[next];
        // Keys of 0 at 0 s and 10 at 2 s give 2.5 at 0.5 s. The divisor can't be 0, because the
        // next key lies after the time and the previous one doesn't.
        return Vector4.Lerp(start, end, (time - from) / (to - from));
    }

    /// <summary>Reads "time: value; time: value".</summary>
    internal static KeyTrack Parse(string text, Func<string, Vector4> readValue) =>
        new(text.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Select(key =>
        {
            // Only the first colon divides, so the value may hold more of them.
            var mark = key.IndexOf(':');
            if (mark < 0)
                throw new FormatException($"'{key}' should be a time, a colon and a value");
            return (ValueText.Numbers(key[..mark], 1)[0], readValue(key[(mark + 1)..]));
        }));
}
