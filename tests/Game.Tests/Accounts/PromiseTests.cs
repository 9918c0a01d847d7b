/*
 * Drives a running client through linking and switching accounts while one step fails, hangs, or
 * the client is killed. Failing builds the test rows and Break puts a lasting fault on a step,
 * which stays until Services.TakeAway removes it. A typical test notes the old account, disturbs
 * the switch, removes the disturbance, and lets IsWholly check which account is left. Further
 * tests let replies meant for the old player arrive after the switch, or offer credentials that
 * must be refused.
 */
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;
using Trelvan.SDK.Modules.Account;
using static Hushery.Game.Tests.Integration.RunningClient;

namespace Hushery.Game.Tests.Accounts;

/// <summary>Whatever fails, dies, comes late or comes from a stranger, one whole account is left.</summary>
public sealed class PromiseTests : AccountRoad
{
    private const string SignIn = "/testid/create";

    /// <summary>
    /// Four steps in two ways of failing make eight rows.
    /// </summary>
    public static TheoryData<string, bool> StepsOfASwitch => Failing(SignIn, Check, Create, Login);

    public static TheoryData<string, bool> StepsAfterTheLogin => Failing(Bindings, GameLogin);

    /// <summary>
    /// The publisher must end with exactly two accounts, so neither the failed try nor the repeated
    /// one may leave a surplus account.
    /// </summary>
    [Theory]
    [MemberData(nameof(StepsOfASwitch))]
    public void UpToTheSdksLoginAFailureLeavesTheOldSession(string step, bool doesItsWork)
    {
        var old = StartAsSaver();
        // Ann gets her account before the fault is set, so that in this case the switch meets a
        // person the publisher already knows.
        if (step == Login)
            AccountOf("Ann");
        var key = UserDataManager.Instance.Accesskey;

        Break(step, doesItsWork);
        // This step fails on the sheet itself, which stays open with its message until it is
        // cancelled; the later ones fail after the sheet.
        if (step == SignIn)
        {
            TrelvanSDKManager.Instance.GoogleLogin();
            Client.TypeOnSheet("Name", "Ann");
            Client.TypeOnSheet("Password", TestPassword);
            Client.PressOnSheet("Create test account");
            Client.SeesSheet("can't be reached");
            Client.PressOnSheet("Cancel");
        }
        else
        {
            Client.BeginSwitch("Google", "Ann");
            // Check fails before the player is asked to confirm, so there is no question to answer
            // in that case.
            if (step != Check)
                Client.Confirm();
        }

        Client.Sees(TextOf(step switch { SignIn => 378, Check => 382, _ => 381 }));
        // The fault is a standing one, so it has to go before the account is examined and the
        // switch repeated.
        Services.TakeAway(step);
        IsWholly(old);
        // Restoring the session shows what was stored, which a look at the current id alone would
        // not.
        var stored = TrelvanSession.RestoreAsCurrent(DrovikInstance.Get().Configuration);
        Assert.Equal((old, key), (stored.GetTrelvanId(), stored.GetAccesskey()));
        PayForAChoice();

        Client.SwitchTo("Google", "Ann");
        Assert.Equal([old, AccountId], Services.Publisher.Accounts);
    }

    /// <summary>
    /// With a cut reply the link may already exist at the publisher, so the second try must succeed
    /// on top of it as well.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFailedLinkCostsNoSessionAndCanBeRepeated(bool doesItsWork)
    {
        var account = StartAsSaver();
        Client.OpenAccount();
        Break(Bind, doesItsWork);
        Client.Link("Google", "Ann", TextOf(384));
        Assert.False(TrelvanSession.currentSession!.IsSessionExpired());

        Services.TakeAway(Bind);
        Client.Link("Google", "Ann");
        Client.Sees("Ann");
        IsWholly(account);
    }

    /// <summary>
    /// The publisher ends the tokens while the account screen is open. The link then fails with its
    /// usual message, and the device's sign-in must lead back to the same account.
    /// </summary>
    [Fact]
    public void ALinkForASessionThatHasEndedLeadsToTheLoginForm()
    {
        var account = StartAsSaver();
        Client.OpenAccount();
        Services.Publisher.EndTokens(account);
        Client.Link("Google", "Ann", TextOf(384));

        Client.Sees("Welcome back");
        Client.Tap("Frame/Device");
        Client.SeesANewStart();
        IsWholly(account);
    }

