/*
 * Shares assets out into bundle roots: data tables into one, the rest into the common one, and
 * each book's own into a root of that book. All roots get the same lookup of references, so a
 * reader can tell a reference into another root from one that leads nowhere. Creating a root
 * already checks its assets; the caller packs each one later.
 */
using Hushery.Engine;

namespace Hushery.Packer;

/// <summary>Shares the assets out among the roots in which the client will look for them.</summary>
internal sealed class BundleRoots
{
    private const string PreloadList = "assets/bundle/bookpreview/icon.prefab", ImageWallFolder = "assets/bundle/imagewall/";

    public BundleRoots(List<Asset> assets, List<Book> books, Mistakes mistakes)
    {
        var everywhere = assets.Concat(books.SelectMany(book => book.Assets)).ToLookup(asset => AssetFile.ReferenceOf(asset.Path));
        var isOfDataTable = assets.ToLookup(asset => AbResBundle_DataTable.IsDataTableAsset(asset.Path));
        Common = Root("common/", "common/android/", isOfDataTable[false]);
        DataTable = Root("datatable/", "datatable/android/", isOfDataTable[true]);
        // These assets are in Common or DataTable as well, since the lookup above splits the whole
        // list in two.
        ImageWall = Root("imagewall/", "imagewall/android/", assets.Where(asset => asset.Path.StartsWith(ImageWallFolder, StringComparison.Ordinal)));
        Books = books.ToDictionary(book => book.Id, book => Root($"book_{book.Id}/", $"book/android/book_{book.Id}/", book.Assets));
        // Needs Common and DataTable, so it comes after both.
        CheckPreloadList(mistakes);

        BundleRoot Root(string rootPath, string folder, IEnumerable<Asset> own) => new(rootPath, "resources/" + folder, own, everywhere, mistakes);
    }

    public BundleRoot Common { get; }

    public BundleRoot DataTable { get; }

    public BundleRoot ImageWall { get; }

    public Dictionary<int, BundleRoot> Books { get; }

    // Its entries are texts, not references, so no reader has followed them.
    private void CheckPreloadList(Mistakes mistakes)
    {
        if (DataTable.Find(PreloadList) is not { } list)
            return;
        foreach (var path in DataTable.Reader.Load<SceneObject>(list)?.Get<AbBookRes>()?.objs ?? [])
            if ((Common.Find(path) ?? DataTable.Find(path)) == null)
                mistakes.Add(list.Source, LineOf(path), $"'{path}' is in no index that the client has at its start");

        // Gives 0, for the file as a whole, when no part matches, as FindIndex then answers -1.
        int LineOf(string text) => Array.FindIndex(File.ReadAllLines(list.Source), line => line.Split('<', '>', '"', ';').Any(part => part.Trim() == text)) + 1;
    }
}
