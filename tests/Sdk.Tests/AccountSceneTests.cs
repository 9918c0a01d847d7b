/*
 * Checks how the account profile is loaded, kept and extended, and how the login, bind and switch
 * scenes sort a credential by the account that holds it. A player, started and logged in as a
 * guest by the constructor, talks to local services whose replies a test can prepare. The SDK
 * answers through callbacks, so Await, Load, Bind and Switch start a call and run the player until
 * the answer is in. The class also plays the host: it is the compat proxy and the login helper
 * that the SDK calls back.
 */
using Hushery.LocalServices;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;
using Trelvan.SDK.Modules.Account.Helper;

namespace Hushery.Sdk.Tests;

/// <summary>The profile, and the scenes that check, log in and bind.</summary>
public sealed class AccountSceneTests : IDisposable, TrelvanAccountManagerGuidelineCompatProxy, ITrelvanAccountLoginManagerHelper
{
    private const string Member = "/ums/member/", Bindings = Member + "binding";

    private readonly Player player = new();

    public AccountSceneTests() => player.Start();

    private TrelvanAccountManagementGuideline Guideline => player.Sdk.GetPreparedAccountManagementGuideline();

    private IEnumerable<RecordedRequest> Loads => player.Services.Requests.Where(request => request.Path == Bindings);

    public void Dispose() => player.Dispose();

    [Fact]
    public void TheProfileIsLoadedOnceAndGrowsWithEachBind()
    {
        // The login types that this proxy supports travel in the request as "guest,facebook",
        // which the last assertion checks.
        Guideline.SetCompatProxy(this);
        Assert.Equal(player.Session!.GetTrelvanId(), Load().Profile!.GetTrelvanId());
        Assert.Equal(("0", "0"), Bind("Ann"));
        // A second bind of the same credential adds another entry, so Ann is listed twice below,
        // after the guest binding, which has no name.
        Bind("Ann");

        Assert.Equal([null, "Ann", "Ann"], Load().Profile!.GetBindingProfiles()!.Select(binding => binding.GetDisplayName()));
        // Two loads make one request: the second is served from the kept profile, to which the
        // binds were added.
        Assert.Equal("guest,facebook", Assert.Single(Loads).Parameter("type"));
    }

    [Fact]
    public void ABindAfterAFailedLoadHidesNoOther()
    {
        // The prepared failure is used up by one request. The bind after it must not leave a
        // profile that knows just Ann, or the next load would miss the guest binding.
        player.Services.Prepare(Bindings, PreparedReply.Code(7));
        Assert.Null(Load().Profile);
        Bind("Ann");

        Assert.Equal([null, "Ann"], Load().Profile!.GetBindingProfiles()!.Select(binding => binding.GetDisplayName()));
    }

    [Fact]
    public void ACredentialOfAnotherAccountNamesItAndChangesNothing()
    {
        Bind("Ann");
        player.LogInWith(Facebook("Bo").GetToken());
        var profile = Load().Profile!;

        // player.Session is still the guest session of the start, not Bo's, so the holder named
        // here is the account that Ann was bound to first.
        Assert.Equal(("111411", player.Session!.GetTrelvanId()), Bind("Ann"));
        Assert.Single(profile.GetBindingProfiles()!);
    }

