/*
 * Builds a copy of the sample content with an extra book of the wanted length, packs it, and
 * starts a client that has this book's chapter open. The steps depend on each other: the book must
 * be written before packing, and the client reads the packed folder. The owner must dispose the
 * object, which also checks the client's log and deletes the copy.
 */
using Framework;
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.Packer;

namespace Hushery.Bench;

/// <summary>The whole client, with one more book than the sample: a single chapter of so many lines.</summary>
internal sealed class LongChapter : IDisposable
{
    public const int Book = 4;

    private readonly string folder = SampleCopy.Make();

    public LongChapter(int lines)
    {
        var (sample, served) = (Path.Combine(folder, "sample"), Path.Combine(folder, "served"));
        WriteBook(sample, lines);
        using var key = ScriptKey.Own(folder);
        Folders.Use(folder, Path.Combine(folder, "content"));
        ContentPacker.Pack(sample, served, key);

        MethodReplacement.Prepare(typeof(GameFrameworkImpl).Assembly);
        Client = new RunningClient(servedFolder: served);
        Client.SeesTheEnd();
        Client.OpenChapter(Book);
    }

    public RunningClient Client { get; }

    public void Dispose()
    {
        // Checked while the client still runs, so an error logged during the reading fails the
        // benchmark.
        Client.LoggedNoError();
        Client.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    // With the pictures of the first book.
    private static void WriteBook(string sample, int lines)
    {
        SampleCopy.CopyTree($"{sample}/books/1/bundle", $"{sample}/books/{Book}/bundle");
        foreach (var picture in new[] { "images/book_cover/{0}.jpg", "images/book_description/{0}.jpg", "images/book_loading/{0}.jpg", "images/book_scene/{0}_kitchen.jpg" })
            File.Copy($"{sample}/{string.Format(picture, 1)}", $"{sample}/{string.Format(picture, Book)}");

        string[] speakers = ["", "Maren: ", "me: ", "Maren (phone, glad): "];
        var story = Enumerable.Range(1, lines).Select(number => number % 97 == 0
            ? "Maren: [picture mug]"
            : $"{speakers[number % speakers.Length]}Line {number}.{string.Concat(Enumerable.Repeat(" And so it goes on.", number % 5))}");
        File.WriteAllLines($"{sample}/books/{Book}/story.txt",
            ["book Long", "genre Mystery | 1", "about Long.", "role Maren", "chapter Long | keys 0 | reward 1", "about Long.", "scene kitchen", .. story]);
    }
}
