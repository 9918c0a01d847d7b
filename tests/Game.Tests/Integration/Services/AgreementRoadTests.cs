/*
 * Takes the client through terms of service: the popup over the first screen, the list under "Me",
 * failing or late replies and an overlong signing form. The tests prepare replies on the local
 * services ahead of the calls they are meant for, then move the client on and check the screen,
 * the opened address and the number of requests. QueueAWindow and HasWindowCome share the Lua
 * field GameHelper.hasCome, which tells whether the window queue has moved on.
 */
using Hushery.Engine;
using Hushery.LocalServices;
using Trelvan.SDK.Modules.Agreements;
using UGUI;

namespace Hushery.Game.Tests.Integration.Services;

public sealed class AgreementRoadTests
{
    private const string StatusCall = "/ums/policy/has_agreed", ListCall = "/ums/policy/policies", Popup = "Our terms have changed";

    [Fact]
    public void NewTermsAreSignedOnceAndThenTheNextWindowComes()
    {
        using var client = new RunningClient("agreement");
        client.Sees(Popup);
        Assert.Contains(RunningClient.FirstScreen, RunningClient.Text);
        QueueAWindow(client);

        client.Press("Privacy policy");
        Assert.Equal(client.Services.Address + "/policy/2", RunningClient.Opened);
        Assert.False(HasWindowCome(client));

        client.Press("I agree");
        client.LetAnswersCome();
        Assert.DoesNotContain(Popup, RunningClient.Text);
        Assert.True(HasWindowCome(client));
        Assert.Equal(2, client.Services.Area<PolicyArea>().SignedVersion(client.Services.Publisher.Accounts[0]));
        client.LoggedNoError();

        using var again = client.Restart();
        again.SeesTheEnd();
        again.LetAnswersCome();
        Assert.DoesNotContain(Popup, RunningClient.Text);
        Assert.Equal(0, again.RequestsFor(StatusCall));
    }

    [Fact]
    public void AnAgreementIsReadUnderMe()
    {
        using var client = new RunningClient();
        client.SeesTheEnd();
        client.Press("Me");
        client.TapRow("Agreements");
        client.Press("Terms of service");

        Assert.Equal(client.Services.Address + "/policy/1", RunningClient.Opened);
        client.LetAnswersCome();
        // Both counts cover the whole run, so opening the list and a policy must not cost a second
        // call of either kind.
        Assert.Equal((1, 1), (client.RequestsFor(StatusCall), client.RequestsFor(ListCall)));
        // LoggedNoError passes over warnings, so this text is looked for in the log lines of every
        // level.
        Assert.DoesNotContain("could not be loaded", client.Lines.ToString());
        client.LoggedNoError();
    }

    /// <summary>
    /// Each round sets another kind of failure for the status call, adds a window that makes this
    /// call, and queues a marker window after it. The first window's show does not call done,
    /// unlike the marker's, yet the queue must still get through to the marker. The list call fails
    /// throughout, which the message at the end relies on.
    /// </summary>
    [Fact]
    public void WhateverFailsTheNextWindowComes()
    {
        using var client = new RunningClient("agreement");
        client.Services.PrepareStanding(ListCall, PreparedReply.Code(7));
        client.Services.Prepare(StatusCall, PreparedReply.Code(7));
        client.SeesTheEnd();

        PreparedReply[] failures = [PreparedReply.Code(201), PreparedReply.Status(404), PreparedReply.BrokenText, PreparedReply.Status(200, """{"error":{"code":0}}""")];
        foreach (var failure in failures)
        {
            client.Services.PrepareStanding(StatusCall, failure);
            client.Lua("require('frame.windows').Add({ order = 0, show = function() host.TrelvanAgreementManager.Instance:OnRequestStatusAsapClick() end })");
            QueueAWindow(client);
            client.Until(() => HasWindowCome(client));
        }

        client.Press("Me");
        client.TapRow("Agreements");
        client.Sees("The agreements could not be loaded.");
    }

