/*
 * Reads the seed file at the start and hands its contents to the areas for comments, live comments
 * and reactions. A faulty entry is complained about and left out, while the rest goes on. Comments
 * and live comments are first gathered from all the books and then passed on in one go, because
 * Seed deletes the seeded rows that it isn't given. Emoji counts go straight into
 * ReactionArea.Seeded, in memory.
 */
namespace Hushery.LocalServices;

/// <summary>Puts the comments, live comments and emoji counts of "comments.json" in their places at every start.</summary>
internal sealed class CommunitySeeds(ServiceContext services) : ServiceArea(services)
{
    private const string FileName = "comments.json";

    internal override void Start()
    {
        // What was seeded before stays as long as the file can't be read.
        if (Services.Files.Read<BookSeeds?[]>(FileName, "books") is not { } books)
            return;

        var comments = new List<(int, int, Author, string, int)>();
        var live = new List<(int, int, Author, string)>();
        foreach (var seeds in books.OfType<BookSeeds>())
        {
            if (Area<CatalogueArea>().FindBook(seeds.Book) is not { } book)
            {
                Complain(seeds.Book, "is not in the catalogue");
                continue;
            }
            foreach (var seed in Sound(book, seeds.Comments, Author.LongestComment))
            {
                // Chapter 0 means the book as a whole, which is also what a seed without a chapter
                // gets.
                if (seed.Chapter == 0 || book.FindChapter(seed.Chapter) != null)
                    comments.Add((book.Id, seed.Chapter, seed.Author, seed.Text, seed.Praise));
                else
                    Complain(book.Id, $"has no chapter {seed.Chapter}");
            }
            foreach (var onLine in seeds.Lines?.OfType<LineSeeds>() ?? [])
            {
                if (Resolve(book, onLine) is not { } line)
                    continue;
                live.AddRange(Sound(book, onLine.Live, Author.LongestLiveComment).Select(seed => (book.Id, line, seed.Author, seed.Text)));
                // The length is tested first, so Min never meets an empty array.
                if (onLine.Emoji is { Length: ReactionArea.Emoji } counts && counts.Min() >= 0)
                    Area<ReactionArea>().Seeded[(book.Id, line)] = counts;
                else if (onLine.Emoji != null)
                    Complain(book.Id, $"needs {ReactionArea.Emoji} emoji counts for line {onLine.Line}");
            }
        }
        // Called even when the lists are empty. Calling Seed once for each book would delete the
        // seeds of the books before it.
        Area<CommentArea>().Seed(comments);
        Area<LiveCommentArea>().Seed(live);
    }

    private int? Resolve(Book book, LineSeeds seeds)
    {
        if (seeds.Line is long id and <= int.MaxValue && book.FindChapterOfLine((int)id) != null)
            return (int)id;
        if (seeds.Line is string { Length: > 0 } label && book.FindLabelled(label) is { } line)
            return line.Id;
        Complain(book.Id, $"has no line \"{seeds.Line}\"");
        return null;
    }

    /// <summary>
    /// Yields the texts that may be shown. It runs only as the caller goes through the result, and
    /// its complaints are made then. A null list yields nothing, and a null entry in it is
    /// complained about.
    /// </summary>
    private IEnumerable<TextSeed> Sound(Book book, TextSeed?[]? seeds, int longest)
    {
        foreach (var seed in seeds ?? [])
        {
            if (seed is { Name.Length: > 0, Face: >= 1 and <= 3, Praise: >= 0, Text: not null } && Author.MayPost(seed.Text, longest))
                yield return seed;
            else
                Complain(book.Id, $"has a text of \"{seed?.Name}\" that lacks a name, a face of 1 to 3 or a fit length");
        }
    }

    private void Complain(int book, string fault) => Services.Files.Complain(FileName, $"book {book} {fault}.");

    private sealed record BookSeeds(int Book, TextSeed?[]? Comments, LineSeeds?[]? Lines);

    /// <param name="Line">The line's id, or its label.</param>
    private sealed record LineSeeds(object? Line, TextSeed?[]? Live, int[]? Emoji);

    /// <summary>
    /// Fields missing from the JSON become 0 or null. That suits the chapter and the praise, but a
    /// missing face or name makes Sound turn the text away.
    /// </summary>
    private sealed record TextSeed(string Name, int Face, string Text, int Chapter, int Praise)
    {
        public Author Author => new(null, Name, Face);
    }
}
