namespace Hushery.Engine;

/// <summary>The downloaded bundles on disk, one version of each. The folder may be deleted at any time.</summary>
public static class BundleCache
{
    private const string PartEnding = ".part";

    // Escaping leaves none of these in a name.
    private const char VersionMark = '@';

    public static string Folder => Path.Combine(Folders.Cache, "bundles");

    public static bool Has(string address, uint version) => File.Exists(PathOf(address, version));

    /// <summary>For a bundle that is whole, and still of no use.</summary>
    public static void Drop(string address, uint version) => Delete(PathOf(address, version));

    /// <summary>Where that version lies once it is cached. Folder and query of the address don't count: they change with every release.</summary>
    public static string PathOf(string address, uint version) => Path.Combine(Folder, $"{Uri.EscapeDataString(NameOf(address))}{VersionMark}{version}");

    /// <summary>Removes what broken-off downloads left. For the start, before any request.</summary>
    public static void RemoveLeftovers() => DeleteAll(Folder, $"*{PartEnding}", _ => true);

    /// <summary>The hashed name that an address ends in.</summary>
    internal static string NameOf(string address)
    {
        var path = address.Split('?', 2)[0];
        return path[(path.LastIndexOf('/') + 1)..];
    }

    /// <summary>A new name beside a cached file: two requests may fetch the same bundle.</summary>
    internal static string PartFor(string cached) => $"{cached}.{Guid.NewGuid():N}{PartEnding}";

    /// <summary>Gives a checked download its name, in place of all other versions.</summary>
    internal static void Keep(string part, string cached)
    {
        File.Move(part, cached, overwrite: true);
        var name = Path.GetFileName(cached);
        DeleteAll(Path.GetDirectoryName(cached)!, $"{name[..name.LastIndexOf(VersionMark)]}{VersionMark}*",
            other => other != cached && !other.EndsWith(PartEnding, StringComparison.Ordinal));
    }

    /// <summary>A file that can't be deleted only takes room.</summary>
    internal static void Delete(string path) => Tidy(() => Files.Delete(path));

    private static void DeleteAll(string folder, string pattern, Func<string, bool> goes) => Tidy(() =>
    {
        if (Directory.Exists(folder))
            foreach (var path in Directory.GetFiles(folder, pattern).Where(goes))
                Delete(path);
    });

    private static void Tidy(Action step)
    {
        try
        {
            step();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The bundle cache can't be tidied: {e.Message}");
        }
    }
}