    [Fact]
    public void AfterAFailureTheNextTapAsksForTheAgreements()
    {
        using var client = new RunningClient(Scenario.Find("normal")! with { Replies = [(ListCall, PreparedReply.Code(7))] });
        client.SeesTheEnd();
        client.Press("Me");
        // Hold must come before the tap, because it catches the next call of this path and counts
        // the requests made until now. A held reply does not stop the clock, so the 8 s below can
        // pass.
        var answer = client.Hold(ListCall);
        client.TapRow("Agreements");
        // Longer than the wait covers the screen.
        client.Run(8);
        client.Press("Library");
        answer();
        client.LetAnswersCome();
        // A reply that arrives after the player has left for the library must not open the list
        // there.
        Assert.DoesNotContain("Terms of service", RunningClient.Text);

        client.Press("Me");
        client.TapRow("Agreements");
        client.Sees("Terms of service");
        Assert.Equal(2, client.RequestsFor(ListCall));
    }

    /// <summary>
    /// In this mode a new user is not asked, and no status call is made. Once the services hold a
    /// finished chapter for the player, the restarted client no longer takes him for new and shows
    /// the popup.
    /// </summary>
    [Fact]
    public void AGameThatAsksKindlyAsksOnlyWhoHasReadBefore()
    {
        using var client = new RunningClient(Scenario.Find("agreement")! with { Configure = (body, _) => body["InformedConsent"]!["mode"] = "kindly" });
        client.SeesTheEnd();
        client.LetAnswersCome();
        Assert.Equal((0, true, "US"), (client.RequestsFor(StatusCall), TrelvanSDKManager.Instance.isNewUser, GameHttpNet.Instance.LANG));

        client.Services.Area<ReadingArea>().SetFinished(client.Services.Game.Players.Single(), 1, 1);
        using var again = client.Restart();
        again.Sees(Popup);
        Assert.False(TrelvanSDKManager.Instance.isNewUser);
        Assert.Contains(RunningClient.FirstScreen, RunningClient.Text);
    }

    /// <summary>
    /// The caption is 16 characters repeated 200 times, 3200 in all, far more than fits on the
    /// form. Of six policies the fourth must still be there to press and the fifth must not be
    /// shown.
    /// </summary>
    [Fact]
    public void ALongMessageLeavesFourLinksAndTheButtonInView()
    {
        using var client = new RunningClient();
        client.SeesTheEnd();
        var file = new TrelvanAgreementSigningFile { LocalizedCaption = string.Concat(Enumerable.Repeat("Please read on. ", 200)), LocalizedActionSign = "Sign" };
        file.SetAgreements([.. Enumerable.Range(1, 6).Select(i => new TrelvanAgreement { LocalizedName = $"Policy {i}", URL = $"https://example.org/{i}" })]);
        TrelvanAgreementManager.Instance.trelvanAgreementSigningStatus = file;
        CUIManager.Instance.OpenForm(UIFormName.Announcement, false, true, false);

        client.Press("Policy 4");
        Assert.Equal("https://example.org/4", RunningClient.Opened);
        Assert.DoesNotContain("Policy 5", RunningClient.Text);
        Assert.InRange(RunningClient.MiddleOf(RunningClient.FindText("Sign")).Y, 48, Screen.Height / 2f);
    }

    /// <summary>
    /// The flag is reset first, since a value left from an earlier round would end the next wait at
    /// once. The window calls done itself, so that it does not hold up the queue.
    /// </summary>
    private static void QueueAWindow(RunningClient client) =>
        client.Lua("GameHelper.hasCome = false require('frame.windows').Add({ order = 999, show = function(done) GameHelper.hasCome = true done() end })");

    /// <summary>
    /// A flag that was never set comes back as null and counts as false.
    /// </summary>
    private static bool HasWindowCome(RunningClient client) => client.Lua("return GameHelper.hasCome") is true;
}
