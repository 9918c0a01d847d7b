/*
 * Checks what players leave for each other on a book: comments by chapter, live lines and emoji by
 * dialogue line, praise and reports. The string helpers build the calls and TestPlayer sends them,
 * so a test reads as a series of requests by Ann or Ben. The tests with seeds and bans also change
 * the server's state from outside, by a file and a restart or by SetStatus.
 */
using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices.Tests;

public class CommunityTests() : GameServerTest(isOnDisk: true)
{
    private const string Emoji = "GET api_getBookPhiz?bookid=7&dialogid=3";

    [Fact]
    public async Task TwoPlayersMeetOnOneLine()
    {
        // Holds signs that mean something in SQL, JSON or a URL, and letters beyond ASCII. It has
        // to come back unchanged.
        const string text = "'); DROP TABLE comments; -- \"é\" & 100% 好";
        var ben = await LogIn("ben");
        await Ann.Do(Commenting($"  {text} ", chapter: 1));
        // The same text once the spaces around the first are trimmed, so it must not become a
        // second comment.
        await Ann.Do(Commenting(text, chapter: 1));
        await ben.Do(Commenting("Later.", chapter: 2));
        await Ann.Do(Floating(text));
        await Ann.Do("POST api_addBookPhiz?bookid=7&dialogid=3&option=1");
        // A player has one emoji on a line: option 4 replaces option 1, and with Ben's the counts
        // are 0 and 2.
        await Ann.Do("POST api_addBookPhiz?bookid=7&dialogid=3&option=4");
        await ben.Do("POST api_addBookPhiz?bookid=7&dialogid=3&option=4");

        (await ben.Do(Emoji)).Has("{phiz1:0, phiz4:2}");
        var live = Assert.Single((await ben.Do(LivePage(1)))["data"]!);
        var name = (string)(await Ann.Do("GET api_getUserInfo"))["user_info"]!["nickname"]!;
        Assert.Equal<(string?, string?)>((text, name), ((string?)live["content"], (string?)live["nickname"]));
        var comment = Assert.Single(await Comments(ben, chapter: 1));
        Assert.Equal((text, Ann.Id), ((string?)comment["content"], (int)comment["uid"]!));

        var mark = $"?com_type=2&com_reply=1&com_value={comment["commentid"]}";
        await ben.Do("POST api_setcommentpraise" + mark);
        // Praising twice still counts as 1.
        await ben.Do("POST api_setcommentpraise" + mark);
        (await Comments(ben, chapter: 0)).Has("{'[0].content':'Later.', '[1].bestests':1, '[1].is_praise':1}");
        // A report hides the comment from Ben, who made it, while Ann still sees it below with his
        // praise.
        await ben.Do("POST api_setcommentreport" + mark);
        Assert.Empty(await Comments(ben, chapter: 1));
        Assert.Single(await Comments(Ann, chapter: 1)).Has("{bestests:1, is_praise:0, face:'3'}");
    }

    [Fact]
    public async Task PagesHoldTwentyNewestFirst()
    {
        // One more than a page holds: page 1 shows 21 down to 2, and page 2 shows 1. For a page of
        // int.MaxValue the offset of 20 a page no longer fits 32 bits, yet the answer has to be an
        // empty list with the right total.
        for (var i = 1; i <= 21; i++)
            await Ann.Do(Floating($"No. {i}"));

        (await Ann.Do(LivePage(1))).Has("{total:21, page_count:2, 'data[0].content':'No. 21', 'data[19].content':'No. 2'}");
        Assert.Single((await Ann.Do(LivePage(2)))["data"]!).Has("{content:'No. 1'}");
        (await Ann.Do(LivePage(int.MaxValue))).Has("{total:21, data:[]}");
        (await Ann.Do("GET api_getBookBarrageCountList?book_id=7&chapter_id=1")).Has("{data_list:[{dialog_id:3, barrage_count:21}]}");
        (await Ann.Do("GET api_getBookBarrageCountList?book_id=7&chapter_id=2")).Has("{data_list:[]}");
    }

    [Fact]
    public async Task WhatHasNoPlaceOrNoFitTextIsRefused()
    {
        // Each of these emoji takes two UTF-16 units, 120 in all, and is accepted, while 61 plain
        // letters are not. The limit of 60 thus counts whole characters.
        await Ann.Do(Floating(string.Concat(Enumerable.Repeat("🙂", 60))));
        await Ann.IsRefused(400, Floating(new string('x', 61)));
        await Ann.Do(Commenting(new string('x', 200), chapter: 1));
        await Ann.IsRefused(400, Commenting(new string('x', 201), chapter: 1));
        await Ann.IsRefused(400, Commenting(" \n", chapter: 1));
        await Ann.IsRefused(400, Commenting("a\nb", chapter: 1));
        await Ann.IsRefused(400, Floating("a\u001b[2J"));
        await Ann.IsRefused(400, LivePage(0));
        await Ann.IsRefused(400, "POST api_addBookPhiz?bookid=7&dialogid=3&option=5");
        // From here on the calls are well formed but name a line, chapter or comment that does not
        // exist, which gives 202 instead of 400.
        await Ann.IsRefused(202, "POST api_addBookPhiz?bookid=7&dialogid=9&option=1");
        await Ann.IsRefused(202, Commenting("Hello", chapter: 9));
        await Ann.IsRefused(202, "POST api_setcommentpraise?com_type=2&com_reply=1&com_value=9");
    }

