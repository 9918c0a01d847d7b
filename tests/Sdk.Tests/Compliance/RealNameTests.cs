/*
 * Checks the real-name state: how long an answer is kept, how a reply is read and which codes
 * failures carry. The class is itself the listener, and its two callbacks turn a result or an
 * error into one line of text in answers. Ask sends a request, runs the player until such a line
 * is there and returns it. The constructor logs a guest in, so a test starts with a session.
 */
using Hushery.Engine;
using Hushery.LocalServices;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;
using Trelvan.SDK.Modules.Compliance;

namespace Hushery.Sdk.Tests;

public sealed class RealNameTests : IDisposable, RealNameVerificationListener
{
    private const string State = "/ums/verify/client/get_state", Minor = "Authorized True Level2";

    private readonly Player player = new();
    private readonly List<string> answers = [];
    private TrelvanRealNameVerificationResult? result;

    public RealNameTests() => player.Start();

    /// <summary>
    /// Counts the requests that really reached the service, which tells a kept answer from a fresh
    /// one.
    /// </summary>
    private int Requests => player.Requests.Count(x => x == "GET " + State);

    public void Dispose() => player.Dispose();

    [Fact]
    public void AnAnswerServesForItsHourAndItsAccessKeyAndThenAsAFallback()
    {
        Assert.Equal("Unauthorized False Unknow", Ask());
        Assert.Equal("1.0", player.Services.Requests[^1].Header("Trelvan-Ver"));
        player.Services.Area<RealNameArea>().VerifyAll(ageBand: 2);
        player.Start();
        // The service would now answer differently, yet the old text comes back and the count
        // stays at 1. Ask stands first in the tuple, so its request would be counted.
        Assert.Equal(("Unauthorized False Unknow", 1), (Ask(), Requests));

        // 3600 seconds use up the kept answer, so the next Ask makes request number 2 and sees the
        // new state.
        player.Clock.Advance(3600);
        Assert.Equal((Minor, 2), (Ask(), Requests));
        Assert.Equal((RealNameArea.Name, RealNameArea.IdCard), (result!.Name, result.IDCard));

        TrelvanSession? again = null;
        // A new login brings another access key, for which the kept answer no longer counts as
        // fresh although its hour is not over.
        new TrelvanLogin(player.Sdk.Configuration).LoginAsGuest((_, session) => again = session);
        player.Until(() => again != null);
        player.Services.PrepareStanding(State, PreparedReply.Code(7));
        // The service fails now, so the error arrives with the old answer as its backup, which
        // Text appends after the code and situation.
        Assert.Equal("290102--1 20 " + Minor, Ask());
    }

    [Theory]
    [InlineData("{state: 5, is_adult: 1, juveniles_level: 2}", "Unknow False Unknow", null, false)]
    [InlineData("{state: 0, is_adult: 0, idcard: 'c', extra: {today_is_legal_holiday: 1}}", "Sumbitted True Unknow", null, false)]
    [InlineData("{state: 2, name: 'n', idcard: 'c', extra: {today_is_legal_holiday: 1}, cache: {expires_at: 9999999999}}", "Denied False Unknow", "c", true)]
    public void AReplyIsReadAsFarAsItGoesAndWithoutADurationServesOnce(string data, string answer, string? card, bool isHoliday)
    {
        // Prepared for one request, without a duration; the far expires_at of the last case does
        // not replace one. The second Ask therefore reaches the service again and gets its regular
        // answer.
        player.Services.Prepare(State, PreparedReply.Status(200, $"{{error: {{code: 0}}, data: {data}}}"));
        Assert.Equal((answer, card, isHoliday), (Ask(), result!.IDCard, result.IsLegalHoliday));
        Assert.Equal("Unauthorized False Unknow", Ask());
    }

    [Fact]
    public void FailuresHaveTheirCodes()
    {
        (PreparedReply Reply, string Answer)[] cases =
        [
            (PreparedReply.Code(7), "290101-7 10"),
            (PreparedReply.Status(500), "290102-4000 32"),
            (PreparedReply.Status(204), "290102-6000 32"),
            (PreparedReply.BrokenText, "290103-301 20"),
            (PreparedReply.Code(0), "290103-301 20"),
            (PreparedReply.Status(200, "{error: {code: 0}, data: {state: 'x'}}"), "290103-301 20"),
        ];
        foreach (var (reply, answer) in cases)
        {
            // A standing reply serves until it is replaced or taken away, so each case overrides
            // the one before.
            player.Services.PrepareStanding(State, reply);
            Assert.Equal(answer, Ask());
        }

        // With the prepared reply gone, the service itself judges the forged token and refuses it
        // with 910.
        player.Services.TakeAway(State);
        TrelvanSession.currentSession!.SetSSOToken("forged");
        Assert.Equal("290101-910 10", Ask());
        // Initialized but not logged in, the request fails for want of a session.
        player.Begin();
        player.Initialize();
        Assert.Equal("290101-1001 10", Ask());
    }

    [Fact]
    public void WithoutAWebTokenNothingIsAsked()
    {
        // The state request needs a web token first. When that step fails, its own error is passed
        // on and the state address is not called.
        player.Services.Prepare("/ums/member/sso_token", PreparedReply.Code(7));
        Assert.Matches(@"^11\d{4}-7 ", Ask());
        Assert.Equal(0, Requests);
    }

    [Fact]
    public void ALateAnswerIsKeptForTheAccountThatAsked()
    {
        var release = new TaskCompletionSource();
        // Holds the reply until Ann has logged in, so that it arrives under another session than
        // the one that asked.
        player.Services.Prepare(State, PreparedReply.After(release.Task));
        new TrelvanRealNameVerification(null, null).RequestState(this);
        player.Until(() => Requests == 1);
        Assert.True(player.LogInWith(player.Services.Publisher.TokenFor(Providers.Facebook, "Ann")).IsNone());
        release.SetResult();
        player.Until(() => answers.Count > 0);

        string DigestOf(TrelvanSession session) =>
            KeyValueStore.GetText($"trelvan.sdk.real.name.verification.access.key.{Player.GameId}_{session.GetTrelvanId()}");
        // player.Session is the guest who asked and currentSession is Ann's. The digest of the
        // access key is stored under the guest's id, and Ann's entry stays empty.
        Assert.Equal((MD5Helper.GetMd5String(player.Session!.GetAccesskey()), ""), (DigestOf(player.Session), DigestOf(TrelvanSession.currentSession!)));
    }

    /// <summary>
    /// result is set before the text is added, so it is in place when the wait on answers ends.
    /// </summary>
    void RealNameVerificationListener.OnSuccess(TrelvanRealNameVerificationResult answer) => answers.Add(Text(result = answer));

    void RealNameVerificationListener.OnFailed(TrelvanError error, TrelvanRealNameVerificationResultBackup? backup) =>
        answers.Add($"{error} {error.GetSituation()}" + (backup == null ? "" : " " + Text(backup.RealNameVerificationResult)));

    private static string Text(TrelvanRealNameVerificationResult result) => $"{result.State} {result.IsMinor} {result.JuvenilesLevel}";

    private string Ask()
    {
        // Answers of earlier calls must go first, or the wait would end at once with an old one.
        answers.Clear();
        new TrelvanRealNameVerification(null, null).RequestState(this);
        player.Until(() => answers.Count > 0);
        return Assert.Single(answers);
    }
}
