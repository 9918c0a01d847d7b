/*
 * Tests the entries for agreements, ratings, feedback, mock panels, the real-name state and the
 * test event. Most tests start in the tools, tap a row, walk through the panels with Tap and wait
 * with EndsWith for the toast, which also checks that no panel is left. Where a service is
 * involved, the local services then show what arrived: requests counted by path, or the records of
 * an area. Many steps run twice, because a panel that works once may fail when it is opened again.
 */
using Hushery.Engine;
using Hushery.Game.Tests.DeviceServices;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.DevTools.Roads;

public class SdkServiceRoads : SdkPanelRoad
{
    /// <summary>
    /// Form is the shared beginning of the object names in the feedback dialog.
    /// </summary>
    private const string Agree = "/ums/policy/agree", Form = "AppRatingStandardNegativeSubmitDialog.";

    [Fact]
    public void AgreementsAreSignedListedAndWithdrawn()
    {
        StartInTools();
        for (var round = 1; round <= 2; round++)
        {
            Client.TapRow("Agreements: sign");
            Tap("Terms of service");
            Assert.EndsWith("/policy/1", RunningClient.Opened);
            Tap("I agree");
            EndsWith("The agreements are signed");
            // One request a round, so neither listing nor withdrawing sends another signing.
            Assert.Equal(round, Client.RequestsFor(Agree));

            Client.TapRow("Agreements: list");
            Tap("Privacy policy", "AgreementSigning.List.Close");
            Assert.EndsWith("/policy/2", RunningClient.Opened);

            Client.TapRow("Agreements: withdraw");
            // The first round backs out at the second question and keeps the consent, and the
            // second round goes through with it.
            Tap("AgreementSigning.Signed.Disagree", round == 1 ? "Keep it" : "AgreementSigning.SignedConfirm.Disagree");
            EndsWith(round == 1 ? "The consent stays" : "Withdrawn here only");
        }
        Client.LoggedNoError();
    }

    [Fact]
    public void WhatIsDueStaysUpAfterAFailedSigningAndClosingDoesNotQuit()
    {
        StartInTools();
        // A newer version makes a signature due again.
        Services.Area<PolicyArea>().Publish(2);
        // For a day after the start's own question nothing is asked.
        ((ManualClock)Time.Clock).Advance(2 * 24 * 3600);
        // The answer with code 7 makes the first signing fail, and the 7 returns at the end of the
        // message. The second signing below succeeds.
        Services.Prepare(Agree, PreparedReply.Code(7));

        Client.TapRow("Agreements: sign");
        Client.Sees("Our terms have changed");
        Tap("I agree");
        Client.Sees("Failed with 320204-7");
        Tap("AgreementSigning.Signing.Close");
        EndsWith("Closed without signing");
        // Closing the question of terms that are due must leave the game running.
        Assert.False(Loop.HasQuit);

        Client.TapRow("Agreements: sign");
        Tap("I agree");
        EndsWith("The agreements are signed");
        // The version signed is the one published above, not the earlier one.
        Assert.Equal(2, Services.Area<PolicyArea>().SignedVersion(RunningClient.AccountId));
    }

    [Theory]
    [InlineData("normal")]
    [InlineData("rating-minimized")]
    public void BothRatingsOpenWhateverTheConfigurationSays(string scenario)
    {
        StartInTools(scenario);
        for (var round = 1; round <= 2; round++)
        {
            Client.TapRow("Rating: standard");
            Tap("I like it", "Go to the store");
            EndsWith("The store page was opened");

            Client.TapRow("Rating: minimized");
            Client.Sees("Rate us in Test store.");
            Tap(round == 1 ? "Later" : "Rate");
        }
        EndsWith("The store page was opened");
        // The standard rating opens the store in both rounds, the minimized one only in the
        // second, after "Rate": 2 + 1 = 3.
        Assert.Equal(3, ((SilentDeviceActions)Device.Actions).Opened.Count);
        Client.LoggedNoError();
    }

    [Fact]
    public void FeedbackNeedsATextAndArrivesOnce()
    {
        StartInTools();
        for (var stars = 1; stars <= 2; stars++)
        {
            Client.TapRow("Rating: standard");
            // The first "Send" goes out with an empty text and must be refused. The dialog stays,
            // so the stars and the text can still be filled in.
            Tap("Not really", "AppRatingStandardNegativeDialog.Confirm", "Send");
            Client.Sees("Feedback needs a text");
            Tap(Form + "Rating" + stars, Form + "TextView");
            Client.Type("More owls, please");
            Tap("Send", "Done");
            Client.Glide();
            Assert.False(IsAnyPanelUp);
        }

        // Comparing the whole list shows that the refused attempts left nothing and that each
        // feedback arrived once, with its own stars.
        Assert.Equal([(RunningClient.AccountId, 1, "More owls, please"), (RunningClient.AccountId, 2, "More owls, please")],
            Services.Area<RatingArea>().Feedback);
        Client.LoggedNoError();
    }

    [Fact]
    public void TheMockPanelsReportWhatWasChosen()
    {
        StartInTools();
        Client.TapRow("Mock payment");
        Client.Sees("商品价格：$");
        // Picks the outcome before paying, so the toast must name the failure of the gateway.
        Tap("MockSences", "The gateway fails", "Pay");
        EndsWith("Mock payment: the gateway has failed");
        Client.TapRow("Mock payment");
        Tap("Close");
        EndsWith("Mock payment: cancelled");

        for (var round = 0; round < 2; round++)
        {
            Client.TapRow("Virtual accounts");
            Tap("OK");
            EndsWith("Picked virtual-1");
        }
        Client.LoggedNoError();
    }

    [Fact]
    public void AMinorsStateIsAskedForOnce()
    {
        StartInTools("minor");
        for (var round = 0; round < 2; round++)
        {
            Client.TapRow("Real-name state");
            EndsWith("State: Authorized\nAge band: 2");
        }
        // The second answer must come without another request.
        Assert.Equal(1, Client.RequestsFor("/ums/verify/client/get_state"));
        Client.LoggedNoError();
    }

    [Fact]
    public void TheTestEventReachesTheGamesStream()
    {
        StartInTools("events-at-once");
        Client.TapRow("Send a test event");
        Client.Sees("game: 1 records");
        // Uploads may still be under way when the row shows its count, so the test waits before it
        // reads the stream.
        EventRecorderTests.AwaitUploads();

        var record = Assert.Single(Services.Area<StreamArea>().Records(StreamArea.GameStream));
        Assert.Contains("game.test_crucial", record);
        Assert.Contains(RunningClient.AccountId, record);
    }

    [Fact]
    public void WithoutTheToolsAScriptOpensNothing()
    {
        StartInTools();
        // Neither local services nor a debug build: the entries are then called straight from Lua,
        // past the list, and must open no panel.
        RunKind.Current = new RunKind(HasLocalServices: false, IsDebugBuild: false);
        Client.Lua("host.SdkServiceEntries.MockPayment() host.SdkAccountEntries.SessionExpired() host.SdkRatingEntries.Standard()");
        Client.Glide();
        Assert.False(IsAnyPanelUp);
    }
}
