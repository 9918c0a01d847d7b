using System.Text;

namespace Hushery.Packer;

/// <summary>Reads what people write.</summary>
internal static class SourceText
{
    /// <summary>The lines of a text file. Null, and a mistake told, when it isn't UTF-8.</summary>
    public static string[]? ReadLines(string file, Mistakes mistakes)
    {
        var lines = File.ReadAllLines(file);
        // What can't be decoded has become this sign.
        var damaged = Array.FindIndex(lines, line => line.Contains((char)Rune.ReplacementChar.Value));
        if (damaged < 0)
            return lines;
        mistakes.Add(file, damaged + 1, "this file is not UTF-8: save it so in your editor");
        return null;
    }
}
