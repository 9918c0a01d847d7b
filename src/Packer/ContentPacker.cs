using System.Security.Cryptography;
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
        mistakes.RaiseIfAny();

        var pictures = new Pictures(Path.Combine(sample, "images"), books);
        var tree = new ServedTree();
        tree.Add([.. roots.Files, .. pictures.All]);
        var archive = new BookArchive(tree);
        var bookVersions = new SortedDictionary<int, string>();
        foreach (var book in books)
        {
            bookVersions[book.Id] = $"{ContentVersion.Of([roots.Books[book.Id].Index, .. pictures.Of(book)])}";
            archive.Add(book, bookVersions[book.Id]);
        }
        if (key != null)
            tree.Add(ScriptKey.PublicHalf(key));

        var resources = ContentVersion.Of([roots.Common.Index, roots.ImageWall.Index, .. pictures.OfNoBook]);
        var versions = new ServedVersions(resources, ContentVersion.Of(roots.DataTable.Index), archive.Finish(), bookVersions);
        return new PackResult(tree.WriteTo(Path.GetFullPath(targetFolder), versions), tables.BuiltInTexts);
    }
}
