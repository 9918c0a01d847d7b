/*
 * Goes through a story's lines once and builds the Story that StoryLinker links afterwards. Read
 * sends indented lines to ReadOption and offers the others first to ReadHead, which takes what
 * describes the book and begins chapters; what it leaves goes to ReadStatement. The line number,
 * the roles, the last id and whatever waits for the next line are kept in fields, so each story
 * needs a reader of its own. EndChapter closes a chapter when the next one begins and once more at
 * the end.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Hushery.Packer;

/// <summary>Reads a story's text, line by line; docs/stories.md describes it.</summary>
internal sealed partial class StoryReader(int book, Action<int, string> complain)
{
    private readonly Story story = new(new JDT_Book { id = book, rolescale = 100 }, [], []);
    /// <summary>
    /// The place in this list, from 1, is a line's role_id, so "me" must stay first; the first
    /// "role" line gets 2.
    /// </summary>
    private readonly List<string> roles = ["me"];
    private int number;

    /// <summary>
    /// The chapter begun last, or null while the book itself is still being described.
    /// </summary>
    private Story.Chapter? Chapter => story.Chapters.LastOrDefault();

    public Story Read(IEnumerable<string> lines)
    {
        foreach (var line in lines)
        {
            number++;
            // A line that begins with "=" keeps its arrows as typed. Trimming comes last, and the
            // test for indentation below looks at the untrimmed line.
            var text = (line.StartsWith(AsItStands) ? line : Arrow.Replace(line, "->")).Trim();
            if (text == "" || text.StartsWith("//", StringComparison.Ordinal))
                continue;
            try
            {
                // "text" isn't empty here, so the line has a first character.
                if (char.IsWhiteSpace(line[0]))
                    ReadOption(text);
                else if (ReadHead(text))
                    continue;
                else
                    ReadStatement(text);
                if (!line.StartsWith(AsItStands) && BadName.IsMatch(text))
                    complain(number, "curly brackets are for {name}");
            }
            catch (FormatException mistake)
            {
                // Only this line is given up. Reading goes on, so that one run shows the mistakes
                // of the whole file.
                complain(number, mistake.Message);
            }
        }
        EndChapter();

        var row = story.Row;
        row.chaptercount = story.Chapters.Count;
        row.chapteropen = row.chapterrelease = story.Chapters.Count(chapter => !chapter.IsAnnounced);
        // The reader appears as "You" in the place of "me", so the names stay in the order of the
        // role ids: "You,Anna" for 1 and 2.
        row.bookcharactername = string.Join(',', ["You", .. roles.Skip(1)]);
        if (row.bookname == "" || row.chapteropen == 0)
            complain(0, "a story needs a \"book\" line and a chapter");
        return story;
    }

    private static (string Word, string Remainder) Split(string text) => text.Split(' ', 2) is [var word, var rest] ? (word, rest.Trim()) : (text, "");

    /// <summary>
    /// The pattern is put between ^ and $ without a group around it, so one with "|" at its top
    /// level would no longer have to match the whole text.
    /// </summary>
    private static GroupCollection Parts(string text, string pattern, string form) =>
        Regex.Match(text, $"^{pattern}$") is { Success: true } match ? match.Groups : throw new FormatException($"this is written as: {form}");

    /// <summary>
    /// An optional group that didn't match gives 0. The patterns allow nine digits at most, so the
    /// value always fits an int.
    /// </summary>
    private static int Whole(Group digits) => digits.Success ? int.Parse(digits.Value, CultureInfo.InvariantCulture) : 0;

    /// <summary>
    /// True when the line has been dealt with, false when it belongs to the chapter. The order of
    /// the cases matters: once there is a chapter, only chapter, announced and about are keywords
    /// here, and "new" or "book" may begin narration.
    /// </summary>
    private bool ReadHead(string text)
    {
        var row = story.Row;
        var (word, rest) = Split(text);
        switch (word)
        {
            case "chapter" or "announced":
                // Parts checks the form before BeginChapter runs, so a head written wrongly
                // doesn't end the chapter before it.
                BeginChapter(Parts(rest, @"(.+?) \| keys (\d{1,9}) \| reward (\d{1,9})", $"{word} TITLE | keys N | reward N"), word == "announced");
                break;
            case "about" when Chapter != null:
                Chapter.Row.dsc = rest;
                break;
            case var _ when Chapter != null:
                return false;
            case "book":
                (row.bookname, story.Number) = (rest, number);
                break;
            case "about":
                row.discription = rest;
                break;
            case "genre":
                var genre = Parts(rest, @"(.+?) \| (\d{1,9})", "genre NAME | NUMBER");
                (row.booktypename, row.type1, row.search_type) = (genre[1].Value, genre[2].Value, genre[2].Value);
                break;
            case "readers":
                row.read_count = Whole(Parts(rest, @"\d{1,9}", "readers N")[0]);
                break;
            case "new":
                row.isNew = 1;
                break;
            case "role":
                roles.Add(Parts(rest, RoleName, "role NAME, in up to three words")[0].Value);
                break;
            default:
                throw new FormatException($"\"{word}\" can't stand before the first chapter, where book, about, genre, readers, new and role do");
        }
        if (text.Contains("{name", StringComparison.OrdinalIgnoreCase))
            complain(number, "{name} is the reader's name only in a chapter's lines, options and tips");
        return true;
    }

    private void BeginChapter(GroupCollection head, bool isAnnounced)
    {
        // This must come before the new chapter is added, because it writes to the latest one.
        EndChapter();
        if (!isAnnounced && Chapter is { IsAnnounced: true })
            complain(number, "a chapter can't follow an announced one");
        var row = new JDT_Chapter
        {
            bookid = book,
            chapter = story.Chapters.Count + 1,
            chaptername = head[1].Value,
            payamount = Whole(head[2]),
            rewardamount = Whole(head[3]),
            chapterstart = lastId + 1,
        };
        story.Chapters.Add(new Story.Chapter(row, number, isAnnounced));
        if (isAnnounced)
            lastId++;
    }

    private void EndChapter()
    {
        // What still waits here has no line to go to, and it must not slip into the next chapter.
        foreach (var (label, at) in labels)
            complain(at, $"no line follows \"{label}\", so this path misses the chapter's end");
        labels.Clear();
        if (coming.tips != "" || coming.sfx != "")
            complain(cueNumber, "a tip or an effect comes with the next line, so it would be lost after a chapter's last one");
        coming = new();
        Chapter?.Row.chapterfinish = lastId;
    }
}
