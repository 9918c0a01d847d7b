/*
 * Checks how the SDK creates, restores, renews and ends a login, by what the game hears, which
 * requests go out and what stays stored. The tests share the shape start, disturb, start again:
 * the first Player.Start yields a logged-in guest, and a later one has to cope with whatever
 * storage, clock and server then hold. Heard and Requests keep growing over the starts of one
 * test, so assertions look at the last entry, skip the earlier ones or count the total. Replies
 * lined up through Prepare must be in place before the call that triggers the request.
 */
using Hushery.Engine;
using Hushery.LocalServices;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;

namespace Hushery.Sdk.Tests;

public sealed class LoginTests : IDisposable
{
    private const string Member = "/ums/member/", Check = Member + "binding/guest", Creation = Member + "guest",
        Renewal = Member + "access_token/get", GuestLogin = Member + "access_token/guest", AccountId = "trelvan.sdk.account.trelvanid";

    /// <summary>
    /// xUnit builds a new instance of the class for each test case, so the player and its recorded
    /// requests begin afresh; Dispose ends it even when an assertion fails.
    /// </summary>
    private readonly Player player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void TheFirstStartMakesAGuestAndLaterOnesFindItAgain()
    {
        player.Start();

        Assert.Equal(["initialized", "logged in"], player.Heard);
        // With nothing stored, the device is first looked up, and only when no guest is bound to
        // it is one created. These three requests are the ones skipped further down.
        Assert.Equal(["GET /appconf/10000100001/server_config", "GET " + Check, "POST " + Creation], player.Requests);
        var id = Assert.Single(player.Services.Publisher.Accounts);
        Assert.Equal(id, player.Session!.GetTrelvanId());

        player.Start();
        Assert.Equal(id, player.Session!.GetTrelvanId());
        Assert.Equal(["GET /appconf/10000100001/server_config", "GET " + Renewal], player.Requests.Skip(3));

        // The counts add up as 3 for the first start, 2 for the second and 1 for this one, so a
        // token renewed a moment ago is not renewed again.
        player.Start();
        Assert.Equal(id, player.Session!.GetTrelvanId());
        Assert.Equal(6, player.Requests.Count());
    }

    [Fact]
    public void LostSessionFilesLogTheSameGuestIn()
    {
        player.Start();
        var id = player.Session!.GetTrelvanId();
        // Only this one file goes. The SDK can no longer restore the session and has to ask the
        // server, where the device still leads to the same guest, so a guest login is sent and no
        // creation.
        File.Delete(Folders.PersistentData + "/VITAL2");

        player.Start();

        Assert.Equal(id, player.Session!.GetTrelvanId());
        Assert.Equal("POST " + GuestLogin, player.Requests.Last());
    }

    [Fact]
    public void APlayerWhoHasSignedInDoesNotBecomeTheGuestWhenHisSessionFilesAreLost()
    {
        player.Start();
        // From here on the last login is Facebook's. Falling back to the device's guest after the
        // loss would silently put the player into a different account, so the next start must fail
        // with 110101 and still remember the login type.
        player.LogInWith(player.Services.Publisher.TokenFor(Providers.Facebook, "Ann"));
        File.Delete(Folders.PersistentData + "/VITAL2");

        player.Start();

        Assert.Equal("login 110101", player.Heard.Last());
        Assert.Equal(TrelvanLoginType.Facebook, TrelvanSession.currentSession!.GetLoginType());
    }

    [Fact]
    public void AKillWithinALoginLeavesNoAccountWithAnothersKey()
    {
        player.Start();
        // The second start gets the renewal done; as the first test shows, the start after that
        // sends no renewal, so the outcome below has to come from what is stored.
        player.Start();
        // Both have their secrets in the same file.
        TrelvanSession.QuickCreate(player.Sdk.Configuration, TrelvanLoginType.Facebook, "42", "old", true, long.MaxValue, null, null);
        var old = new LocalStorage().ReadString(AccountId);
        TrelvanSession.QuickCreate(player.Sdk.Configuration, TrelvanLoginType.Facebook, "40", "new", true, long.MaxValue, null, null);
        // Rebuilds the state of a process killed halfway through a login: the account id is back
        // at 42 while the secrets are already those of 40. The next start must notice the mismatch
        // and come up with an empty access key, not with 42 using the key "new".
        new LocalStorage().WriteString(AccountId, old);

        player.Start();

        Assert.Equal(("login 110101", ""), (player.Heard.Last(), TrelvanSession.currentSession!.GetAccesskey()));
    }

