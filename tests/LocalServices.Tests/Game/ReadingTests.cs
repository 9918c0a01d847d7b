/*
 * Plays through the reading of a small book: opening chapters, stepping through lines, choosing
 * options, resetting and paying with keys, diamonds or props. The calls of Ann build on each
 * other, since a step counts only from the place she has reached in a chapter she has opened. Many
 * calls are made twice on purpose, to show that a repeat is not charged again. A new player has 10
 * keys, 50 diamonds and one prop of each kind; opening or resetting chapter 2 costs 2 keys.
 */
using static Hushery.LocalServices.Tests.TestPlayer;

namespace Hushery.LocalServices.Tests;

public class ReadingTests : GameServerTest
{
    private const string BookInfo = "GET api_getBookInfo?bookid=7";

    [Fact]
    public async Task ABookIsReadAndPaidFor()
    {
        (await Ann.Do("GET api_getUserInfo"))["user_info"].Has("{bkey:10, diamond:50, is_old:0, free_key:1, status:0}");
        (await Ann.Open(1)).Has("{bkey:10, 'step_info.dialogid':1, pay_options:''}");
        await Ann.Step(3);
        (await Ann.Step(3, 2)).Has("{user_diamond:30, diamond_price:20, chapter_end:0}");
        (await Ann.Step(3, 2)).Has("{user_diamond:30, diamond_price:20}");
        (await Ann.Open(1)).Has("{'step_info.dialogid':5, 'step_info.dialogid_step_option':'3_2', pay_options:'3_2'}");
        await Ann.Step(6, 1);
        (await Ann.Step(7)).Has("{user_key:10, user_diamond:32, diamond_price:0, diamond_amount:2, chapter_end:1, show_ad:1}");

        (await Ann.Open(2)).Has("{bkey:8, 'step_info.dialogid':11, 'step_info.dialogid_step_option':'3_2,6_1'}");
        (await Ann.Do(BookInfo)).Has("{current_chapter:2, finish_max_chapter:1, cost_max_chapter:2, read_count:101, key_pass_end:0}");
        (await Ann.Do("GET api_getIndexData")).Has("{'my_book_list[0].chapterid':2, 'my_book_list[0].dialogid':11, ad_mall_status:1}");
        (await Ann.Do("GET api_getUserInfo"))["user_info"].Has("{bkey:8, diamond:32, is_old:1}");
    }

    [Theory]
    [InlineData(1, 13, 14)]
    [InlineData(2, 14, 13)]
    public async Task ABranchFollowsTheOptionTakenEarlier(int option, int reached, int missed)
    {
        await Ann.ReadFirstChapter(option);
        await Ann.Open(2);

        (await Ann.Step(12)).Has("{chapter_end:0}");
        await Ann.IsRefused(205, Stepping(missed));
        await Ann.Step(reached);
    }

    [Theory]
    [InlineData(203, "POST api_saveStep?bookid=7&chapterid=1&dialogid=3&option=3&price=0")]
    [InlineData(204, "POST api_saveStep?bookid=7&chapterid=1&dialogid=3&option=2&shown_price=19")]
    [InlineData(205, "POST api_saveStep?bookid=7&chapterid=1&dialogid=5&option=0")]
    [InlineData(205, "POST api_saveStep?bookid=7&chapterid=1&dialogid=7&option=0")]
    [InlineData(205, "POST api_saveStep?bookid=7&chapterid=1&dialogid=1&option=0")]
    [InlineData(205, "POST api_saveStep?bookid=7&chapterid=2&dialogid=11&option=0")]
    [InlineData(202, "POST api_saveStep?bookid=7&chapterid=1&dialogid=11&option=0")]
    [InlineData(400, "POST api_saveStep?bookid=7&chapterid=1&dialogid=3&option=4")]
    [InlineData(400, "POST api_saveStep?bookid=7&chapterid=1&dialogid=2&option=1")]
    [InlineData(400, "POST api_saveStep?bookid=7&chapterid=1&dialogid=3&option=-1")]
    [InlineData(400, "POST api_saveStep?bookid=7 OR 1&chapterid=1&dialogid=3&option=1")]
    [InlineData(205, "POST api_buyChapter?bookid=7&chapterid=2&is_use_prop=2")]
    [InlineData(202, "POST api_buyChapter?bookid=7&chapterid=9")]
    [InlineData(202, "POST api_buyChapter?bookid=9&chapterid=1")]
    [InlineData(400, "POST api_buyChapter?bookid=7&chapterid=1&is_use_prop=3")]
    [InlineData(205, "POST api_resetChapter?bookid=7&chapterid=2&is_use_prop=2")]
    [InlineData(205, "POST api_achievetaskprice?task_id=1")]
    [InlineData(205, "POST api_achieveboxprice?box_id=1")]
    [InlineData(205, "POST api_userFirstGiftApply")]
    public async Task CheatingChangesNothing(int code, string call)
    {
        await Ann.Open(1);
        await Ann.Step(2);

        await Ann.IsRefused(code, call);

        Assert.Equal((new Amounts(10, 50), (1, 1), (0, 2)), (Ann.Balances, Ann.Props, Ann.Place));
    }

