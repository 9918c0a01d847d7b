using Hushery.Engine;

namespace Hushery.Packer;

/// <summary>The pictures that are served as they are. One named "7", "h-7" or "7_..." belongs to book 7 and counts for its version.</summary>
internal sealed class Pictures
{
    private readonly ILookup<Book?, ServedFile> byBook;

    public Pictures(string folder, List<Book> books, ServedTree tree, Mistakes mistakes)
    {
        byBook = SourceFile.Below(folder).AsParallel().AsOrdered().Select(Serve).AsSequential()
            .ToLookup(picture => books.Find(book => IsOf(book, Path.GetFileNameWithoutExtension(picture.Path))));

        ServedFile Serve(SourceFile source)
        {
            var data = source.Read();
            var served = tree.Add("resources/image/" + source.Name, data);
            if (!served.IsKnown && AssetFile.LoadsAs(source.Name, typeof(Texture)))
                Check(source.FullPath, data, mistakes);
            return served;
        }
    }

    public IEnumerable<ServedFile> OfNoBook => byBook[null];

    public IEnumerable<ServedFile> Of(Book book) => byBook[book];

    /// <summary>Decodes a picture, which the client does only when it shows it.</summary>
    public static void Check(string file, byte[] data, Mistakes mistakes)
    {
        if (!Texture.CanDecode(data))
            mistakes.Add(file, 0, $"{Path.GetFileName(file)}: it is damaged or no picture");
    }

    private static bool IsOf(Book book, string name) => name == $"{book.Id}" || name == $"h-{book.Id}" || name.StartsWith($"{book.Id}_", StringComparison.Ordinal);
}
