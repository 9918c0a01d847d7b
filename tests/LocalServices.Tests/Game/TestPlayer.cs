/*
 * Turns short script lines into calls to the game server on behalf of one player, and reads that
 * player's state straight from the server for comparison. Send translates a line; Do and IsRefused
 * send it and check the outcome. The static methods only build lines, so a test can pass the same
 * call to Do or to IsRefused. The place, the chapters and the lines are those of book 7.
 */
using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices.Tests;

/// <summary>A logged-in player who makes a script's calls. A call is written as "POST api_name?fields".</summary>
internal sealed class TestPlayer(LocalServer server, TestClient client, int id)
{
    public int Id => id;

    public TestClient Client => client;

    public Amounts Balances => server.Game.Balances(id);

    public (int Finished, int Line) Place => server.Area<ReadingArea>().PlaceOf(id, 7);

    public (int Coupons, int Passes) Props => (server.Game.PropCount(id, Prop.KeyCoupon), server.Game.PropCount(id, Prop.KeyPass));

    /// <summary>
    /// A GET keeps its query in the path, while for any other verb the fields after the first
    /// question mark go out as the body of a POST. A line without a space throws.
    /// </summary>
    public Task<JObject> Send(string call) =>
        call.Split(' ', 2) switch
        {
            ["GET", var target] => client.Game("GET", "/" + target),
            [_, var target] when target.Split('?', 2) is var parts => client.Game("POST", "/" + parts[0], parts.ElementAtOrDefault(1) ?? ""),
            _ => throw new ArgumentException(call),
        };

    /// <summary>The data of a call that must succeed.</summary>
    public async Task<JToken> Do(string call)
    {
        var reply = await Send(call);
        Assert.True((int?)reply["code"] == 200, $"{call}: {reply}");
        // A success without data becomes a JSON null, so callers can look into the result without
        // a null check.
        return reply["data"] ?? JValue.CreateNull();
    }

    /// <summary>A call that must be refused with this code, a message and no data.</summary>
    public async Task IsRefused(int code, string call)
    {
        var reply = await Send(call);
        // The call is part of both tuples so that a failure shows which one it was.
        Assert.Equal((call, code), (call, (int)reply["code"]!));
        Assert.NotEmpty((string)reply["msg"]!);
        // This demands that the field is absent: a "data" of JSON null would be a JValue object
        // and fail here.
        Assert.Null(reply["data"]);
    }

    public static string Opening(int chapter, int prop = 0) => $"POST api_buyChapter?bookid=7&chapterid={chapter}&is_use_prop={prop}";

    public static string Resetting(int chapter, int prop = 0) => $"POST api_resetChapter?bookid=7&chapterid={chapter}&is_use_prop={prop}";

    public static string Stepping(int line, int option = 0) =>
        $"POST api_saveStep?bookid=7&chapterid={1 + line / 10}&dialogid={line}&option={option}";

    public Task<JToken> Open(int chapter, int prop = 0) => Do(Opening(chapter, prop));

    public Task<JToken> Step(int line, int option = 0) => Do(Stepping(line, option));

    /// <returns>The reply to its last step.</returns>
    public async Task<JToken> ReadFirstChapter(int option = 1)
    {
        await Open(1);
        await Step(3, option);
        await Step(6, 1);
        return await Step(7);
    }
}