    [Fact]
    public async Task AChapterMustBePaidAndReleased()
    {
        await Ann.ReadFirstChapter();
        await Ann.IsRefused(205, Stepping(11));
        // One key is too few for a chapter that costs two.
        Server.Game.SetBalances(Ann.Id, new(Keys: 1));
        await Ann.IsRefused(203, Opening(2));
        // The keys are still too few, but a wrong price shown to the player is reported first,
        // with 204 and not 203.
        await Ann.IsRefused(204, Opening(2) + "&shown_price=1");
        // The coupon pays for the chapter and the second call takes nothing. From then on the
        // price is 0, which the call with shown_price=0 confirms.
        await Ann.Open(2, prop: 1);
        await Ann.Open(2, prop: 1);
        await Ann.Do(Opening(2) + "&shown_price=0");
        Assert.Equal((1, (0, 1)), (Ann.Balances.Keys, Ann.Props));

        Server.Area<ReadingArea>().SetFinished(Ann.Id, 7, chapters: 2);
        // The coupon is gone, so asking to use it fails; the pass is still there and opens chapter
        // 3.
        await Ann.IsRefused(203, Opening(3, prop: 1));
        await Ann.Open(3, prop: 2);
        await Ann.Step(22);
        // Chapter 3 is finished, so only the missing release can stand in the way of chapter 4.
        await Ann.IsRefused(205, Opening(4));
        (await Ann.Do(BookInfo)).Has("{current_chapter:3, finish_max_chapter:3}");
        (await Ann.Do("GET api_getPropByType?type=2,4,1")).Has("{'discount_list[1].prop_num':0, 'discount_list[2].prop_num':0}");
    }

    [Theory]
    [InlineData(0, 6, 1, 1)]
    [InlineData(1, 8, 0, 1)]
    [InlineData(2, 8, 1, 0)]
    public async Task AResetIsChargedOnce(int prop, int keys, int coupons, int passes)
    {
        // Keys by the first row: 10, less 2 for opening, less 2 for the reset, makes 6. With a
        // coupon or a pass the reset takes no keys and 8 remain.
        await Ann.ReadFirstChapter();
        await Ann.Open(2);
        await Ann.Step(15, 1);

        // It leaves the place as it is: at the chapter's first line the next one would cost nothing.
        await Ann.IsRefused(204, Resetting(2) + "&shown_price=1");
        await Ann.Do(Resetting(2, prop));
        (await Ann.Do(Resetting(2, prop))).Has($"{{bkey:{keys}}}");

        Assert.Equal(((coupons, passes), (1, 11)), (Ann.Props, Ann.Place));
        (await Ann.Open(2)).Has($"{{bkey:{keys}, 'step_info.dialogid_step_option':'3_1,6_1'}}");
    }

    [Fact]
    public async Task AKeyPassLastsADay()
    {
        await Ann.ReadFirstChapter();
        await Ann.Open(2, prop: 2);
        (await Ann.Do(BookInfo)).Has($"{{key_pass_end:{Now.AddDays(1).ToUnixTimeSeconds()}}}");

        // The pass began at noon. After 23 hours a reset is free; after exactly 24 it has run out
        // and the reset costs 2 keys, and so does the next one at the same moment.
        foreach (var (hours, keys) in new[] { (23, 10), (1, 8), (0, 6) })
        {
            Now = Now.AddHours(hours);
            // Moves off the first line again, as a reset there would cost nothing and prove
            // nothing.
            await Ann.Step(13);
            (await Ann.Do(Resetting(2))).Has($"{{bkey:{keys}}}");
        }
        (await Ann.Do(BookInfo)).Has("{key_pass_end:0}");
    }

    [Fact]
    public async Task AfterAResetPaidStaysPaidAndWonStaysWon()
    {
        await Ann.ReadFirstChapter(option: 2);
        await Ann.Open(2);

        // Clears the place and the choices, but not what was paid or won. The second reading
        // therefore costs no diamonds and brings none, and chapter 2 opens without keys.
        await Ann.Do("POST api_resetBook?bookid=7");

        (await Ann.Open(1)).Has("{'step_info.dialogid':1, 'step_info.dialogid_step_option':'', pay_options:'3_2'}");
        (await Ann.ReadFirstChapter(option: 2)).Has("{diamond_amount:0, chapter_end:1}");
        (await Ann.Open(2)).Has("{bkey:8, diamond:32}");
    }

    [Fact]
    public async Task PlayersKeepTheirOwnProgressAndMarks()
    {
        var ben = await LogIn("ben");
        await Ann.Open(1);
        // Names Ben in the call, yet the 20 diamonds are taken from Ann, since the token alone
        // decides who is meant.
        await Ann.Do(Stepping(3, 2) + $"&uid={ben.Id}&phoneimei=ben");
        await ben.Do("POST api_userBookFav?bookid=8&isfav=1");
        // Marking the book twice still leaves one entry in his list.
        await ben.Do("POST api_userBookFav?bookid=8&isfav=1");

        Assert.Equal((30, 50), (Ann.Balances.Diamonds, ben.Balances.Diamonds));
        Assert.Single((await Ann.Do("GET api_getIndexData"))["my_book_list"]!).Has("{bookid:7, dialogid:5, isfav:0}");
        Assert.Single((await ben.Do("GET api_getIndexData"))["my_book_list"]!).Has("{bookid:8, isfav:1}");
        (await ben.Open(1)).Has("{'step_info.dialogid':1, pay_options:''}");
    }
}
