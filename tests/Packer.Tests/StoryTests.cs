/*
 * Packs one story with many kinds of script lines and compares the dialog rows and archive tables
 * that come out. The constructor completes the sample with the cast, sounds and pictures that the
 * story names and then packs, so the tests just read results. xUnit builds the class anew for each
 * test, and so packs anew as well.
 */
using Newtonsoft.Json.Linq;

namespace Hushery.Packer.Tests;

public class StoryTests : PackerTest
{
    /// <summary>
    /// Row ids run on across chapters: One takes 1 to 6, Two takes 7 to 9. Scene, music, ambience,
    /// effect and tip lines make no row but settle on the next one. The = before the last bubble
    /// keeps its colon, arrow and brackets as plain text.
    /// </summary>
    private const string Story = """
        book Tide
        genre Mystery | 4
        role Mrs Ada

        chapter One | keys 0 | reward 1
        scene pier
        music 2
        ambience sea, wind
        effect bell
        tip Look, {name}.
        It is 21:40.
        Mrs Ada (phone, glad): Well: hello :-}
        choice go: So?
          Stay –> stay
          [12] Row -> row
        # stay
        me: [picture boat]
        → end
        # row
        dial 2
        music off
        ambience off
        # end
        Mrs Ada: [sound bell]

        chapter Two | keys 1 | reward 2
        branch go -> last, spot
        # spot
        tap 5 -120
        # last
        = about then: Exit → that way [sic] {too}.
        music off

        announced {Three} | keys 1 | reward 0
        """;

    public StoryTests()
    {
        WriteCast();
        // With the space that French word processors put there.
        Write("books/1/story.txt", Story.Replace("me:", "me\u00a0:"));
        Write("books/1/bundle/UI/PhoneCallImage/iconboat.jpg", Picture);
        foreach (var sound in new[] { "Music/2", "Sounds/sea", "Sounds/wind", "Sounds/bell" })
            Write($"books/1/bundle/{sound}.mp3", File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "click.mp3")));
        Write("images/book_scene/1_pier.jpg", Picture);
        Pack();
    }

    [Fact]
    public void EveryKindOfLineGetsItsFields()
    {
        // The choice in row 3 leads to rows 4 and 5 through the labels stay and row. The branch in
        // row 7 names the label go, so its consequenceid is 3, and its targets last and spot
        // become next_1=9 and next_2=8 in the order written.
        string[] expected =
        [
            "bgmid=2 dialog=It is 21:40. dialog_type=26 dialogid=1 extra_sound=sea,wind next=2 sceneid=1_pier sfx=bell tips=Look, {name}.",
            "dialog=Well: hello :-} dialog_type=36 dialogid=2 next=3 phiz_id=3 role_id=2",
            "dialog=So? dialog_type=26 dialogid=3 label=go next_1=4 next_2=5 requirement2=12 selection_1=Stay selection_2=Row selection_num=2 trigger=1",
            "dialog_type=28 dialogid=4 label=stay next=6 phiz_id=1 role_id=1 selection_1=boat trigger=101",
            "dialog_type=40 dialogid=5 label=row modelid=2 next=6",
            "bgmid=-1 dialog_sound=bell dialog_type=27 dialogid=6 extra_sound=, label=end phiz_id=1 role_id=2 trigger=102",
            "consequenceid=3 dialog_type=42 dialogid=7 next_1=9 next_2=8",
            "dialog_type=41 dialogid=8 label=spot modelid=-120 next=9 scenes_x=5",
            "dialog=about then: Exit → that way [sic] {too}. dialog_type=26 dialogid=9 label=last",
        ];
        Assert.Equal(expected, new[] { 1, 2 }.SelectMany(chapter => Unpack<List<JObject>>($"resources/dialog/1/{chapter}.json.gz")).Select(Filled));

        // Drops empty and zero fields and sorts the rest by name, so the order of fields in the
        // packed file does not matter.
        static string Filled(JObject line) => string.Join(' ', line.Properties()
            .Where(field => field.Name is not ("bookid" or "chapterid") && $"{field.Value}" is not ("" or "0"))
            .OrderBy(field => field.Name, StringComparer.Ordinal).Select(field => $"{field.Name}={field.Value}"));
    }

    [Fact]
    public void AnAnnouncedChapterHasTheNextIdAndNoFile()
    {
        var book = Archive.book![0];
        Assert.Equal((3, 2, "You,Mrs Ada", "4"), (book.chaptercount, book.chapteropen, book.bookcharactername, book.type1));
        // Chapter 3 has no rows, so it starts and finishes at 10, the id after chapter Two's last.
        Assert.Equal([(1, 6, 0, 1), (7, 9, 1, 2), (10, 10, 1, 0)],
            Archive.chapter!.Where(row => row.bookid == 1).Select(row => (row.chapterstart, row.chapterfinish, row.payamount, row.rewardamount)));
        Assert.False(File.Exists(Path.Combine(Served, "resources/dialog/1/3.json.gz")));
    }
}
