using System.Globalization;
using System.Text.RegularExpressions;
using Hushery.Engine;

/// <summary>Story placeholders, other players' texts, and colours as text.</summary>
[ScriptVisible]
public static partial class StringUtils
{
    private const int LongestForeignText = 200;

    private const string ReplaceChunk = "return function(key) return logic.bookReadingMgr:ReplaceChar(key) end";

    /// <summary>The text as the script layer fills in its placeholders.</summary>
    public static string ReplaceChar(string? vStr)
    {
        if (string.IsNullOrEmpty(vStr))
            return "";
        // Without scripts there is nobody who knows the placeholders.
        if (!LuaManager.Instance.Exists() || LuaManager.Instance.GetLuaEnv() is not { } scripts)
            return vStr;

        var replace = (IScriptFunction)scripts.DoString(ReplaceChunk)[0]!;
        try
        {
            return replace.Call(vStr)[0] as string ?? "";
        }
        finally
        {
            replace.Release();
        }
    }

    /// <summary>What another player wrote, on one line and no longer than the client's own fields allow: it must not fill the screen.</summary>
    public static string Tame(string? text)
    {
        var line = LineBreaks().Replace(text ?? "", " ").Trim();
        return line.Length <= LongestForeignText ? line : line[..(LongestForeignText - (char.IsLowSurrogate(line[LongestForeignText]) ? 1 : 0))] + "…";
    }

    /// <summary>Eight hexadecimal digits: red, green, blue, alpha.</summary>
    public static string ColorToHex(Color color) => $"{Byte(color.R):X2}{Byte(color.G):X2}{Byte(color.B):X2}{Byte(color.A):X2}";

    public static Color HexToColor(string? hex)
    {
        if (string.IsNullOrEmpty(hex))
            return Color.White;

        return new Color(Part(0), Part(2), Part(4), Part(6));

        float Part(int at) => byte.Parse(hex.AsSpan(at, 2), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture) / 255f;
    }

    private static int Byte(float part) => (int)MathF.Round(part * 255);

    [GeneratedRegex(@"[\s\p{Cc}]+")]
    private static partial Regex LineBreaks();
}
