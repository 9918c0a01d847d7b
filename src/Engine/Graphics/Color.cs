/*
 * Holds a colour as floats, with products, blending by way of Vector4, and conversion from and to
 * text. Nothing here clamps the parts, so a product may leave the range of 0 to 1 until the
 * conversion to Color32 cuts it off. Text passes through Color32 both ways and so keeps only 8
 * bits for each part.
 */
using System.Globalization;
using System.Numerics;

namespace Hushery.Engine;

/// <summary>A colour of four floats from 0 to 1. Alpha is straight.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);
    public static readonly Color Red = new(1, 0, 0);
    public static readonly Color Green = new(0, 1, 0);
    public static readonly Color Blue = new(0, 0, 1);
    public static readonly Color Yellow = new(1, 0.92f, 0.016f);
    public static readonly Color Cyan = new(0, 1, 1);
    public static readonly Color Magenta = new(1, 0, 1);
    public static readonly Color Grey = new(0.5f, 0.5f, 0.5f);

    /// <summary>
    /// Names are found in any case. Some differ from the fields above: "green" has 128 of 255,
    /// while Green is at full strength.
    /// </summary>
    private static readonly Dictionary<string, Color32> Names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = new(255, 255, 255),
        ["black"] = new(0, 0, 0),
        ["red"] = new(255, 0, 0),
        ["green"] = new(0, 128, 0),
        ["blue"] = new(0, 0, 255),
        ["yellow"] = new(255, 255, 0),
        ["cyan"] = new(0, 255, 255),
        ["magenta"] = new(255, 0, 255),
        ["grey"] = new(128, 128, 128),
        ["gray"] = new(128, 128, 128),
        ["orange"] = new(255, 165, 0),
        ["purple"] = new(128, 0, 128),
        ["brown"] = new(165, 42, 42),
        ["silver"] = new(192, 192, 192),
        ["lime"] = new(0, 255, 0),
        ["navy"] = new(0, 0, 128),
        ["teal"] = new(0, 128, 128),
        ["olive"] = new(128, 128, 0),
        ["maroon"] = new(128, 0, 0),
        ["clear"] = new(0, 0, 0, 0),
    };

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);
    /// <summary>
    /// Scales alpha along with the rest; WithAlpha changes alpha alone.
    /// </summary>
    public static Color operator *(Color a, float b) => new(a.R * b, a.G * b, a.B * b, a.A * b);

    /// <summary>
    /// The clamp keeps the result between both ends: a t of 1.5 gives the second colour.
    /// </summary>
    public static Color Lerp(Color from, Color to, float t) => FromVector(Vector4.Lerp(from.ToVector(), to.ToVector(), Math.Clamp(t, 0, 1)));

    public Vector4 ToVector() => new(R, G, B, A);
    public static Color FromVector(Vector4 v) => new(v.X, v.Y, v.Z, v.W);

    /// <summary>Reads "#" with six or eight hexadecimal digits, or a colour's name.</summary>
    public static bool TryParse(string? text, out Color color)
    {
        // Set before any check, so a text that can't be read leaves white.
        color = White;
        text = text?.Trim();
        if (string.IsNullOrEmpty(text))
            return false;
        if (text[0] != '#')
        {
            // On a miss the value is all zeros, which would be transparent, so it is only taken
            // over when the name is known.
            var known = Names.TryGetValue(text, out var named);
            if (known)
                color = named;
            return known;
        }
        // The lengths count the "#". AllowHexSpecifier alone admits neither signs nor spaces among
        // the digits.
        if (text.Length is not (7 or 9) || !uint.TryParse(text.AsSpan(1), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value))
            return false;
        // Six digits get a full alpha at the end: 336699 becomes 336699FF, which the shifts below
        // split into 33, 66, 99 and FF.
        if (text.Length == 7)
            value = value << 8 | 0xFF;
        color = new Color32((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value);
        return true;
    }

    /// <summary>The colour as "#RRGGBBAA".</summary>
    public override string ToString()
    {
        // The conversion clamps and rounds, so Grey, with 127.5 in each part, is written as
        // #808080FF.
        Color32 c = this;
        return $"#{c.R:X2}{c.G:X2}{c.B:X2}{c.A:X2}";
    }
}
