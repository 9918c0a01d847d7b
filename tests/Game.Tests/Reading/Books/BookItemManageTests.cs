/*
 * Checks progress, names and banners of BookItemManage against a table of four books. The
 * constructor fills the shared managers before each test, since the lookups read from them.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Core;
using Hushery.Game.Tests.Integration;

namespace Hushery.Game.Tests.Reading.Books;

public class BookItemManageTests : CoreTest
{
    private readonly BookItemManage books = BookItemManage.Instance;

    public BookItemManageTests()
    {
        JsonDTManager.Instance.serJsonDataTable = new()
        {
            book = [.. Enumerable.Range(1, 4).Select(id => new JDT_Book { id = id, chaptercount = 2 })],
            chapter = [new() { bookid = 1, chapter = 2, chapterfinish = 600 }, new() { bookid = 2, chapter = 2 }, new() { bookid = 4, chapter = 2, chapterfinish = 9 }],
        };
        JsonDTManager.Instance.SaveChapterJsonInfoToLocoal();
        UserDataManager.Instance.UserData.BookDataList = [.. Enumerable.Range(1, 3).Select(id => new BookData { BookID = id, DialogueID = 150 })];
    }

    // Book 2 ends at line 0, book 3 lacks its last chapter, book 4 was never opened.
    [Fact]
    public void ProgressIsThePartOfTheLastLine() => Assert.Equal([0.25f, 0, 0, 0], Enumerable.Range(1, 4).Select(books.GetPross));

    [Fact]
    public void AnUnknownBookIsLoggedAndHasNothing()
    {
        var lines = new LogLines();
        Log.AddSink(lines);
        Assert.Equal("banner_3", books.ShowBanner(4));
        Assert.Equal((null, null, 0f, false), (books.ShowBanner(9), books.GetBookName(9), books.GetPross(9), books.BookIsNew(9)));
        // Four lookups of id 9 leave four errors. The banner of book 4 adds none to the count.
        Assert.Equal(4, lines.Errors.Count(error => error.Contains("BookId:9")));
    }
}
