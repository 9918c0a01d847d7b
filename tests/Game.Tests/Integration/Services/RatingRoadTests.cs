/*
 * Drives the rating row of the Me screen in a running client and checks what reaches the local
 * services, what the player reads and what the scripts hear. Tests start through OnMe, which
 * brings a scenario to the Me screen. Write then opens the feedback form and types but stops short
 * of Send, so that a test can still prepare a held, silent or failing reply. Some tests pass the
 * form by and call LuaHelper.RequestRating. CountAnswers has to run before the request it is to
 * count, since it sets the counter back to zero.
 */
using Hushery.Engine;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Integration.Services;

public sealed class RatingRoadTests
{
    private const string Row = "Rate Hushery", FirstUse = "App rating is initialised";
    private const string StoreCall = "/appdist/", FeedbackCall = "/report_center/report_info/score/do";

    [Fact]
    public void FeedbackArrivesAsWrittenAndALikeEndsTheAsking()
    {
        // Double spaces, '&', '=', an apostrophe and an accented letter would all change if the
        // text were trimmed, collapsed or put unescaped into a form body.
        const string Text = "More  owls & fewer = signs, s'il vous plaît";
        using var client = OnMe("normal");
        client.TapRow(Row);
        client.Press("Not really");
        // This first Send comes before any star or text. The single record expected below shows
        // that it stored nothing.
        client.Press("Send");
        client.Tap("Stars/4");
        client.Tap("Feedback/Field");
        client.Type(Text);
        client.Press("Send");
        client.Sees("Thank you");
        Assert.Equal([(client.Services.Publisher.Accounts[0], 4, Text)], client.Services.Area<RatingArea>().Feedback);
        Assert.Equal("", RunningClient.Opened);

        client.TapRow(Row);
        client.Press("Yes, I do");
        client.LetAnswersCome();
        Assert.Equal(client.Services.Address + "/store", RunningClient.Opened);
        client.LoggedNoError(FirstUse);

        // The "Yes" has to outlive the process: the restarted client shows the rest of the Me
        // screen but no longer the row. Waiting for "Agreements" makes sure that the screen is up
        // before the row is missed.
        using var again = client.Restart();
        again.SeesTheEnd();
        again.Press("Me");
        again.Sees("Agreements");
        Assert.DoesNotContain(Row, RunningClient.Text);
    }

    // GameHelper hears of every answer, and of nothing else.
    [Theory]
    [InlineData(FeedbackCall, 1)]
    [InlineData(StoreCall, 0)]
    [InlineData("/ums/member/", 0)] // Nobody is logged in.
    public void FeedbackThatFailsStaysInItsField(string failing, int answers)
    {
        const string Text = "Too few owls";
        using var client = OnMe(Scenario.Find("normal")! with
        {
            // A null reply leaves the request to the ordinary services, so only paths that begin
            // with the given prefix get the 503.
            Prepare = server => server.ReplyTo = request => request.Path.StartsWith(failing) ? PreparedReply.Status(503) : null,
        });
        CountAnswers(client);
        Write(client, Text);
        client.Press("Send");

        client.Sees("could not be sent");
        Assert.Contains(Text, RunningClient.Text);
        Assert.DoesNotContain("Thank you", RunningClient.Text);
        // A 503 to the feedback call itself still counts as one answer. When the store call or the
        // member call fails, the count stays at 0, though the player reads the same message.
        Assert.Equal(answers, client.Lua("return GameHelper.answers"));
    }

    [Fact]
    public void ASlowAnswerClosesNoFieldWithOtherWords()
    {
        using var client = OnMe("normal");
        Write(client, "Too few owls");
        // Hold keeps the reply back until the returned action is called, which lets the test act
        // while the request is under way.
        var answer = client.Hold(FeedbackCall);
        client.Press("Send");
        // Longer than the wait covers the screen.
        client.Run(8);
        // A second Send during the first request must not send again; the count of 1 below proves
        // it.
        client.Press("Send");
        client.Tap("Feedback/Field");
        client.Type(", and cats");
        answer();
        client.Sees("Thank you");
        Assert.Equal(1, client.RequestsFor(FeedbackCall));
        // The answer belongs to "Too few owls", but the field has since grown to other words, so
        // it has to stay open with them.
        Assert.Contains("Too few owls, and cats", RunningClient.Text);

        answer = client.Hold(FeedbackCall);
        client.Press("Send");
        client.Run(8);
        // Now the form is closed and a new one filled before the answer comes. The late thanks may
        // appear, but must not close or empty the form with the other text.
        client.Tap("Header/Back");
        Write(client, "Too many dogs");
        answer();
        client.Sees("Thank you");
        Assert.Contains("Too many dogs", RunningClient.Text);
        client.LoggedNoError(FirstUse);
    }

    [Fact]
    public void WhatFailsAfterItsFormHasClosedStandsInTheNext()
    {
        using var client = OnMe("normal");
        Write(client, "Too few owls");
        // Silence gives neither success nor an error code, so the failure comes only when the
        // request runs out of time. That is why the message is awaited with a limit of 90.
        client.Services.ReplyTo = request => request.Path == FeedbackCall ? PreparedReply.Silence : null;
        client.IsImpatient = true;
        client.Press("Send");
        // Longer than the wait covers the screen.
        client.Run(8);
        client.Tap("Header/Back");
        client.Sees("could not be sent", within: 90);

        client.Services.ReplyTo = null;
        client.IsImpatient = false;
        client.TapRow(Row);
        client.Press("Not really");
        // Nothing is typed here: the new form already holds the text that failed. The single
        // record below also shows that the unanswered attempt stored nothing.
        client.Press("Send");
        client.Sees("Thank you");
        Assert.Equal("Too few owls", Assert.Single(client.Services.Area<RatingArea>().Feedback).Text);
    }

