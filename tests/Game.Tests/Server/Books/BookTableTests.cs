/*
 * Checks the table of book data that is parsed from one JSON text, and the dialogue lines kept
 * beside it. Book rows can be read right after the parse, while the five other lists become
 * readable one by one as timers run, so tests call Tick between saving and reading. Later saves
 * for a single book must hold against that delayed indexing, and a new parse starts it over.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Core;

namespace Hushery.Game.Tests.Server.Books;

public sealed class BookTableTests : CoreTest
{
    /// <summary>
    /// The nulls and the twin chapter are there to be dropped. Book 6 has a chapter but no book or
    /// version row, which tells replacing from adding.
    /// </summary>
    private const string Archive = """
        {
          "version": [{"book_id":5,"book_version":1}],
          "book": [null, {"id":5,"bookcharactername":"Ann,Bo"}],
          "chapter": [{"bookid":5,"chapter":1,"dsc":"first"}, {"bookid":6,"chapter":1}, null, {"bookid":5,"chapter":1,"dsc":"twin"}, {"bookid":5,"chapter":2}],
          "clothes_price": [{"bookid":5,"clotheid":3}],
          "skin": [{"book_id":5,"icon_id":3}],
          "model_price": [{"book_id":5,"type":2,"item_id":3}],
          "role_model": [{"book_id":5,"id":30,"hair_list":"1,2"}]
        }
        """;

    private readonly JsonDTManager table;

    public BookTableTests() => table = JsonDTManager.Instance;

    [Fact]
    public void OneListIsIndexedEveryHalfSecondAndANewParseBeginsAgain()
    {
        table.SaveJDTToLocal(Archive);
        Tick(2);
        table.SaveJDTToLocal(Archive);
        // After n ticks the first n lists answer, in the order of the array: at 2, chapters and
        // clothes prices but no skins. At 0 nothing does, although two lists had been indexed
        // before the second parse.
        for (var ticks = 0; ticks < 8; ticks++, Tick())
        {
            object?[] found =
            [
                table.GetJDTChapterInfo(5, 1), table.GetJDTClothesPrice(5, 3), table.GetJDTSkin(5, 3), table.GetJDTModelPrice(5, 2, 3), table.GetJDTRoleModel(5, 30),
            ];
            Assert.Equal(Enumerable.Range(0, 5).Select(list => list < ticks), found.Select(row => row != null));
        }

        Assert.Equal("first", table.GetJDTChapterInfo(5, 1)!.dsc);
        Assert.Equal(["1", "2"], table.GetJDTRoleModel(5, 30)!.hair_type2!);
        Assert.Null(table.GetJDTModelPrice(5, 1, 3));
    }

    [Fact]
    public void RowsThatTheServerWithdrewDontComeBackWithTheIndexing()
    {
        table.SaveJDTToLocal(Archive);
        // Saved before any indexing, this row stands for all chapters of book 5. Chapter 2 must
        // stay away once the old list is indexed, while book 6 keeps its row.
        table.SaveLocalVersionChapter(5, [new() { bookid = 5, chapter = 1, dsc = "newer" }]);
        Tick(6);
        Assert.Equal(("newer", null), (table.GetJDTChapterInfo(5, 1)!.dsc, table.GetJDTChapterInfo(5, 2)));
        Assert.NotNull(table.GetJDTChapterInfo(6, 1));
        Assert.NotNull(table.GetJDTSkin(5, 3));

        table.SaveJDTToLocal(Archive);
        Tick();
        Assert.NotNull(table.GetJDTChapterInfo(5, 2));
    }

    [Fact]
    public void BooksAndVersionsAreReplacedButNeverAdded()
    {
        table.SaveJDTToLocal(Archive);
        Assert.Equal(["Ann", "Bo"], table.GetJDTBookDetailInfo(5)!.strCharacterNames!);
        foreach (var id in (int[])[5, 6])
        {
            // Only id 5 has rows to replace, so the saves for 6 leave nothing behind. The spaces
            // between the closing braces matter, as two together would end an interpolation in
            // this string.
            table.SaveLocalJDTVersionInfo(id, new() { book_id = id, book_version = 2 });
            table.SaveLocalVersionBookDetailByStr($$"""{"data":{"info":{"id":{{id}},"bookcharactername":"Cy"} } }""");
        }

        Assert.Equal(["Cy"], table.GetJDTBookDetailInfo(5)!.strCharacterNames!);
        Assert.Equal((2, null, null), (table.GetJDTVersionInfo(5)!.book_version, table.GetJDTVersionInfo(6), table.GetJDTBookDetailInfo(6)));
        table.RemoveLocalJDT(5);
        Assert.Null(table.GetJDTBookDetailInfo(5));
    }

    [Fact]
    public void TextThatIsNoTableLeavesNone()
    {
        table.SaveJDTToLocal(Archive);
        Assert.All(table.serJsonDataTable!.book!, Assert.NotNull);
        Tick();
        // The tick before has indexed the chapters, so this shows that broken text clears the
        // index as well as the rows.
        table.SaveJDTToLocal("{");
        Tick();
        Assert.Equal((null, null), (table.GetJDTBookDetailInfo(5), table.GetJDTChapterInfo(5, 1)));
    }

    [Fact]
    public void LinesAreKeptForOneBookAtATime()
    {
        const string lines = """[null, {"dialogid":"10","dialog":"first","sceneparticals":"rain,,fog"}, {"dialogid":10,"dialog":"twin"}]""";
        table.SetDialogByJson(5, 1, lines);
        table.SetDialogByJson(5, 2, lines);
        // Empty text for another book doesn't push out book 5. Real lines for book 7 do so further
        // down, leaving chapter 3 as the only key.
        table.SetDialogByJson(7, 3, "");
        var line = table.GetDialogItem(5, 1, 10)!;
        Assert.Equal(("first", null, null), (line.dialog, table.GetDialogItem(7, 1, 10), table.GetDialogItem(5, 1, 11)));
        Assert.Equal(["rain", "", "fog"], line.sceneparticalsArray);
        Assert.All(table.GetBookChapterDialogList(5, 1)!, Assert.NotNull);

        table.SetDialogByJson(7, 3, lines);
        Assert.Equal([3], table.CurBookChapterDialogDic.Keys);
        table.SetDialogByJson(7, 3, "{}");
        Assert.Null(table.GetBookChapterDialogList(7, 3));
    }

    private static void Tick(int times = 1)
    {
        // Two steps of a quarter second make the half second that indexing one list takes.
        for (var i = 0; i < times * 2; i++)
        {
            Loop.Step(0.25f);
            CTimerManager.Instance.Update();
        }
    }
}
