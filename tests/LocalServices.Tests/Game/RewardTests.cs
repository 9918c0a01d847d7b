/*
 * Wins tasks, chests, the wheel, the daily login and the free key, and moves the clock to see when
 * each can be won again. Most claims go through Twice, so that the amounts expected also show that
 * a repeat adds nothing. One test replaces rewards.json by a faulty one and checks that the sound
 * entries still work.
 */
using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices.Tests;

public class RewardTests : GameServerTest
{
    private const string Tasks = "POST api_getusertask";

    [Fact]
    public async Task ADayOfTasksCanBeWonAgainTheNextDay()
    {
        // The second round expects the same states as the first, which shows that tasks, chests
        // and draws begin anew with the day.
        for (var day = 1; day <= 2; day++)
        {
            (await Ann.Do(Tasks)).Has("{userstar:'0', boxarr:[], open_boxarr:[], 'taskarr[0].task_status':1, 'taskarr[1].finished_times':0}");
            await Ann.ReadFirstChapter();
            await Ann.Do("POST api_resetBook?bookid=7");
            (await Ann.Do(Tasks)).Has("{'taskarr[0].task_status':0, 'taskarr[1].task_status':1, 'taskarr[1].finished_times':2}");
            // Too early: one reading brings the second task to 2, and it is complete at 3.
            await Ann.IsRefused(202, "POST api_taskadprice?task_id=2");
            await Ann.IsRefused(208, "POST api_taskadprice?task_id=9");
            await Ann.ReadFirstChapter();
            await Ann.Do("POST api_resetBook?bookid=7");
            // From nothing, so that the amounts below consist of rewards alone.
            Server.Game.SetBalances(Ann.Id, new());

            // Must come before the task is claimed, and doubles its reward from 3 to 6 diamonds.
            // The second day goes without it and gets 3.
            if (day == 1)
                await Ann.Do("POST api_taskadprice?task_id=2");
            var diamonds = day == 1 ? 6 : 3;
            (await Twice("POST api_achievetaskprice?task_id=2")).Has($"{{bkey:0, diamond:{diamonds}}}");
            await Ann.IsRefused(203, "POST api_taskadprice?task_id=2");
            // The chest needs the stars of both tasks. Only after the first task is claimed too
            // are there 70, and the chest opens with 3 keys and 5 diamonds.
            await Ann.IsRefused(205, "POST api_achieveboxprice?box_id=1");
            await Twice("POST api_achievetaskprice?task_id=1");
            (await Ann.Do(Tasks)).Has("{userstar:'70', box_status:1, boxarr:[1], 'taskarr[1].task_status':2, 'taskarr[1].finished_times':3}");
            (await Twice("POST api_achieveboxprice?box_id=1")).Has($"{{bkey:3, diamond:{diamonds + 5}}}");
            // The text differs from day to day, and writing it completes the third task.
            await Ann.Do($"POST api_createBookBarrage?book_id=7&dialog_id=1&content=Day{day}");
            (await Ann.Do(Tasks)).Has("{box_status:0, open_boxarr:[1], 'taskarr[2].task_status':0}");

            (await Ann.Do("POST api_getuserticket")).Has("{isfreeticket:1}");
            (await Twice("POST api_luckydraw")).Has("{option:5, price_type:3, price_count:4, ticket:4}");
            (await Ann.Do("POST api_getuserticket")).Has("{isfreeticket:0, user_ticket:4}");
            (await Twice("GET api_userdayloginprice")).Has("{bKey:4, rewardAmount:1}");
            // From noon to midnight, where the next day begins.
            Now = Now.AddHours(12);
        }
    }

    [Fact]
    public async Task AFreeKeyComesAfterTwoHours()
    {
        var end = Now.AddHours(2).ToUnixTimeSeconds();
        // Few keys are needed here: a player with ten is refused, as the tests of reading show.
        Server.Game.SetBalances(Ann.Id, new(Keys: 1));
        await Ann.Do("POST api_userFirstGiftApply");

        // One minute short of two hours. Applying again does not start the time anew, and the gift
        // gives no key yet.
        Now = Now.AddMinutes(119);
        (await Ann.Do("POST api_userFirstGiftApply")).Has($"{{end_time:{end}}}");
        (await Ann.Do("POST api_userFirstGift")).Has($"{{bKey:1, end_time:{end}}}");
        (await Ann.Do("GET api_getUserInfo")).Has($"{{'user_info.end_time':{end}}}");

        // Exactly two hours: one key is added, and the second call adds no other.
        Now = Now.AddMinutes(1);
        (await Twice("POST api_userFirstGift")).Has("{bKey:2, end_time:0}");
    }

    [Fact]
    public async Task AFaultInTheFileCostsOnlyWhatItTouches()
    {
        // The unknown deed and the negative keys each cost their own entry. The second chest and
        // the broadcast remain, while the wheel is absent and a draw is refused.
        await Restart(() => Library.WriteServerFile("rewards.json", """
            {"tasks":[{"id":1,"deed":"dance"}], "chests":[{"id":1,"stars":5,"keys":-1}, {"id":2,"stars":9}],
             "broadcasts":[{"id":1,"text":"Hello","gap":60}]}
            """));

        Assert.Equal(4, Log.Count(line => line.Contains("rewards.json")));
        (await Ann.Do(Tasks)).Has("{taskarr:[]}");
        Assert.Single((await Ann.Do("GET api_getboxlist"))["boxarr"]!).Has("{box_id:2, star_count:9}");
        await Ann.IsRefused(205, "POST api_luckydraw");
        var broadcast = Assert.Single((await Ann.Do("GET api_getIndexData"))["broadcast_list"]!);
        Assert.InRange(Now.ToUnixTimeSeconds(), (long)broadcast["begin"]!, (long)broadcast["end"]!);
    }

    /// <summary>
    /// Returns the second reply, so a caller's check covers the first call and its repeat at once.
    /// </summary>
    private async Task<JToken> Twice(string call)
    {
        await Ann.Do(call);
        return await Ann.Do(call);
    }
}
