/*
 * Uses the support desk as a player does, through the system sheet, and compares what the sheet
 * says with what the local support area has stored. AtTheDesk starts a client and opens the desk;
 * OpenTheDesk does the latter alone, for a client that is already there or has changed account.
 * Other tests cover paying again, a missing or refused login, and a client on real servers, where
 * desk and push have to stay silent.
 */
using Hushery.DeviceServices;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Integration.Services;

public sealed class SupportRoadTests
{
    private const string Thread = "/device/support/messages", Field = "Your message", Question = "Where is chapter 3?";

    [Fact]
    public void AMessageIsKeptOnceAndAnswered()
    {
        using var client = AtTheDesk();
        var account = client.Services.Publisher.Accounts[0];
        client.SeesSheet(account);
        // The desk's own requests have to be over first, or one of them could use up the cut reply
        // that is meant for Send.
        client.LetAnswersCome();
        // The service takes the message, but its reply breaks off, so the player has to send
        // again. The single stored message below shows that the repeat was not kept twice.
        client.Services.Prepare(Thread, PreparedReply.CutBody);
        client.TypeOnSheet(Field, Question);
        client.PressOnSheet("Send");
        client.SeesSheet("can't be reached");
        client.PressOnSheet("Send");
        client.SeesSheet("automatic reply");
        Assert.Equal("", SystemSheet.Current!.TextOf(Field));
        // Typed without a tap: after sending, the field is empty and still has the focus.
        client.Type("And");
        Assert.Equal("And", SystemSheet.Current.TextOf(Field));
        client.PressOnSheet("Close");

        client.TapRow("Support");
        client.SeesSheet("automatic reply");
        Assert.Contains(Question, RunningClient.SheetText);
        Assert.Equal([Question], client.Services.Area<SupportArea>().MessagesOf(account));
        // The token goes out with the request but must not stand in the log.
        Assert.DoesNotContain(client.Services.Requests.Last(request => request.Path == Thread).Parameter("token"), client.Lines.ToString());
        client.LoggedNoError();
    }

    [Theory]
    [InlineData("Buy", "Your order is placed")]
    [InlineData("Cancel", "Nothing was paid")]
    [InlineData("Decline the card", "did not go through")]
    [InlineData("Pay later", "Your order is placed")]
    public void PayingAgainLeadsToTheStoreAndBack(string atTheStore, string outcome)
    {
        using var client = AtTheDesk();
        // Typed but never sent, so seeing it again after the trip to the store means that the
        // draft was kept.
        client.TypeOnSheet(Field, Question);
        client.PressOnSheet("Pay again");
        client.SeesSheet("$0.99");
        client.PressOnSheet("Pay");
        client.SeesSheet("nothing is charged");
        client.PressOnSheet(atTheStore);
        client.SeesSheet(outcome);

        client.PressOnSheet("Back to messages");
        client.SeesSheet(Question);
        client.PressOnSheet("Close");
        // Time passes after closing to show that no late outcome of the payment brings the sheet
        // back.
        client.Pass(31);
        Assert.False(SystemSheet.IsUp);
    }

    [Fact]
    public void BeforeAnyLoginTheDeskOnlySaysSo()
    {
        using var client = new RunningClient("silent") { IsImpatient = true };
        client.Run(5);
        client.Tap("FeedbackButton");
        client.SeesSheet("You are not signed in");
        // Without a login there is no account to write for, so the sheet offers no way to send.
        Assert.DoesNotContain("Send", RunningClient.SheetText);
        client.PressOnSheet("Close");
        Assert.False(SystemSheet.IsUp);
    }

    [Fact]
    public void ATokenThatTheServiceRefusesSignsNobodyIn()
    {
        using var client = AtTheDesk();
        client.TypeOnSheet(Field, Question);
        // Moves the services' clock two hours on, which makes them refuse the client's token. It
        // has to follow the opening of the desk, which still needs a valid one.
        client.Services.Clock.Offset = TimeSpan.FromHours(2);
        client.PressOnSheet("Send");
        client.SeesSheet("You are not signed in");
        Assert.Empty(client.Services.Area<SupportArea>().MessagesOf(client.Services.Publisher.Accounts[0]));
    }

    [Fact]
    public void DeskAndPushFollowAChangeOfAccount()
    {
        using var client = AtTheDesk();
        client.TypeOnSheet(Field, Question);
        client.PressOnSheet("Send");
        client.SeesSheet("automatic reply");
        client.PressOnSheet("Close");
        client.Wheel(RunningClient.MiddleOf(RunningClient.FindText("Support")), 20);

        client.SwitchTo("Google", "Ann");
        OpenTheDesk(client);
        // Without this wait, the first account's question might be missing only because the
        // messages had not arrived yet.
        client.LetAnswersCome();
        var second = client.Services.Publisher.Accounts[1];
        Assert.Contains(second, RunningClient.SheetText);
        Assert.DoesNotContain(Question, RunningClient.SheetText);
        // One registration, not two: the device has moved to the second account, so pushes for the
        // first no longer reach it.
        Assert.Equal(second, Assert.Single(client.Services.Area<PushArea>().Registrations).Account);
    }

    [Fact]
    public void WithRealServersThereIsNeitherDeskNorPush()
    {
        // A local server stands for the real ones. It records its requests so that their paths can
        // be checked, and it stops in the finally block, after the client has been disposed of.
        var servers = LocalServer.Start(new() { RecordsRequests = true });
        try
        {
            using var client = new RunningClient(servers, isDebugBuild: false);
            OpenTheDesk(client);
            Assert.Contains("Support is unavailable", RunningClient.SheetText);
            Assert.DoesNotContain(servers.Requests, request => request.Path.Contains("/push/") || request.Path == Thread);
        }
        finally
        {
            servers.Stop();
        }
    }

    private static RunningClient AtTheDesk()
    {
        var client = new RunningClient();
        OpenTheDesk(client);
        return client;
    }

    /// <summary>
    /// Returns as soon as the heading is up. The messages may still be on their way, so a test that
    /// depends on them waits for the answers itself.
    /// </summary>
    private static void OpenTheDesk(RunningClient client)
    {
        client.SeesTheEnd();
        client.Press("Me");
        client.TapRow("Support");
        client.SeesSheet("Test support desk: nobody reads this");
    }
}