    /// <summary>
    /// From here on the new account counts, so recovery must go forward to it and not back to the
    /// old one.
    /// </summary>
    [Theory]
    [MemberData(nameof(StepsAfterTheLogin))]
    public void AfterTheSdksLoginTheRetryLeadsIntoTheNewAccount(string step, bool doesItsWork)
    {
        var old = StartAsSaver();
        Client.BeginSwitch("Google", "Ann");
        Break(step, doesItsWork);
        Client.Confirm();
        Client.Sees(step == GameLogin ? "Network link failed" : TextOf(389));
        Services.TakeAway(step);
        if (step == GameLogin)
        {
            // The main screen must not have been opened behind the alert while the login is still
            // unanswered.
            Assert.Null(Client.Lua("return logic.UIMgr:GetView2(logic.uiid.UIMainTopForm)"));
            Client.Press("Retry");
        }

        Client.SeesTheEnd();
        Client.OpenAccount();
        Client.Sees("Ann");
        // Single also fails if the retry created one more account.
        IsWholly(Services.Publisher.Accounts.Except([old]).Single());
        Assert.Equal(2, Services.Game.Players.Count);
    }

    /// <summary>
    /// The id current at the kill decides: the old one while the sheet is open, the new one once
    /// the SDK has logged in.
    /// </summary>
    [Theory]
    [InlineData("with the sheet open")]
    [InlineData("right after the SDK's login")]
    [InlineData("before the game server's reply")]
    public void AKillLeavesOneWholeAccount(string when)
    {
        var old = StartAsSaver();
        if (when == "with the sheet open")
        {
            TrelvanSDKManager.Instance.FacebookLogin();
            Client.SeesSheet();
        }
        else
        {
            // The hold must be in place before the switch begins, or the reply could slip through
            // before the kill.
            Client.Hold(GameLogin);
            Client.BeginSwitch("Google", "Ann");
            Client.Confirm();
            Client.Until(() => AccountId != old);
            if (when == "before the game server's reply")
                Client.Run(0.6f);
        }

        var expected = AccountId;
        Restart(isKilled: true);
        Client.SeesTheEnd();
        IsWholly(expected);
    }

    [Theory]
    [InlineData("reply")]
    [InlineData("failure")]
    [InlineData("expiry")]
    public void WhatTheOldPlayersCallBringsReachesNobody(string outcome)
    {
        const string Call = "/api_getUserInfo";
        const int Seconds = 30;
        StartAsSaver();
        Client.BeginSwitch("Google", "Ann");
        // The call has to go out with a token the server does not know, so the token changes
        // before the request is made.
        if (outcome == "expiry")
            GameHttpNet.Instance.TOKEN = "unknown";
        var (release, isHeard) = (Client.Hold(Call), false);
        GameHttpNet.Instance.Get(Call[1..], (_, _) => isHeard = true, Seconds, tryCount: 1, isShowLoadUI: false);
        Client.Confirm();
        Client.SeesANewStart();

        // Passing the call's whole time limit of 30 s makes it fail while its reply is still held.
        if (outcome == "failure")
            Client.Step(Seconds);
        release();
        IsWholly(AccountId);
        Assert.False(isHeard);
    }

    /// <summary>
    /// A call of the old player fails in mid-switch and its alert stays open until the new login is
    /// through. Pressing Retry then must send nothing, so the count stays at 1.
    /// </summary>
    [Fact]
    public void TheOldPlayersFailedCallIsNotSentAgainAfterTheSwitch()
    {
        const string Call = "/api_userdayloginprice";
        StartAsSaver();
        Client.BeginSwitch("Google", "Ann");
        // Two holds split the switch, so that the failure falls before the SDK's login and the
        // press on Retry before the game server's.
        var (loggedIn, answered) = (Client.Hold(Create), Client.Hold(GameLogin));
        Client.Confirm();
        Services.Prepare(Call, PreparedReply.Status(503));
        GameHttpNet.Instance.Post(Call[1..], [], null, tryCount: 1);
        Client.Sees("Network link failed");

        loggedIn();
        Client.Press("Retry");
        answered();
        Client.SeesANewStart();
        IsWholly(AccountId);
        Assert.Equal(1, Client.RequestsFor(Call));
    }