    [Fact]
    public async Task ABannedPlayerCanLookAndChangesNothing()
    {
        Server.Game.SetStatus(Ann.Id, PlayerStatus.Banned);
        var before = Ann.Balances;

        (await Ann.Do("GET api_getUserInfo")).Has("{'user_info.status':2}");
        // Each of these would change something: a comment, a live line, an opened chapter or the
        // daily reward.
        foreach (var call in new[] { Commenting("Hello", chapter: 1), Floating("Hello"), TestPlayer.Opening(1), "GET api_userdayloginprice" })
            await Ann.IsRefused(403, call);
        Assert.Empty(await Comments(Ann, chapter: 0));
        Assert.Equal((before, 0), (Ann.Balances, Ann.Place.Finished));

        // The ban ends at once, without a new login.
        Server.Game.SetStatus(Ann.Id, PlayerStatus.Normal);
        await Ann.Do(Commenting("Hello", chapter: 1));
    }

    [Fact]
    public async Task SeedsFollowTheirLabelAndAreNeverDoubled()
    {
        // Lines are named by label or by number. The faults are a face 9, an emoji list of three
        // numbers and the label "gone", which makes three lines in the log.
        Library.WriteServerFile("comments.json", """
            {"books":[{"book":7,
              "comments":[{"chapter":1,"name":"Odile","face":1,"praise":4,"text":"Oh."}],
              "lines":[{"line":"fork","emoji":[1,2,3,4],"live":[{"name":"Wren","face":2,"text":"Left!"}]},
                       {"line":2,"live":[{"name":"Wren","face":2,"text":"A boat."}, {"name":"Wren","face":9,"text":"No face."}]},
                       {"line":"end","emoji":[1,1,1]}, {"line":"gone"}]}]}
            """);
        await Restart();
        Assert.Equal((3, 3), (Log.Count, Log.Count(line => line.Contains("comments.json"))));
        // Raises the seeded praise from 4 to 5, so the restart can show that seeding neither
        // resets the count nor adds the comment again.
        await Ann.Do($"POST api_setcommentpraise?com_type=2&com_reply=1&com_value={(await Comments(Ann, 1))[0]!["commentid"]}");

        await Restart();
        Assert.Single(await Comments(Ann, 1)).Has("{username:'Odile', bestests:5}");
        Assert.Single((await Ann.Do(LivePage(1)))["data"]!).Has("{content:'Left!', avatar:2}");
        (await Ann.Do(Emoji)).Has("{phiz1:1, phiz4:4}");

        await Restart(() => Library.ServeChapter(1, """[{"dialogid":2}, {"dialogid":3}, {"dialogid":4,"label":"fork"}]"""));
        (await Ann.Do("GET api_getBookBarrageCountList?book_id=7&chapter_id=1"))
            .Has("{data_list:[{dialog_id:2, barrage_count:1}, {dialog_id:4, barrage_count:1}]}");
    }

    [Fact]
    public async Task TheSampleFilesHaveNoFault()
    {
        await using var server = LocalServer.Start(new() { Log = Log.Enqueue });
        using var client = new TestClient(server);

        // Asking for the books first makes sure that the empty log comes from a server that has
        // read its files.
        Assert.NotEmpty((await client.Game("GET", "/api_getAllBook"))["data"]!["book_list"]!);
        Assert.Empty(Log);
    }

    /// <summary>
    /// The text is escaped because an ampersand or a percent sign in it would otherwise change the
    /// query.
    /// </summary>
    private static string Commenting(string text, int chapter) =>
        $"POST api_setcomment?com_type=2&com_reply=1&com_value=7&com_extend={chapter}&content={Uri.EscapeDataString(text)}";

    private static string Floating(string text) => $"POST api_createBookBarrage?book_id=7&dialog_id=3&content={Uri.EscapeDataString(text)}";

    private static string LivePage(int page) => $"GET api_getBookBarrageList?book_id=7&dialog_id=3&page={page}";

    /// <summary>
    /// Chapter 0 asks for the comments of all chapters.
    /// </summary>
    private static async Task<JToken> Comments(TestPlayer reader, int chapter) =>
        (await reader.Do($"POST api_getcomment?com_type=2&com_value=7&com_extend={chapter}&page=1"))["commentlist"]!;
}