    [Fact]
    public void OfTwoRequestsEachSendsItsOwnText()
    {
        using var client = OnMe("normal");
        CountAnswers(client);
        LuaHelper.RequestRating(2, "Too few owls", "1");
        // The second request starts before the first is answered. If the text were kept in one
        // shared place, both would send "Too many dogs".
        LuaHelper.RequestRating(2, "Too many dogs", "2");
        client.LetAnswersCome();
        // The replies may arrive in either order, hence the sorting: "Too few" comes before "Too
        // many".
        Assert.Equal(["Too few owls", "Too many dogs"], client.Services.Area<RatingArea>().Feedback.Select(sent => sent.Text).Order());
        Assert.Equal(2, client.Lua("return GameHelper.answers"));
    }

    [Theory]
    [InlineData("OnStarndardModeEnabledImpl", 200, "Thank you")]
    [InlineData("OnErrorImpl", 503, "could not be sent")]
    public void ScriptsCanReplaceAStep(string step, int storeStatus, string said)
    {
        using var client = OnMe("normal");
        // With 200 the condition is false and the store call succeeds; with 503 it fails, which
        // leads the scripts to OnErrorImpl instead.
        client.Services.ReplyTo = request => request.Path.StartsWith(StoreCall) && storeStatus != 200 ? PreparedReply.Status(storeStatus) : null;
        // The patch takes the place of the whole step. It notes the text it finds in self._content
        // and reports success only if it was handed a callback.
        client.Lua($"""
            host.patch(host.AppRatinglevel, '{step}', function(self, _, feedbackEnded)
                GameHelper.replaced = self._content
                if feedbackEnded then feedbackEnded(true) end
            end)
            """);
        Write(client, "Too few owls");
        client.Press("Send");
        client.Sees(said);
        Assert.Equal("Too few owls", client.Lua("return GameHelper.replaced"));
        // In the first case the replaced step would have sent the feedback; in the second the
        // failed store call comes before any sending.
        Assert.Equal(0, client.RequestsFor(FeedbackCall));
    }

    [Fact]
    public void TheMinimizedModeOpensTheStoreOnlyWhenThePlayerAgrees()
    {
        using var client = OnMe("rating-minimized");
        client.TapRow(Row);
        client.SeesSheet("Test store");
        client.PressOnSheet("Not now");
        client.Sees("[QA AppRating] User Cancel。");

        client.TapRow(Row);
        client.PressOnSheet("Rate");
        client.Sees("Successfully entered Rating！");
        // Assert.Single covers the whole test, so it also shows that "Not now" opened nothing.
        Assert.Equal("/store", Assert.Single(((SilentDeviceActions)Device.Actions).Opened).AbsolutePath);
        client.LoggedNoError(FirstUse);
    }

    [Fact]
    public void WhatIsNoFeedbackIsNeitherSentNorAnswered()
    {
        using var client = OnMe("normal");
        CountAnswers(client);
        // Each entry breaks one rule: no text, a score out of range, a score with a space, one
        // with a leading zero, and a choice other than 2. A lenient number parser would read " 5"
        // and "05" as 5, so the score has to be checked as written.
        foreach (var (choice, text, score) in new[] { (2, "", "3"), (2, "Fine", "7"), (2, "Fine", " 5"), (2, "Fine", "05"), (3, "Fine", "5") })
        {
            LuaHelper.RequestRating(choice, text, score);
            client.LetAnswersCome();
        }

        // All five still make the store call; they are turned away only after it.
        Assert.Equal(5, client.Services.Requests.Count(request => request.Path.StartsWith(StoreCall)));
        Assert.Equal(0, client.RequestsFor(FeedbackCall));
        Assert.Equal(0, client.Lua("return GameHelper.answers"));
        client.LoggedNoError(FirstUse);
    }

    /// <summary>
    /// Replaces GameHelper.SetFeedbackSend in the running scripts, so calls to it do nothing but
    /// count. The counter lives in Lua and is read back with "return GameHelper.answers".
    /// </summary>
    private static void CountAnswers(RunningClient client) =>
        client.Lua("GameHelper.answers = 0 function GameHelper.SetFeedbackSend() GameHelper.answers = GameHelper.answers + 1 end");

    /// <summary>
    /// Taps no star, so the form's initial score goes with the text. Typing adds to what the field
    /// already holds.
    /// </summary>
    private static void Write(RunningClient client, string text)
    {
        client.TapRow(Row);
        client.Press("Not really");
        client.Tap("Feedback/Field");
        client.Type(text);
    }

    private static RunningClient OnMe(string scenario) => OnMe(Scenario.Find(scenario)!);

    /// <summary>
    /// The caller owns the client and has to dispose of it. "Me" can be pressed only once the start
    /// has reached its end.
    /// </summary>
    private static RunningClient OnMe(Scenario scenario)
    {
        var client = new RunningClient(scenario);
        client.SeesTheEnd();
        client.Press("Me");
        return client;
    }
}
