/*
 * Sends the player's writing calls one after another and cuts off the body of each first reply, so
 * that the client has to send again. The server must then have carried out the write once, while
 * the caller still gets a successful reply. LoseFirstReply does this for one call and counts
 * requests and ledger entries around it. The calls form one road on a single account, so their
 * order matters: a step needs its chapter opened, and praise needs a comment. What the writes left
 * behind is read back near the end.
 */
using Hushery.LocalServices;
using Newtonsoft.Json.Linq;

namespace Hushery.Game.Tests.Server.Roads;

public sealed class LostReplyTests : LibraryTest
{
    private const string OnComment = "com_type=2&com_reply=1&com_value=1";

    private GameServices Server => Client.Services.Game;

    [Fact]
    public void EveryWriteCountsOnceAndItsCallerSucceeds()
    {
        // In the early morning, so that the day doesn't change on the way.
        var clock = Client.Services.Clock;
        // Moves the clock to one o'clock of the next day: at 15:00 the offset is 25 - 15 = 10
        // hours. The two hours added further down then still end on the same day.
        clock.Offset = TimeSpan.FromHours(25) - clock.Now.TimeOfDay;
        Server.SetBalances(PlayerId, new(Keys: 7, Diamonds: 50));
        (string Call, int Payments)[] road =
        [
            ("api_buyChapter?bookid=3&chapterid=1", 0),
            ("api_saveStep?bookid=3&chapterid=1&dialogid=2&option=1", 0),
            ("api_saveStep?bookid=3&chapterid=1&dialogid=3&option=2", 1),
            ("api_saveStep?bookid=3&chapterid=1&dialogid=5&option=0", 1),
            ("api_buyChapter?bookid=3&chapterid=2", 1),
            ("api_saveStep?bookid=3&chapterid=2&dialogid=7&option=0", 0),
            ("api_resetChapter?bookid=3&chapterid=2", 1),
            ("api_buyChapter?bookid=3&chapterid=2&is_use_prop=2", 0),
            ("api_resetBook?bookid=3", 0),
            ("api_userBookFav?bookid=3&isfav=1", 0),
            ("api_setSubscribe?bookid=3", 0),
            ("api_createBookBarrage?book_id=3&dialog_id=1&content=Oh", 0),
            ("api_setcomment?com_type=2&com_reply=1&com_value=3&com_extend=1&content=Ah", 0),
            ("api_setcommentpraise?" + OnComment, 0),
            ("api_addBookPhiz?bookid=3&dialogid=1&option=2", 0),
            ("api_userFirstGiftApply?", 0),
            ("api_taskadprice?task_id=1", 0),
            ("api_achievetaskprice?task_id=1", 1),
            ("api_achieveboxprice?box_id=1", 1),
            ("api_luckydraw?", 1),
        ];
        foreach (var (call, payments) in road)
            LoseFirstReply(call, payments);
        // The gift applied for on the road is collected two hours later, at about three o'clock by
        // the shifted clock.
        clock.Offset += TimeSpan.FromHours(2);
        LoseFirstReply("api_userFirstGift?", 1);

        // The reads from here on show one barrage, one praise and one emoji, although each was
        // sent twice.
        Assert.Equal(1, Client.Reply<BookBarrageInfoList>(done => Net.GetBookBarrageInfoList(Book, 1, 1, done)).data!.total);
        Assert.Equal(1, Assert.Single(Client.Reply<Getcomment>(done => Net.Getcomment(2, Book, 0, 1, done)).data!.commentlist!).bestests);
        Assert.Equal(1, Client.Reply<EmojiMsgListInfo>(done => Net.GetGameEmojiMsgList(Book, 1, done)).data!.phiz2);
        Assert.Equal(1, Client.Reply<BookDetailInfo>(done => Net.GetBookDetailInfo(Book, done)).data!.isfav);
        Assert.Equal(2, Client.Reply<Getusertask>(Net.Getusertask).data!.taskarr![1].finished_times);

        LoseFirstReply("api_setcommentreport?" + OnComment, 0);
        LoseFirstReply("api_logout?", 0);
    }

    /// <summary>
    /// Takes a call as name?field=value&amp;field=value, and the number of ledger entries it should
    /// add in spite of being sent twice.
    /// </summary>
    private void LoseFirstReply(string call, int payments)
    {
        // The question mark is needed even without fields, since the part after it is read by
        // index. For "api_luckydraw?" that part is empty and is dropped, which gives an empty
        // form.
        var (name, fields) = (call.Split('?')[0], call.Split('?')[1].Split('&', StringSplitOptions.RemoveEmptyEntries));
        var form = new OrderedDictionary<string, string?>(
            fields.Select(field => field.Split('=')).Select(pair => KeyValuePair.Create(pair[0], (string?)pair[1])));
        var (requests, entries) = (Client.Count("/" + name), Server.Ledger(PlayerId).Count);
        Client.Services.Prepare("/" + name, PreparedReply.CutBody);

        var reply = JObject.Parse(Client.Reply(done => Net.Post(name, form, (_, text) => done(text))));

        // Two more requests are expected, the cut one and its repetition, but the payments only
        // once: with 4 entries before and 1 payment there must be 5, not 6. The call stands on
        // both sides so that a failure shows which one it was.
        Assert.Equal(
            (call, 200, requests + 2, entries + payments),
            (call, (int)reply["code"]!, Client.Count("/" + name), Server.Ledger(PlayerId).Count));
        // Replies carry the new balance as either diamond or user_diamond, so whichever is present
        // is compared with the server's.
        if (payments > 0)
            Assert.Equal(Server.Balances(PlayerId).Diamonds, (int?)(reply["data"]!["diamond"] ?? reply["data"]!["user_diamond"]));
    }
}
