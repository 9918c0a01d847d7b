using System.Security.Cryptography;
using Hushery.DeviceServices;
using Hushery.Engine;

namespace Hushery.Packer;

/// <summary>
/// Packs a folder of sources into what a publisher's servers deliver; docs/content.md describes both.
/// The texts that the client carries, and whatever else is built in, are those of <see cref="Folders.Content"/>.
/// </summary>
public static class ContentPacker
{
    /// <summary>Brings the target up to date, or raises a <see cref="PackException"/> with every mistake and leaves it as it is.</summary>
    /// <param name="key">Signs the scripts. No client runs them without.</param>
    public static PackResult Pack(string sampleFolder, string targetFolder, RSA? key = null)
    {
        var sample = Path.GetFullPath(sampleFolder);
        if (!Directory.Exists(sample))
            throw new PackException(new Mistake(sample, 0, "there is no such folder"));

        using var tree = new ServedTree(Path.GetFullPath(targetFolder));
        var mistakes = new Mistakes();
        var tables = new FixedTables(Path.Combine(sample, "tables"), Path.Combine(Folders.Content, "tables"), mistakes);
        var books = new BookSources(sample, mistakes).ReadAll();
        List<Asset> assets =
        [
            .. Asset.Below(Path.Combine(sample, "bundle"), "Assets/Bundle/"),
            .. tables.Assets,
            .. ScriptPackage.Assets(Path.Combine(sample, "scripts"), key, mistakes),
        ];
        var roots = new BundleRoots(assets, books, mistakes);
        CheckBuiltIn(mistakes);
        var pictures = new Pictures(Path.Combine(sample, "images"), books, tree, mistakes);
        var archive = new BookArchive(tree);
        Parallel.ForEach(books, book => archive.Add(book, $"{ContentVersion.Of([roots.Books[book.Id].Pack(tree), .. pictures.Of(book)])}"));
        if (key != null)
            tree.Add(ScriptKey.PublicFile, ScriptKey.PublicHalf(key));

        var resources = ContentVersion.Of([roots.Common.Pack(tree), roots.ImageWall.Pack(tree), .. pictures.OfNoBook]);
        var bookVersions = books.ToDictionary(book => book.Id, book => book.Row.version);
        var versions = new ServedVersions(resources, ContentVersion.Of(roots.DataTable.Pack(tree)), archive.Finish(), new(bookVersions));
        mistakes.RaiseIfAny();
        return new PackResult(tree.Publish(versions), tables.BuiltInTexts);
    }

    // A template with a mistake isn't loaded, and its screen stays shut.
    private static void CheckBuiltIn(Mistakes mistakes)
    {
        // Templates find the components of assemblies that are loaded.
        _ = typeof(DeviceStandIns).Assembly;
        foreach (var file in SourceFile.Below(Folders.Content).Where(file => file.Name.EndsWith(".xml", StringComparison.OrdinalIgnoreCase)))
            // Only the name counts: with another root it would pass as a text.
            foreach (var error in AssetFile.Check(BundleFormat.AssetPath(file.Name, []), file.FullPath, file.Read(), (_, _) => null))
                mistakes.Add(file.FullPath, error.Line, $"{error.Name}: {error.Message}");
    }
}