    [Theory]
    [InlineData("500", "110602-4000")]
    [InlineData("refused", "110604-10010")]
    [InlineData("no JSON", "110605-5001")]
    public void AFailedDeviceCheckMakesNoAccount(string reply, string error)
    {
        Prepare(Check, reply);
        player.Start();
        // The part after the dash tells the cases apart: 4000 for the HTTP failure, the server's
        // own 10010 for a refusal and 5001 for text that cannot be parsed.
        Assert.Equal("login " + error, player.Heard.Last());
        Assert.Empty(player.Services.Publisher.Accounts);

        // The prepared replies are used up by now, so the same player can log in without a
        // restart, and exactly one account comes of it.
        player.LogIn();
        Assert.Equal("logged in", player.Heard.Last());
        Assert.Single(player.Services.Publisher.Accounts);
    }

    /// <summary>
    /// Only the server's explicit "expired" ends the session. An unreachable host, a 401, another
    /// refusal or an unreadable answer leaves the player logged in with the stored one.
    /// </summary>
    [Theory]
    [InlineData("not there", "logged in")]
    [InlineData("500", "logged in")]
    [InlineData("401", "logged in")]
    [InlineData("expired", "login 110101")]
    [InlineData("refused", "logged in")]
    [InlineData("no JSON", "logged in")]
    [InlineData("no data", "logged in")]
    public void AnUnexpiredSessionOutlivesAServerThatFails(string reply, string outcome)
    {
        player.Start();
        // No server is expected behind this prefix, so the request fails before any reply; the
        // other cases get a reply from the server.
        if (reply == "not there") player.Settings.GatewayPrefixes = ["http://127.0.0.1:1"];
        else Prepare(Renewal, reply);
        player.Start();
        Assert.Equal(outcome, player.Heard.Last());
    }

    [Fact]
    public void ALoginWithoutACallbackIsSentAndDropped()
    {
        player.Start();
        new AccountLoginService(player.Sdk.Configuration).LoginAsGuest(null);
        // Waits for the request to have gone out and for the pending work to drain. The further
        // wait leaves time for a late effect, which would show as a different session object.
        player.Until(() => player.Requests.Contains("POST " + GuestLogin) && PendingWork.Count == 0);
        player.Wait(1);
        Assert.Same(player.Session, TrelvanSession.currentSession);
    }

    [Fact]
    public void ASessionPastItsExpiryEndsWithoutARequest()
    {
        player.Start();
        // Moves the clock on by 31 days, 31 * 86400 = 2,678,400 seconds, which is past the life of
        // the stored session.
        player.Clock.Advance(31 * 86400);
        player.Start();
        Assert.Equal("login 110101", player.Heard.Last());
        // Requests also holds those of the first start, but that one creates a guest without
        // renewing, so a renewal found here could only come from the second.
        Assert.DoesNotContain("GET " + Renewal, player.Requests);
    }

    [Fact]
    public void ABannedAccountIsRefusedAndTheGameHearsOfIt()
    {
        player.Start();
        player.Services.Publisher.Ban(player.Session!.GetTrelvanId());
        // Without this file the next login has to go to the server, which then answers with the
        // ban.
        File.Delete(Folders.PersistentData + "/VITAL0");

        // The steps are taken singly here because the listener has to be set after the SDK is
        // initialized and before the login that reports the ban.
        player.Begin();
        player.Initialize();
        var listener = new SessionListener();
        player.Sdk.SetSessionErrorListener(listener);
        player.LogIn();

        Assert.Equal("login 110204-911", player.Heard.Last());
        Assert.Equal(["banned"], listener.Heard);
    }

    [Fact]
    public void LateAnswersForAnotherAccountChangeNothingStored()
    {
        player.Start();
        var first = player.Session!;
        var listener = new SessionListener();
        player.Sdk.SetSessionErrorListener(listener);
        var release = new TaskCompletionSource();
        // Holds the renewal's answer back until release is completed, so that it arrives when
        // another account is already current.
        player.Services.Prepare(Renewal, PreparedReply.After(release.Task));
        var answers = 0;
        first.RenewalAccessKey((_, _, _, _) => answers++);
        Assert.True(player.LogInWith(player.Services.Publisher.TokenFor(Providers.Facebook, "Ann")).IsNone());
        var second = TrelvanSession.currentSession!;
        // Moves time on before the answer arrives. A verification time computed from the late
        // reply would then differ from the one stored for the second account, and the comparison
        // below would catch it.
        player.Clock.Advance(100);
        release.SetResult();
        player.Until(() => answers == 1);
        // The second late answer is a failure: the first account's tokens are ended, so its
        // request marks that session expired. The listener must stay silent, because the current
        // session is not affected.
        player.Services.Publisher.EndTokens(first.GetTrelvanId());
        first.RequestBindingProfile("", (_, _) => answers++);
        player.Until(() => answers == 2);

        Assert.Equal(second.GetTimeToVerify(), new LocalStorage().ReadLong("trelvan.sdk.account.time.to.verify"));
        Assert.True(first.IsSessionExpired());
        Assert.Empty(listener.Heard);
        player.Start();
        Assert.Equal(second.GetTrelvanId(), player.Session!.GetTrelvanId());
    }