    [Fact]
    public void TheNewPlayerDoesNotAskForTheOldOnesOrder()
    {
        StartAsSaver();
        Client.BeginSwitch("Google", "Ann");
        // The payment is reported between the sign-in and the confirmation, while the old player
        // is still current.
        SdkMgr.Instance.OnPaySuccess("order", "item");
        Client.Confirm();
        Client.SeesANewStart();

        Client.Pass(11);
        // Queries under the old player's id are allowed; one that carries the new id is not.
        Assert.DoesNotContain(Services.Requests, request => request.Target.Contains("api_queryOrder") && request.Header("trelvanid") == AccountId);
    }

    [Fact]
    public void TheOldPlayersProfileDoesNotBecomeTheNewOnes()
    {
        Start();
        // The old player's bindings are held from the launch on, so that they arrive after the new
        // player's.
        var release = Client.Hold(Bindings);
        Client.SeesTheEnd();
        Client.SwitchTo("Google", "Ann");

        release();
        IsWholly(AccountId);
        var facts = TrelvanSDKManager.Instance.UserInfo;
        Assert.Equal(("Google", "Ann", "0"), (facts["LoginType"], facts["GoogleBindInfo"], facts["GuestIsBind"]));
    }

    [Fact]
    public void StrangersGetIntoNoAccount()
    {
        var own = StartAsSaver();
        var other = AccountOf("Ann");
        var (sdk, google) = (TrelvanSDKManager.Instance, NativeStandIns.Google);

        var expired = Services.Publisher.TokenFor(Providers.Google, "Ann");
        // The Google token was issued before the clock moved and is now too old. The Facebook
        // token is made after the move, so it is refused for its provider and not for its age.
        Services.Clock.Offset += TimeSpan.FromMinutes(11);
        foreach (var token in new[] { "made-up-token", expired, Services.Publisher.TokenFor(Providers.Facebook, "Ann") })
        {
            NativeStandIns.Google = new GivenToken(token);
            sdk.GoogleLogin();
            Client.Sees(TextOf(382));
            // Every refusal shows the same text, so time passes to keep one message from answering
            // for the next token.
            Client.Pass(3);
        }

        NativeStandIns.Google = google;
        var reply = "";
        // Another player's id together with one's own access key must be refused.
        GameHttpNet.Instance.LoginByThirdParty(0, "", "", "", other, UserDataManager.Instance.Accesskey, "android", (text, _) => reply = text, 1, EnumReLogin.None);
        Client.Until(() => reply != "");
        Assert.Equal(208, JsonHelper.JsonToJObject(reply)!.code);

        Client.OpenAccount();
        Client.Link("Facebook", "Bo");
        // A second Facebook identity must not replace the one already linked.
        sdk.BindFacebook();
        Client.SignInOnSheet("Cy");
        Client.Sees(TextOf(384));
        Assert.Equal("Bo", sdk.UserInfo["FBBindInfo"]);

        Services.Publisher.Ban(other);
        Client.BeginSwitch("Google", "Ann");
        Client.Confirm();
        Client.Sees(TextOf(381));
        IsWholly(own);
        Assert.Equal([own, other], Services.Publisher.Accounts);
    }

    /// <summary>
    /// Gives two rows for a step: Failing(Bindings, GameLogin) yields Bindings false, Bindings
    /// true, GameLogin false, GameLogin true.
    /// </summary>
    private static TheoryData<string, bool> Failing(params string[] steps)
    {
        TheoryData<string, bool> cases = [];
        foreach (var step in steps)
        {
            cases.Add(step, false);
            cases.Add(step, true);
        }

        return cases;
    }

    /// <summary>
    /// With true the reply is cut off in its body, so the work may be done although the client sees
    /// a failure; with false the step answers 503.
    /// </summary>
    private void Break(string step, bool doesItsWork) => Services.PrepareStanding(step, doesItsWork ? PreparedReply.CutBody : PreparedReply.Status(503));
}
