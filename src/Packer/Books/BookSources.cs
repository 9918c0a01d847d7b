/*
 * Turns each numbered folder below "books" into a Book. ReadAll spreads the folders over threads,
 * which share the bag of books and the mistakes. Read parses the story, checks that the files it
 * names exist, links it and packs the dialogue of its released chapters. Faults found here are
 * noted in the mistakes and don't stop the reading of other books.
 */
using System.Collections.Concurrent;
using System.Globalization;

namespace Hushery.Packer;

/// <summary>Reads the books. Nothing else knows how a book's folder is laid out or what its files are written in.</summary>
internal sealed class BookSources(string sample, Mistakes mistakes)
{
    /// <summary>The books in the order of their numbers.</summary>
    public List<Book> ReadAll()
    {
        var folder = Path.Combine(sample, "books");
        var books = new ConcurrentBag<Book>();
        // Without a "books" folder the result is an empty list, not a failure.
        var folders = Directory.Exists(folder) ? Directory.GetDirectories(folder) : [];
        // One by one: some books are a hundred times as long as others.
        Parallel.ForEach(Partitioner.Create(folders, EnumerablePartitionerOptions.NoBuffering), bookFolder =>
        {
            var file = Path.Combine(bookFolder, "story.txt");
            // A name such as "7a", or a number too large for an int, gives null as well, and the
            // story in that folder isn't read.
            if (Number(Path.GetFileName(bookFolder)) is not { } id)
                mistakes.Add(bookFolder, 0, "a book's folder is named by the book's number");
            else if (!File.Exists(file))
                mistakes.Add(file, 0, "every book needs this file");
            else if (SourceText.ReadLines(file, mistakes) is { } text)
                books.Add(Read(id, bookFolder, file, text));
        });
        // The bag keeps no order and the threads finish in any, so sorting is what makes the
        // result the same each time.
        return [.. books.OrderBy(book => book.Id)];
    }

    // Only as the client writes it: "07" would be a second book 7.
    private static int? Number(string text) =>
        text is [not '0', ..] && int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : null;

    /// <summary>
    /// A missing picture or sound is only noted: the book is still returned, so the caller has to
    /// look at the mistakes.
    /// </summary>
    private Book Read(int id, string folder, string file, string[] text)
    {
        var bundle = Path.Combine(folder, "bundle");
        var story = new StoryReader(id, Complain).Read(text);
        Need(story.Number, "cover", sample, $"images/book_cover/{id}.jpg");
        Need(story.Number, "detail picture", sample, $"images/book_description/{id}.jpg");
        Need(story.Number, "loading picture", sample, $"images/book_loading/{id}.jpg");

        // Of the pictures and sounds: a chapter fetches its own, not those of the whole book.
        var firstChapters = new Dictionary<string, int>();
        // Keeps the order of the story, on which the first chapter of each file and the line named
        // in a complaint depend.
        var lines = story.Chapters.SelectMany(chapter => chapter.Steps, (chapter, step) => (chapter.Row.chapter, step.Line, step.Number)).ToList();
        foreach (var (chapter, line, number) in lines)
        {
            if (line.trigger == StoryLine.Picture)
                Play("picture", $"UI/PhoneCallImage/icon{line.selection_1}.jpg");
            if (line.trigger == StoryLine.Sound)
                Play("sound", $"Sounds/{line.dialog_sound}.mp3");
            if (line.bgmid > 0)
                Play("music", $"Music/{line.bgmid}.mp3");
            // Both fields can hold several names. "a,b" and an empty one join to "a,b,", whose
            // empty last part is dropped.
            foreach (var name in $"{line.extra_sound},{line.sfx}".Split(',', StringSplitOptions.RemoveEmptyEntries))
                Play("sound", $"Sounds/{name}.mp3");
            // Scenes lie among the sample's images, not in the book's bundle, so they are checked
            // without being given a first chapter.
            if (line.sceneid != "")
                Need(number, "scene", sample, $"images/book_scene/{line.sceneid}.jpg");

            void Play(string what, string name)
            {
                Need(number, what, bundle, name);
                // TryAdd keeps the earliest entry: a sound played in chapters 2 and 5 stays with
                // 2.
                firstChapters.TryAdd(name, chapter);
            }
        }
        // Each role is checked once, and a missing picture is reported at the first line that has
        // the role.
        foreach (var (role, number) in lines.Where(step => step.Line.role_id > 0).DistinctBy(step => step.Line.role_id).Select(step => (step.Line.role_id, step.Number)))
        {
            Need(number, "head", bundle, $"UI/PhoneCallHeadIcon/{role}.png");
            Need(number, "portrait", bundle, $"Portraits/{role}.skeleton.xml");
        }
        // Comes before the packing, which turns the lines into bytes: a later change to them
        // wouldn't reach the dialogue files.
        new StoryLinker(story, Complain).Link();

        // An announced chapter keeps its row but gets no dialogue file. Released chapters need
        // different numbers, or ToDictionary throws.
        var dialogues = story.Chapters.Where(chapter => !chapter.IsAnnounced)
            .ToDictionary(chapter => chapter.Row.chapter, chapter => BookArchive.Pack(chapter.Steps.ConvertAll(step => step.Line)));
        return new Book(story.Row, story.Chapters.ConvertAll(chapter => chapter.Row), new(dialogues), Asset.Below(bundle, $"Assets/Bundle/Book/{id}/", firstChapters));

        void Complain(int line, string message) => mistakes.Add(file, line, message);

        void Need(int line, string what, string below, string name)
        {
            if (!File.Exists(Path.Combine(below, name)))
                Complain(line, $"missing {what}: there is no {name}");
        }
    }
}
