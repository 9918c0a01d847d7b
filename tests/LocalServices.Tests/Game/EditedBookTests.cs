/*
 * Changes a book, or the store of an older server, under a player who is in the middle of a
 * chapter, and checks where she goes on and what she has to pay. A test first lets Ann read some
 * lines, then puts in new ones, through Restart with the server stopped or through PublishChapter
 * while it runs, and reads on by the new lines. Every test thus needs a store that outlives the
 * server, and looks at Ann only after her new login.
 */
using Microsoft.Data.Sqlite;

namespace Hushery.LocalServices.Tests;

/// <summary>
/// On disk, because Restart must find the progress that the stopped server left behind.
/// </summary>
public class EditedBookTests() : GameServerTest(isOnDisk: true)
{
    private const string ForkIsLineFour = """
        [{"dialogid":1,"next":2}, {"dialogid":2,"next":3}, {"dialogid":3,"next":4},
         {"dialogid":4,"label":"fork","trigger":1,"selection_num":2,"next_1":5,"next_2":6,"requirement2":20},
         {"dialogid":5,"next":7}, {"dialogid":6,"next":7}, {"dialogid":7}]
        """;

    [Fact]
    public async Task AnOptionStaysPaidWhereverItsChoiceGoes()
    {
        await Ann.Open(1);
        await Ann.Step(3, 2);

        await Restart(() => Library.ServeChapter(1, ForkIsLineFour));

        // The saved line 5 now follows from the other option.
        (await Ann.Do("GET api_getIndexData")).Has("{'my_book_list[0].dialogid':1}");
        (await Ann.Open(1)).Has("{'step_info.dialogid':1, 'step_info.dialogid_step_option':'4_2', pay_options:'4_2'}");
        (await Ann.Step(4, 2)).Has("{user_diamond:30, diamond_price:0}");
        (await Ann.Open(1)).Has("{'step_info.dialogid':6}");
    }

    [Fact]
    public async Task WhoeverAsksForABookIsReckonedWithByItsNewLines()
    {
        await Ann.Open(1);
        await Ann.Step(2);
        Library.PublishChapter(1, ForkIsLineFour);

        // The version with which the client fetches the lines.
        (await Ann.Do("GET api_getBookVersion&book_id=7")).Has("{'dialog_version.version':4}");
        await Ann.Open(1);
        (await Ann.Step(4, 2)).Has("{diamond_price:20}");
    }

    [Fact]
    public async Task AStepIsNoRepeatOfOneThatMeantAnotherLine()
    {
        await Ann.Open(1);
        await Ann.Step(2);

        await Restart(() => Library.ServeChapter(1, """[{"dialogid":1,"next":2}, {"dialogid":2}]"""));

        await Ann.Open(1);
        (await Ann.Step(2)).Has("{chapter_end:1, diamond_amount:2}");
    }

    [Fact]
    public async Task AChapterWithoutAnEndHangsNoServer()
    {
        await Ann.Open(1);
        await Ann.Step(3, 1);

        await Restart(() => Library.ServeChapter(1, """[{"dialogid":1,"next":2}, {"dialogid":2,"next":1}, {"dialogid":7}]"""));

        (await Ann.Open(1)).Has("{'step_info.dialogid':1}");
        await Ann.IsRefused(205, TestPlayer.Stepping(7));
    }

    [Fact]
    public async Task WhatAnOlderStoreKeptByLinesIsTakenOver()
    {
        await Ann.Open(1);
        await Ann.Step(3, 2);

        await Restart(KeepOptionsByLines);

        (await Ann.Open(1)).Has("{'step_info.dialogid':5, 'step_info.dialogid_step_option':'3_2', pay_options:'3_2'}");
        await Ann.Do(TestPlayer.Resetting(1));
        (await Ann.Step(3, 2)).Has("{user_diamond:30, diamond_price:0}");
        Assert.Empty(Log);
    }

    /// <summary>
    /// Builds the old tables from the current ones. The copying comes first; then the current
    /// choices are set to option 1 and the payments deleted, so that a 3_2 seen later can only come
    /// from the old tables.
    /// </summary>
    private void KeepOptionsByLines()
    {
        // Without pooling the file is let go on Dispose, before the next server opens it.
        using var store = new SqliteConnection($"Data Source={Path.Combine(DataFolder, "services.db")};Pooling=False");
        store.Open();
        using var command = store.CreateCommand();
        // Line 4 is no choice: an edit came before the new store.
        command.CommandText = """
            CREATE TABLE options_taken (player INTEGER, book INTEGER, chapter INTEGER, line INTEGER, option INTEGER, PRIMARY KEY (player, book, line));
            CREATE TABLE options_paid (player INTEGER, book INTEGER, line INTEGER, option INTEGER, PRIMARY KEY (player, book, line, option));
            INSERT INTO options_taken SELECT player, book, 1, line, option FROM choices_taken JOIN (SELECT 3 AS line UNION SELECT 4);
            INSERT INTO options_paid SELECT player, book, 3, option FROM choices_paid;
            UPDATE choices_taken SET option = 1;
            DELETE FROM choices_paid;
            """;
        command.ExecuteNonQuery();
    }
}
