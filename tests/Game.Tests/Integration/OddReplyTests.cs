/*
 * Runs a whole client against local services whose replies are bent, and judges by what the screen
 * says and the log holds. One test quotes the whole numbers in each game reply and plays a chapter
 * through. The other prepares one bare acceptance after another for a single call, then asks once
 * more without one to see that the client has recovered.
 */
using System.Text.RegularExpressions;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Integration;

/// <summary>The game server may write numbers as texts, and may accept a call without the data that it was made for.</summary>
public class OddReplyTests
{
    /// <summary>
    /// The Lua snippets leave the screen before they open it again, where it might still stand open
    /// from the last round, so that each ask sends its call anew.
    /// </summary>
    private const string Unreadable = "The server's answer could not be read.", Reader = "require('reading.reader').Open(1, 1, 0)",
        Detail = "require('library.detail').Open(1)", Comments = "logic.UIMgr:Close('Comment') logic.UIMgr:Open('Comment', 1, 1)",
        Rewards = "require('frame.frame').Show('Library') require('frame.frame').Show('Rewards')";

    [Fact]
    public void NumbersMayBeTexts()
    {
        var rewritten = 0;
        // The look-around parts consume nothing, so neighbours in a list can share a comma:
        // {"a":5,"b":[1,2]} becomes {"a":"5","b":["1","2"]}. In 1.5 neither part matches, because
        // a point stands beside each.
        var quoted = PreparedReply.Rewritten(text => Regex.Replace(text, """(?<=[:\[,])-?\d+(?=[,}\]])""", number =>
        {
            // Replies may be rewritten on several threads at once, where a plain increment could
            // lose counts.
            Interlocked.Increment(ref rewritten);
            return $"\"{number}\"";
        }));
        using var client = new RunningClient();
        client.Services.ReplyTo = request => request.Path.StartsWith("/api_", StringComparison.Ordinal) ? quoted : null;
        client.SeesTheEnd();
        client.Lua(Detail);
        client.Sees("Chapter 1");
        client.OpenChapter(1);
        client.ReadToPaidChoice();
        // The second option is the one with a price, so this choice also takes a payment through
        // quoted numbers.
        client.Choose(2);
        client.ReadToEnd();
        client.Sees("Chapter 1 finished");
        client.Press("Library");
        client.Lua(Rewards);
        client.Sees("Finish a chapter.");
        client.LoggedNoError();
        // Without a lower bound the test would also pass if the pattern matched nothing.
        Assert.InRange(rewritten, 100, int.MaxValue);
    }

    /// <param name="told">What the player reads in place of what he asked for.</param>
    [Theory]
    [InlineData("api_getIndexData", "logic.UIMgr:Close('Library') require('frame.frame').Show('Library')", "Your library could not be loaded.")]
    [InlineData("api_getBookInfo", Detail, Unreadable)]
    [InlineData("api_getPropByType", Detail, Unreadable)]
    [InlineData("api_buyChapter", Reader, Unreadable)]
    [InlineData("api_getcomment", Comments, "The comments could not be loaded.")]
    [InlineData("api_getusertask", Rewards, "Today's tasks could not be loaded.")]
    [InlineData("api_getuserticket", Rewards, Unreadable)]
    [InlineData("api_luckydraw", "require('logic.server').Call('LuckyDraw', {}, host.LuckyDrawInfo, function() end)", Unreadable)]
    public void AcceptanceWithoutDataIsARefusal(string call, string ask, string told)
    {
        using var client = new RunningClient();
        client.SeesTheEnd();
        // In turn no data, null, an empty object, a list and a text. The first gives
        // {"code":200,"msg":""}, the second {"code":200,"msg":"","data":null}.
        foreach (var data in new[] { "", ""","data":null""", ""","data":{}""", ""","data":[7]""", ""","data":"?" """ })
        {
            client.Services.Prepare("/" + call, PreparedReply.Status(200, $$"""{"code":200,"msg":""{{data}}}"""));
            client.Lua(ask);
            client.Sees(told);
            // The message has to go before the next round, or that round would see the old one.
            client.Run(4);
        }

        client.Lua(ask);
        client.Run(4);
        Assert.DoesNotContain(told, RunningClient.Text);
        client.LoggedNoError("解析json错误");
    }
}
