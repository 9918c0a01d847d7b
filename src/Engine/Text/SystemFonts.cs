using SkiaSharp;

namespace Hushery.Engine;

/// <summary>The fonts of the machine: the interface's own one, and those that fill in for missing characters.</summary>
internal static class SystemFonts
{
    private const string DefaultFile = "DejaVuSans.ttf";
    private static readonly string[] fallbackFiles = ["DroidSansFallbackFull.ttf", "DroidSansFallback.ttf"];

    private static readonly Lazy<FontFace> standard = new(() =>
        new FontFace(Open(DefaultFile) ?? SKTypeface.FromFamilyName(null) ?? throw new InvalidOperationException("The system has no font.")));

    // The graphics library's own search finds nothing on Linux, so files are asked there.
    private static readonly Lazy<FontFace[]> fallbacks = new(() =>
        [.. fallbackFiles.Select(Open).OfType<SKTypeface>().Take(1).Select(typeface => new FontFace(typeface))]);

    private static readonly Dictionary<string, FontFace> matches = [];

    public static FontFace Default => standard.Value;

    /// <summary>A face with this character, or null.</summary>
    public static FontFace? Find(int character)
    {
        if (Default.Has(character))
            return Default;
        foreach (FontFace face in fallbacks.Value)
        {
            if (face.Has(character))
                return face;
        }
        SKTypeface? match = SKFontManager.Default.MatchCharacter(character);
        if (match == null)
            return null;
        if (!matches.TryGetValue(match.FamilyName, out FontFace? found))
            matches.Add(match.FamilyName, found = new FontFace(match));
        return found.Has(character) ? found : null;
    }

    private static SKTypeface? Open(string fileName)
    {
        if (!OperatingSystem.IsLinux())
            return null;
        var options = new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true };
        string home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        string[] folders = ["/usr/share/fonts", "/usr/local/share/fonts", Path.Combine(home, ".local/share/fonts"), Path.Combine(home, ".fonts")];
        return folders.Where(Directory.Exists)
            .SelectMany(folder => Directory.EnumerateFiles(folder, fileName, options))
            .Select(file => SKTypeface.FromFile(file))
            .FirstOrDefault(typeface => typeface != null);
    }
}