    [Fact]
    public void OnlyALoginWhoseReplyCanBeReadDropsTheProfile()
    {
        var profile = Load().Profile;
        // Status and code report success but the data holds no session, so the login ends in an
        // error and the very same profile object stays.
        player.Services.Prepare(Member + "platform", PreparedReply.Status(200, """{"error":{"code":0},"data":{}}"""));
        Assert.True(player.LogInWith(Facebook("Bo").GetToken()).IsOccurred());
        Assert.Same(profile, Guideline.GetUserProfile());

        player.LogInWith(Facebook("Bo").GetToken());
        // A login that works leaves an empty profile in place of the old one, not null, so the id
        // is what tells them apart.
        Assert.Null(Guideline.GetUserProfile().GetTrelvanId());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ALoadThatIsOvertakenAnswersOnceForTheNewSession(bool startsAnew)
    {
        var late = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        // Holds back the reply to the first load, so that another login can overtake it.
        player.Services.Prepare(Bindings, PreparedReply.HeldUntil(late.Task));
        List<TrelvanUserProfile?> answers = [];
        Guideline.LoadUser((_, profile) => answers.Add(profile));
        // The login must not begin before the load's request has reached the services, or nothing
        // would be overtaken.
        player.Until(() => Loads.Any());
        player.LogInWith(Facebook("Bo").GetToken());
        if (startsAnew)
        {
            player.Replace(Player.GameId);
            player.Initialize();
            player.LogIn();
        }

        late.SetResult();
        player.Until(() => answers.Count > 0);
        // Gives a second answer time to arrive, which the assertion on a single one would then
        // catch.
        player.Wait(1);

        var answer = Assert.Single(answers)!;
        // Accounts[0] belongs to the guest and Accounts[1] to Bo, so the one answer describes the
        // new session although the load was asked for under the old one.
        Assert.Equal((player.Services.Publisher.Accounts[1], "Bo"), (answer.GetTrelvanId(), answer.GetBindingProfiles()!.Single().GetDisplayName()));
    }

    [Fact]
    public void ABrokenRecordOrAMissingSessionIsAnError()
    {
        // The record's type is an array where a name belongs, so the reply arrives but cannot be
        // read as a binding.
        player.Services.Prepare(Bindings, PreparedReply.Status(200, """{"error":{"code":0},"data":[{"type":[]}]}"""));
        Assert.Equal(("111505", null), Load());

        // Initializing without a login leaves no session, which load and bind report with codes of
        // their own.
        player.Begin();
        player.Initialize();
        Assert.Equal(("111501", null), Load());
        Assert.Equal("111406", Bind("Ann").Code);
    }

    [Fact]
    public void ASwitchIsSortedByWhoseTheCredentialIs()
    {
        var guest = player.Session!.GetTrelvanId();
        TrelvanAccountLoginManager.Platform = this;
        Bind("Ann");
        Assert.Equal("same", Switch(TrelvanLoginType.Guest));
        // Ann is bound to the guest account, so the switch offers that account by its id. Switch
        // takes up such an offer by logging in just for the guest type.
        Assert.Equal("into " + guest, Switch(TrelvanLoginType.Facebook, Facebook("Ann")));
        Assert.Equal("114201", Switch(TrelvanLoginType.Apple));

        // The credential comes from EnterWeb and belongs to nobody yet, so the switch offers a new
        // account, the second one at the publisher.
        Assert.Equal("new", Switch(TrelvanLoginType.TrelvanAccount));
        Assert.Equal((2, TrelvanLoginType.TrelvanAccount), (player.Services.Publisher.Accounts.Count, TrelvanSession.currentSession!.GetLoginType()));
        Assert.Equal("into " + guest, Switch(TrelvanLoginType.Guest));
        Assert.Equal(guest, TrelvanSession.currentSession.GetTrelvanId());

        // Loads the profile while there is a session, because Switch asks for it again once the
        // session is invalid.
        Load();
        TrelvanSession.currentSession.InvalidateCurrentSession();
        // The check ends without an error or an offer, so the outcome keeps its initial empty
        // text.
        Assert.Equal("", Switch(TrelvanLoginType.Guest));
    }

    [Fact]
    public void AHostWithPanelsOfItsOwnChecksAndLogsInStepByStep()
    {
        var guest = player.Session!.GetTrelvanId();
        var ann = Facebook("Ann");
        TrelvanAccountLoginManager.Platform = this;

        // A holder of "0" means that no account has the credential yet. After the account is made,
        // the same check names it.
        Assert.Equal((ann, "0"), Checked(answer => AccountHelper.CheckThirdLoginCandidate(Guideline, answer, ann)));
        var made = LoggedIn(answer => AccountHelper.CreateAndLoginByThirdAccount(Guideline, ann, answer));
        Assert.Equal((ann, made), Checked(answer => AccountHelper.CheckThirdLoginCandidate(Guideline, answer, ann)));

        // The guest check needs no credential and hands none back, hence the null beside the
        // guest's id.
        Assert.Equal((null, guest), Checked(answer => AccountHelper.CheckGuestLoginCandidate(Guideline, answer)));
        Assert.Equal(guest, LoggedIn(answer => AccountHelper.LoginGuest(Guideline, answer)));
        Assert.Equal(made, LoggedIn(answer => AccountHelper.LoginThirdPartyAccount(Guideline, ann, answer)));

        var (cy, holder) = Checked(answer => AccountHelper.CheckTrelvanAccountLoginCandidate(Guideline, answer));
        Assert.Equal((TrelvanLoginType.TrelvanAccount, "0"), (cy!.GetPlatform(), holder));
        Assert.Equal((null, null), Checked(answer => AccountHelper.CheckAppleIdLoginCandidate(Guideline, answer)));

        (TrelvanThirdPartyAuthorizationProfile?, string?) Checked(Action<CheckCandidateResultHandler> check) =>
            Await<(TrelvanThirdPartyAuthorizationProfile?, string?)>(answer => check((_, credential, result) => answer((credential, result?.TrelvanID))));

        string LoggedIn(Action<TrelvanAccountLoginDelegate> logIn) => Await<string>(answer => logIn((_, session) => answer(session!.GetTrelvanId())));
    }

    TrelvanSession? TrelvanAccountManagerGuidelineCompatProxy.GetTrelvanSession() => TrelvanSession.currentSession;

    List<TrelvanLoginType> TrelvanAccountManagerGuidelineCompatProxy.GetSupportedLoginTypes() => [TrelvanLoginType.Guest, TrelvanLoginType.Facebook];

    /// <summary>
    /// Turns the native app down, so the token comes through EnterWeb.
    /// </summary>
    bool ITrelvanAccountLoginManagerHelper.EnterNativeApp(int requestCode, TrelvanAccountScenario scenario, bool isForAudting, TrelvanConfiguration configuration) => false;

    bool ITrelvanAccountLoginManagerHelper.EnterWeb(
        int requestCode, TrelvanAccountScenario scenario, bool isForAudting, TrelvanConfiguration configuration, int headerBackground)
    {
        // Delivers the result before returning, under the request code that was passed in, as if
        // the user had signed in on the web page at once.
        HostActivityBridge.DeliverActivityResult(requestCode, TrelvanAccountLoginManager.TokenResult,
            new Dictionary<string, string> { [TrelvanAccountLoginManager.TokenExtra] = player.Services.Publisher.TokenFor(Providers.Trelvan, "Cy") });
        return true;
    }

    private TrelvanThirdPartyAuthorizationProfile Facebook(string name)
    {
        var credential = new TrelvanThirdPartyAuthorizationProfile();
        credential.SetPlatform(TrelvanLoginType.Facebook);
        credential.SetToken(player.Services.Publisher.TokenFor(Providers.Facebook, name));
        return credential;
    }

    private (string Code, TrelvanUserProfile? Profile) Load() =>
        Await<(string, TrelvanUserProfile?)>(answer => Guideline.LoadUser((error, profile) => answer((error.GetCode(), profile))));

    private (string Code, string? Holder) Bind(string name) => Await<(string, string?)>(answer =>
        Guideline.GetAccountBindScene().GetThirdPartyAccountBindingScene().Bind(Facebook(name), (error, holder) => answer((error.GetCode(), holder))));

    // Takes the step that the outcome offers.
    private string Switch(TrelvanLoginType type, TrelvanThirdPartyAuthorizationProfile? credential = null)
    {
        // isChecked tells that the check is over, isBusy that a login begun from an offer is still
        // running.
        var (outcome, isChecked, isBusy) = ("", false, false);
        AccountHelper.SwitchLogin(type, credential, Load().Profile!, () => isChecked = true, error => outcome = error.GetCode(),
            (scene, profile) => scene.CreateAndLogin(profile, Taking("new")), () => outcome = "same",
            (scene, profile, id) =>
            {
                outcome = "into " + id;
                if (type == TrelvanLoginType.Guest) scene.Login(profile, Taking(outcome));
            });
        // Waiting for the check alone could return in the middle of a login, and the next step
        // would then meet the old session.
        player.Until(() => isChecked && !isBusy);
        return outcome;

        TrelvanAccountLoginDelegate Taking(string step)
        {
            // Set when the login is about to start and cleared by its callback, which also records
            // the step as the outcome.
            isBusy = true;
            return (_, _) => (outcome, isBusy) = (step, false);
        }
    }

    /// <summary>
    /// Turns a callback into a return value. The list collects the answers, so a callback that has
    /// already fired twice fails the test instead of going unnoticed.
    /// </summary>
    private T Await<T>(Action<Action<T>> ask)
    {
        List<T> answers = [];
        ask(answers.Add);
        player.Until(() => answers.Count > 0);
        return Assert.Single(answers);
    }
}