    /// <summary>
    /// The three replies lack the access token, the id and the token_info in turn; the error code
    /// reported is 0 in each, so only checking the data can reject them.
    /// </summary>
    [Theory]
    [InlineData("""{"trelvanid":"1","access_token":"","token_info":{"type":"guest","lifecycle":1,"key":"k"}}""")]
    [InlineData("""{"trelvanid":"","access_token":"t","token_info":{"type":"guest","lifecycle":1,"key":"k"}}""")]
    [InlineData("""{"trelvanid":"1","access_token":"t"}""")]
    public void AnIncompleteLoginReplyLeavesTheSessionInPlace(string data)
    {
        player.Start();
        TrelvanError? answer = null;
        foreach (var (path, code) in new[] { (GuestLogin, "110205-5001"), (Creation, "110905-5001") })
        {
            // With two dollar signs a single brace is literal and {{data}} is the insertion, so
            // the last closing brace ends the outer object.
            player.Services.Prepare(path, PreparedReply.Status(200, $$"""{"error":{"code":0},"data":{{data}}}"""));
            // Cleared before each request, since Until would otherwise return at once on the
            // answer of the previous round.
            answer = null;
            var login = new TrelvanLogin(player.Sdk.Configuration);
            if (path == GuestLogin) login.LoginAsGuest((error, _) => answer = error);
            else login.CreateAndLoginWithDevice((error, _) => answer = error);
            player.Until(() => answer != null);
            Assert.Equal(code, answer!.GetReadableUniqueCode());
        }
        Assert.Same(player.Session, TrelvanSession.currentSession);
        player.Start();
        Assert.Equal("logged in", player.Heard.Last());
    }

    [Fact]
    public void AWebTokenServesUntilANewOneComes()
    {
        player.Start();
        var session = player.Session!;
        string? Ask()
        {
            string? token = null;
            // Token and error code are joined into one string, so comparing two answers compares
            // both at once.
            session.RequestSSOTokenForWeb("test", (error, answer) => token = answer + error.GetCode());
            player.Until(() => token != null);
            return token;
        }

        var first = Ask();
        // An hour's life and five minutes more.
        player.Clock.Advance(3600 + 299);
        Assert.Equal(first, Ask());
        Assert.Single(player.Requests, "POST " + Member + "sso_token");
        // Completes 3900 seconds, when the token is due for replacement. Both attempts get a 500,
        // so the old token is served once more and the failure is logged as an event; the next
        // call finds no prepared failure and gets a new token.
        player.Clock.Advance(1);
        for (var i = 0; i < 2; i++) player.Services.Prepare(Member + "sso_token", PreparedReply.Status(500));
        Assert.Equal(first, Ask());
        Assert.Single(player.Events.Named("sdk.accout.ssotoken.failover.failed"));
        Assert.NotEqual(first, Ask());
    }

    // A failed request is sent once more, so a failure takes two replies.
    private void Prepare(string path, string reply)
    {
        // Any name without an arm of its own yields broken text. "no JSON" relies on that, and a
        // misspelt case would end up there too.
        var prepared = reply switch
        {
            "500" => PreparedReply.Status(500),
            "401" => PreparedReply.Status(401),
            "refused" => PreparedReply.Code(10010),
            "expired" => PreparedReply.Code(910),
            "no data" => PreparedReply.Status(200, """{"error":{"code":0}}"""),
            _ => PreparedReply.BrokenText,
        };
        player.Services.Prepare(path, prepared);
        if (reply is "500" or "401") player.Services.Prepare(path, prepared);
    }

    private sealed class SessionListener : TrelvanSessionErrorListener
    {
        public List<string> Heard { get; } = [];

        /// <summary>
        /// Keeps only the code, so a test can tell an invalidated session from a ban, which is
        /// noted as "banned".
        /// </summary>
        public void OnSessionInvalidated(TrelvanError error, TrelvanAccountManagementGuideline? guideline, TrelvanSession? previousSession,
            TrelvanUIGeneralAction showReLoginPanel) => Heard.Add(error.GetCode());

        public void OnBanned(TrelvanAccountManagementGuideline? guideline, TrelvanSession? previousSession) => Heard.Add("banned");
    }
}
