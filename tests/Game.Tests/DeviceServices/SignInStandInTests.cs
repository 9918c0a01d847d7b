/*
 * Asks three sign-in providers for a token as the game does, answers on the sheet that opens over
 * a running client, and checks what the caller is told. Ask turns each provider's callback into
 * one string in the list of answers: the token, or a text for a cancel or failure. A test acts on
 * the sheet, runs the client for a moment and then reads that list, so an answer given twice shows
 * up as well as a missing one.
 */
using Hushery.DeviceServices;
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;
using TrelvanUtils;

namespace Hushery.Game.Tests.DeviceServices;

public sealed class SignInStandInTests : IDisposable
{
    private readonly RunningClient client = new();
    private readonly List<string> answers = [];

    public SignInStandInTests()
    {
        client.SeesTheEnd();
        // The launch has silenced the lines in which a secret would most likely stand.
        Log.MinimumLevel = LogLevel.Info;
    }

    private static TrelvanConfiguration Configuration => TrelvanConfigurationManager.SharedInstance().GetConfiguration();

    public void Dispose() => client.Dispose();

    /// <summary>
    /// The last value is what Ask notes for a cancel. Google's "False " is the flag, a space and no
    /// token; the Trelvan value is an error code.
    /// </summary>
    [Theory]
    [InlineData("Google", TrelvanLoginType.GooglePlus, "False ")]
    [InlineData("Facebook", TrelvanLoginType.Facebook, "failed")]
    [InlineData("Trelvan", TrelvanLoginType.TrelvanAccount, "114103")]
    public void ASignInIsCancelledOrGivesATokenThatTheAccountServiceTakes(string provider, TrelvanLoginType type, string cancelled)
    {
        Ask(provider);
        client.SeesSheet($"Test sign-in: not connected to {provider}. Don't use a real password.");
        // Facebook's sign-in stops the game's time while its sheet is up, the other two don't.
        // After the end the scale must be 1 for all three.
        Assert.Equal(provider == "Facebook" ? 0 : 1, Time.Scale);
        client.HitKey(Key.Escape);
        client.Run(0.3f);
        Assert.Equal([cancelled], answers);
        Assert.Equal(1, Time.Scale);

        Ask(provider);
        client.SignInOnSheet("Ann");
        client.Run(0.3f);
        // The token is handed to the account service under the provider's own login type. Its
        // being taken shows as a second account beside the guest's from the launch.
        var profile = new TrelvanThirdPartyAuthorizationProfile();
        profile.SetPlatform(type);
        profile.SetToken(answers[1]);
        new TrelvanLogin(Configuration).CreateAndLoginWithThirdPartyAuthorization(profile, (_, _) => { });
        client.Run(0.5f);

        Assert.Equal((2, 2, 1f), (answers.Count, client.Services.Publisher.Accounts.Count, Time.Scale));
        Assert.Null(FacebookUtil.Client!.AccessToken);
        Assert.All([answers[1], RunningClient.TestPassword], secret => Assert.DoesNotContain(secret, client.Lines.ToString()));
        client.LoggedNoError();
    }

    [Fact]
    public void ThePageOutlastsFailuresAndDropsAnAnswerAfterCancel()
    {
        Ask("Google");
        client.TypeOnSheet("Name", "Ann");
        client.TypeOnSheet("Password", "guess");
        client.PressOnSheet("Sign in");
        client.SeesSheet("The name or the password is wrong.");
        // The body of this reply breaks off, which the page has to report as a failed connection
        // while staying open for another try.
        client.Services.Prepare("/testid/create", PreparedReply.CutBody);
        client.PressOnSheet("Create test account");
        client.SeesSheet("can't be reached");

        // The token's reply is held until Cancel has been pressed, so it meets a page that has
        // already ended. The caller must hear only the cancel.
        var late = new TaskCompletionSource();
        client.Services.Prepare("/testid/token", PreparedReply.HeldUntil(late.Task));
        client.IsImpatient = true;
        client.PressOnSheet("Sign in");
        client.PressOnSheet("Cancel");
        late.SetResult();
        client.IsImpatient = false;
        client.Run(0.3f);
        Assert.Equal(["False "], answers);

        Ask("Google");
        client.SeesSheet();
        // A new page starts blank: no name, no masked password and no error text from the page
        // before.
        Assert.DoesNotMatch(@"Ann|\*|reached", RunningClient.SheetText);
    }

    [Fact]
    public void WithRealServersNoSignInOpensTheSheetOrSucceeds()
    {
        DeviceStandIns.Install(null);
        FacebookUtil.Init();
        foreach (var provider in new[] { "Google", "Facebook", "Trelvan" })
        {
            Ask(provider);
            client.Run(0.3f);
        }
        Assert.Equal(["False ", "failed", "114106"], answers);
        Assert.False(SystemSheet.IsVisible);
    }

    /// <summary>
    /// For the Trelvan account a missing result, or one without a token, gives the error's code
    /// instead.
    /// </summary>
    private void Ask(string provider)
    {
        if (provider == "Google")
            TrelvanNativeUtils.ShareInstance().FetchGooglePlayToken((succeed, token) => answers.Add(succeed ? token : $"{succeed} {token}"));
        else if (provider == "Facebook")
            FacebookUtil.Login(answers.Add, () => answers.Add("failed"));
        else
            new TrelvanAccountLoginManager(Configuration).Login(TrelvanAccountLoginManager.BindingRequest, (error, result) => answers.Add(result?.GetToken() ?? error.GetCode()));
    }
}
