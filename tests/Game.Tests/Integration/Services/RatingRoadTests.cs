using Hushery.Engine;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Integration.Services;

public sealed class RatingRoadTests
{
    private const string Row = "Rate Hushery", FirstUse = "App rating is initialised";

    [Fact]
    public void FeedbackArrivesAsWrittenAndALikeEndsTheAsking()
    {
        const string Text = "More  owls & fewer = signs, s'il vous plaît";
        using var client = OnMe("normal");
        client.TapRow(Row);
        client.Press("Not really");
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

        using var again = client.Restart();
        again.SeesTheEnd();
        again.Press("Me");
        again.Sees("Agreements");
        Assert.DoesNotContain(Row, RunningClient.Text);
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
        Assert.Equal("/store", Assert.Single(((SilentDeviceActions)Device.Actions).Opened).AbsolutePath);
        client.LoggedNoError(FirstUse);
    }

    [Fact]
    public void WhatIsNoFeedbackIsNeitherSentNorAnswered()
    {
        using var client = OnMe("normal");
        foreach (var (choice, text, score) in new[] { (2, "", "3"), (2, "Fine", "7"), (2, "Fine", " 5"), (2, "Fine", "05"), (3, "Fine", "5") })
        {
            LuaHelper.RequestRating(choice, text, score);
            client.LetAnswersCome();
        }

        Assert.Equal(5, client.Services.Requests.Count(request => request.Path.StartsWith("/appdist/")));
        Assert.Equal(0, client.RequestsFor("/report_center/report_info/score/do"));
        Assert.DoesNotContain("Thank you", RunningClient.Text);
        client.LoggedNoError(FirstUse);
    }

    private static RunningClient OnMe(string scenario)
    {
        var client = new RunningClient(scenario);
        client.SeesTheEnd();
        client.Press("Me");
        return client;
    }
}
