using SkiaSharp;

namespace Hushery.Engine;

/// <summary>The fonts of the machine, which fill in for missing characters.</summary>
internal static class SystemFonts
{
    // In this order; after them any other font that is neither bold nor slanted.
    private static readonly string[] preferred = ["DejaVuSans.ttf", "DroidSansFallbackFull.ttf", "DroidSansFallback.ttf"];
    private static readonly string[] special = ["Bold", "Italic", "Oblique", "Light", "Thin", "Mono", "Condensed", "Serif", "Math"];

    // The graphics library's own search finds nothing on Linux, so the files are asked there.
    private static readonly Lazy<List<string>> files = new(() => OperatingSystem.IsLinux() ? FindFiles() : []);
    private static readonly Dictionary<string, FontFace?> opened = [];
    private static readonly Lazy<FontFace> standard = new(FindDefault);

    public static FontFace Default => standard.Value;

    /// <summary>A face with this character, or null.</summary>
    public static FontFace? Find(int character)
    {
        if (FindInFiles(character) is { } face)
            return face;
        var match = SKFontManager.Default.MatchCharacter(character);
        return match != null && Open(match.FamilyName, () => match) is { } found && found.Has(character) ? found : null;
    }

    /// <summary>Opened once for the process; null when the file is missing or no font.</summary>
    public static FontFace? FromFile(string file) => Open(file, () => SKTypeface.FromFile(file));

    private static FontFace? FindInFiles(int character)
    {
        foreach (var file in files.Value)
        {
            if (FromFile(file) is { } face && face.Has(character))
                return face;
        }
        return null;
    }

    private static FontFace FindDefault()
    {
        if (FindInFiles('A') is { } face)
            return face;
        if (files.Value.Count == 0 && OperatingSystem.IsLinux())
            Log.Error("There is no font below /usr/share/fonts: texts can't be shown.");
        return new FontFace(SKTypeface.Default);
    }

    private static FontFace? Open(string name, Func<SKTypeface?> open)
    {
        if (!opened.TryGetValue(name, out var face))
            opened.Add(name, face = open() is { UnitsPerEm: > 0 } typeface ? new FontFace(typeface) : null);
        return face;
    }

    private static List<string> FindFiles()
    {
        var options = new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true };
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        string[] folders = ["/usr/share/fonts", "/usr/local/share/fonts", Path.Combine(home, ".local/share/fonts"), Path.Combine(home, ".fonts")];
        return [.. folders.Where(Directory.Exists)
            .SelectMany(folder => Directory.EnumerateFiles(folder, "*.?t?", options))
            .Where(file => Path.GetExtension(file).ToLowerInvariant() is ".ttf" or ".otf" or ".ttc")
            .Where(file => !special.Any(word => Path.GetFileName(file).Contains(word, StringComparison.OrdinalIgnoreCase)))
            .OrderBy(file => Array.IndexOf(preferred, Path.GetFileName(file)) is >= 0 and var place ? place : preferred.Length)
            .ThenBy(file => file, StringComparer.Ordinal)];
    }
}
