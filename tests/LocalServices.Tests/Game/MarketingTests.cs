/*
 * Checks the bonus for a finished chapter, the log of events and the invitation code given at
 * login. The bonus tests move the clock to pass the minute for repeats and the end of the day. The
 * event tests read the files under the data folder directly, which is why the server keeps its
 * data on disk.
 */
using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices.Tests;

public class MarketingTests() : GameServerTest(isOnDisk: true)
{
    [Fact]
    public async Task AChaptersBonusIsPaidOnceAndARepeatWithinAMinuteSucceeds()
    {
        // Book 9 and chapter 5 do not exist and give 207, while a chapter not yet read to its end
        // gives 205.
        await Ann.IsRefused(207, Claim(1, book: 9));
        await Ann.IsRefused(207, Claim(5));
        await Ann.IsRefused(205, Claim(1));
        await Ann.ReadFirstChapter();
        await Ann.IsRefused(205, Claim(2));
        // It stays ended.
        await Ann.Do("POST api_resetBook?bookid=7");

        (await Ann.Do(Claim(1))).Has("{bkey:10, diamond:56}");
        // Of the 56 diamonds 50 were there at the start, 2 came from the chapter's end and 4 from
        // the bonus. After exactly 60 seconds the repeat still succeeds and adds nothing; one
        // second later it is refused.
        Now += TimeSpan.FromSeconds(60);
        (await Ann.Do(Claim(1))).Has("{bkey:10, diamond:56}");
        Now += TimeSpan.FromSeconds(1);
        await Ann.IsRefused(206, Claim(1));
    }

    [Fact]
    public async Task TheDailyLimitComesLastAndEndsAtMidnight()
    {
        Server.Area<ReadingArea>().SetFinished(Ann.Id, book: 7, chapters: 3);
        await Ann.Do(Claim(1));
        await Ann.Do(Claim(2));
        await Ann.IsRefused(202, Claim(3));
        // The two bonuses of the day are used up, yet a repeat within the minute still succeeds.
        await Ann.Do(Claim(2));
        // It is now 23:54. A chapter already paid gives 206 and not 202, so that check comes
        // before the limit.
        Now += TimeSpan.FromHours(11.9);
        await Ann.IsRefused(206, Claim(2));
        await Ann.IsRefused(202, Claim(3));
        // Midnight: the third bonus brings 50 + 3 * 4 = 62.
        Now += TimeSpan.FromHours(0.1);
        (await Ann.Do(Claim(3))).Has("{diamond:62}");
    }

    [Fact]
    public async Task PointsNeedNoTokenAndAreKeptALineEach()
    {
        using var stranger = new TestClient(Server);
        // The second name has a line break in it, which must be stored escaped, or the event would
        // take two lines of the file.
        foreach (var name in new[] { "one", "two%0Alines" })
            (await stranger.Game("POST", "/api_log", $"userid=&event_name={name}")).Has("{code:200}");
        var lines = File.ReadLines(Path.Combine(DataFolder, "events", "points.jsonl"));
        Assert.Equal(["one", "two\nlines"], lines.Select(line => (string?)JObject.Parse(line)["event_name"]));
    }

    [Fact]
    public async Task AFullFileOfPointsMakesRoomForTheNext()
    {
        var folder = Directory.CreateDirectory(Path.Combine(DataFolder, "events")).FullName;
        // The second round shows that the old file is replaced: the b's take the place of the a's,
        // and there are still two files.
        foreach (var filling in new[] { 'a', 'b' })
        {
            File.WriteAllText(Path.Combine(folder, "points.jsonl"), new string(filling, 1 << 20));
            await Ann.Do("POST api_log?event_name=new");
            Assert.Single(File.ReadLines(Path.Combine(folder, "points.jsonl")));
            Assert.Equal(new string(filling, 1 << 20), File.ReadAllText(Path.Combine(folder, "points-old.jsonl")));
        }
        Assert.Equal(2, Directory.GetFiles(folder).Length);
    }

    [Fact]
    public async Task OnlyAPlayersFirstCodeIsKeptAndNothingIsPaid()
    {
        var bob = await LogIn("bob", hasAccount: true);
        foreach (var code in new[] { "", "'" + new string('a', 100), "later" })
            await bob.Do($"POST api_login?trelvanid={bob.Client.Session.Id}&access_token={bob.Client.Session.AccessKey}&invite_code={code}");
        // The empty code does not count as the first. The next one is cut from 101 to 64
        // characters, its quote mark kept as it is, and "later" comes too late.
        Assert.Equal("'" + new string('a', 63), Server.Area<InvitationArea>().CodeOf(bob.Id));
        Assert.Single(Server.Game.Ledger(bob.Id));
    }

    private static string Claim(int chapter, int book = 7) => $"POST api_chapterEndAdReward?bookid={book}&chapterid={chapter}";
}
