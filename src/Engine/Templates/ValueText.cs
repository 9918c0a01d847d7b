/*
 * Turns text into boxed values, independent of the machine's culture. Read tries the table of
 * Readers first, then enumerations, then the general conversion. Vectors and the like go through
 * Numbers, which checks how many there are; Position, Angles and Scale allow shorter forms, where
 * a missing z is 0 for a position and 1 for a scale. Bad text raises a FormatException, which
 * SettingsReader.Try turns into an error with its place.
 */
using System.Globalization;
using System.Numerics;

namespace Hushery.Engine;

/// <summary>Reads plain values from text: numbers, switches, enumerations, vectors, colours.</summary>
internal static class ValueText
{
    private static readonly char[] Blanks = [' ', '\t', '\r', '\n'];

    /// <summary>
    /// "is var n" always matches and only names the array within the expression, so the default
    /// branches are never reached. Padding takes whole numbers and cuts off fractions: 2.7 becomes
    /// 2.
    /// </summary>
    private static readonly Dictionary<Type, Func<string, object>> Readers = new()
    {
        [typeof(string)] = text => text,
        [typeof(bool)] = text => bool.TryParse(text, out var value) ? value : throw new FormatException($"'{text}' is neither true nor false"),
        // The general conversion would read "0,5" as 5.
        [typeof(float)] = text => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : throw new FormatException($"'{text}' is no number"),
        [typeof(Vector2)] = text => Numbers(text, 2) is var n ? new Vector2(n[0], n[1]) : default,
        [typeof(Vector3)] = text => Numbers(text, 3) is var n ? new Vector3(n[0], n[1], n[2]) : default,
        [typeof(Vector4)] = text => Numbers(text, 4) is var n ? new Vector4(n[0], n[1], n[2], n[3]) : default,
        [typeof(Rect)] = text => Numbers(text, 4) is var n ? new Rect(n[0], n[1], n[2], n[3]) : default,
        [typeof(Padding)] = text => Numbers(text, 4) is var n ? new Padding((int)n[0], (int)n[1], (int)n[2], (int)n[3]) : default!,
        [typeof(Quaternion)] = text => Transform.FromAngles(Numbers(text, 3) is var n ? new Vector3(n[0], n[1], n[2]) : default),
        [typeof(Color)] = text => ReadColor(text),
        [typeof(Color32)] = text => (Color32)ReadColor(text),
    };

    /// <summary>
    /// SettingsReader asks this before it calls Read, so a type added to Readers can be used in
    /// settings without further changes.
    /// </summary>
    public static bool CanRead(Type type) => type.IsEnum || type.IsPrimitive || type == typeof(decimal) || Readers.ContainsKey(type);

    /// <summary>The value; a <see cref="FormatException"/> says what is wrong with the text.</summary>
    public static object Read(Type type, string text)
    {
        if (Readers.TryGetValue(type, out var read))
            return read(text);
        // Case doesn't matter. Enum.TryParse also accepts numbers and several names with commas
        // between them.
        if (type.IsEnum)
            return Enum.TryParse(type, text, true, out var value) ? value
                : throw new FormatException($"'{text}' is none of {string.Join(", ", Enum.GetNames(type))}");
        try
        {
            return Convert.ChangeType(text.Trim(), type, CultureInfo.InvariantCulture);
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            // Overflow is reported like bad text: "300" for a byte is no Byte.
            throw new FormatException($"'{text}' is no {type.Name}");
        }
    }

    /// <summary>Exactly so many numbers, parted by blanks.</summary>
    public static float[] Numbers(string text, params ReadOnlySpan<int> counts)
    {
        // Runs of blanks count as one, line breaks included, so empty text has no parts and is
        // refused.
        var parts = text.Split(Blanks, StringSplitOptions.RemoveEmptyEntries);
        // The message names the last count, so callers list the largest last: for 1, 2, 3 it asks
        // for 3 numbers.
        if (!counts.Contains(parts.Length))
            throw new FormatException($"'{text}' should be {counts[^1]} numbers with blanks between them");
        return Array.ConvertAll(parts, part => (float)Read(typeof(float), part));
    }

    /// <summary>Two or three numbers.</summary>
    public static Vector3 Position(string text) => Numbers(text, 2, 3) is var n ? new Vector3(n[0], n[1], n.Length > 2 ? n[2] : 0) : default;

    /// <summary>Degrees: one number turns about z, three about x, y and z.</summary>
    public static Vector3 Angles(string text) => Numbers(text, 1, 3) is var n && n.Length == 1 ? new Vector3(0, 0, n[0]) : new Vector3(n[0], n[1], n[2]);

    /// <summary>One number for all directions, two, or three.</summary>
    public static Vector3 Scale(string text) => Numbers(text, 1, 2, 3) is var n && n.Length == 1 ? new Vector3(n[0]) : new Vector3(n[0], n[1], n.Length > 2 ? n[2] : 1);

    /// <summary>
    /// Serves both colour types; Color32 is converted from this result.
    /// </summary>
    private static Color ReadColor(string text) =>
        Color.TryParse(text, out var color) ? color : throw new FormatException($"'{text}' is no colour: write #RRGGBB, #RRGGBBAA or a colour's name");
}
