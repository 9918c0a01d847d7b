/*
 * Checks how a player gets back in after the game server has ended the session or refused a login.
 * The scenario name handed to StartAsSaver sets the server's behaviour, and Interrupt then opens a
 * chapter, which brings that behaviour out. Depending on the case the client logs in by itself or
 * shows the login form, where SignInWithDevice takes the way through and checks the account.
 * Replies prepared with Services.Prepare must be queued before the action that asks for them.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;
using static Hushery.Game.Tests.Integration.RunningClient;

namespace Hushery.Game.Tests.Accounts;

/// <summary>The game server ends a session, or refuses a login.</summary>
public sealed class ReLoginTests : AccountRoad
{
    private const string Welcome = "Welcome back", Configuration = "/appconf/10000100001/server_config";

    /// <summary>
    /// Single makes a missing form fail the test, and a second one too.
    /// </summary>
    private static LoginForm Form => Shown<LoginForm>().Single();

    /// <summary>
    /// After a restart the form must appear while the launch screen is still there, and one tap
    /// must do in both cases.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnExpiredLoginTakesOneTapAlsoAfterANewStart(bool quits)
    {
        var account = Interrupted("login-expired");
        Client.Sees(Welcome);
        if (quits)
        {
            Restart();
            Client.Sees(Welcome);
            Assert.NotNull(LaunchLoadingForm.Current);
        }

        // The label sits two levels below the row it marks, and that row must be the device's.
        Assert.Equal("Device", FindText("Last used").Transform.Parent!.Parent!.SceneObject.Name);
        Assert.DoesNotContain("Google", Text);
        SignInWithDevice(account);
        Assert.Single(Services.Game.Players);
    }

    /// <summary>
    /// The form offers a Google player the device's account first. From there a switch must lead to
    /// the same Google account as before.
    /// </summary>
    [Fact]
    public void AGooglePlayerIsToldTheWayBack()
    {
        var device = StartAsSaver("login-expired");
        Client.SwitchTo("Google", "Ann");
        var account = AccountId;
        Interrupt();
        Client.Sees("Google: This device, then switch under Me, Account.");

        SignInWithDevice(device);
        Client.SwitchTo("Google", "Ann");
        IsWholly(account);
    }

    [Fact]
    public void ALoginThatTheServerAsksForNeedsNoTap()
    {
        var account = Interrupted("login-again");
        Client.SeesANewStart();
        IsWholly(account);
        Client.LoggedNoError();
    }

    [Fact]
    public void ARefusedLoginIsTriedThreeTimesMoreAndThenLeftToThePlayer()
    {
        var account = Interrupted("login-refused");
        Client.Sees(TextOf(386));
        // One login belongs to the start; the other four are the refused one and its three
        // repeats.
        Assert.Equal(1 + 4, Client.RequestsFor(GameLogin));
        SignInWithDevice(account);
    }

    [Fact]
    public void ARetryThatIsCancelledEndsAtTheForm()
    {
        var device = StartAsSaver();
        // Status and code report success but no data comes with them, which sends the client back
        // to the Google sheet.
        Services.Prepare(GameLogin, PreparedReply.Status(200, """{"code":200,"msg":""}"""));
        Client.BeginSwitch("Google", "Ann");
        Client.Confirm();
        Client.SeesSheet("Google");
        Client.HitKey(Key.Escape);

        Client.Sees(Welcome);
        SignInWithDevice(device);
    }

    [Fact]
    public void TheScriptsTryTwiceAndThenOpenTheForm()
    {
        Start();
        // Two replies are queued for the two tries: the first shows its message, the second has no
        // data and leads to the form.
        Services.Prepare(GameLogin, PreparedReply.Code(208, "Not now."));
        Services.Prepare(GameLogin, PreparedReply.Status(200, """{"code":200,"msg":""}"""));
        Client.Sees("Not now.");
        Client.Press("Try again");
        Client.Sees(Welcome);
        SignInWithDevice(AccountId);
    }

    [Fact]
    public void TheFormsMaskGoesWithEveryFailure()
    {
        var account = Interrupted("login-expired");
        Services.Prepare(Check, PreparedReply.Code(10010));
        Client.Glide();
        Client.TapText("Facebook");
        Assert.True(Form.Mask.SceneObject.ActiveSelf);
        Client.SignInOnSheet("Bo");
        Client.Sees(TextOf(382));
        Assert.False(Form.Mask.SceneObject.ActiveSelf);

        // The second failure comes from the game server instead of the publisher, and the mask
        // must go then too.
        Services.Prepare(GameLogin, PreparedReply.Code(282, "Signed in elsewhere."));
        Client.TapText(ThisDevice);
        Client.Confirm();
        Assert.False(Form.Mask.SceneObject.ActiveSelf);
        SignInWithDevice(account);
    }

    [Theory]
    [InlineData("login-again", GameLogin)]
    [InlineData("login-again", Configuration)]
    [InlineData("login-again", "/api_getVersion")]
    [InlineData("login-expired", GameLogin)]
    [InlineData("login-expired", Configuration)]
    public void TheScriptsStartOnceWhicheverReplyIsLate(string scenario, string late)
    {
        var account = StartAsSaver(scenario);
        var release = Client.Hold(late);
        // Counting from here leaves out the request of the first start, so exactly one more is
        // expected.
        var before = Client.RequestsFor("/api_getUserInfo");
        Interrupt();
        if (scenario == "login-expired")
        {
            // Only a new key can get in from here on.
            Services.Publisher.EndTokens(account);
            Client.Glide();
            Client.TapText(ThisDevice);
        }

        Client.Run(2);
        // In one combination alone is the first screen up before the late reply: after an expired
        // login with the configuration held. In the others the scripts must still be waiting.
        Assert.Equal(scenario == "login-expired" && late == Configuration, Text.Contains(FirstScreen));
        release();
        Client.SeesTheEnd();
        // One more second gives a wrongly repeated start time to show up in the count.
        Client.Pass(1);
        Assert.Equal(before + 1, Client.RequestsFor("/api_getUserInfo"));
        IsWholly(account);
    }

    [Theory]
    [InlineData("normal")]
    [InlineData("login-again")]
    public void ALaunchThatWantsALoginGoesOnAfterIt(string scenario)
    {
        var account = StartAsSaver(scenario);
        if (scenario == "normal")
            Restart();
        // After a restart the launch itself asks for the version; otherwise the new login set off
        // by Interrupt does. The reply has to be queued before either gets there.
        Services.Prepare("/api_getVersion", PreparedReply.Code(280, "Your login has expired. Please log in again."));
        if (scenario != "normal")
            Interrupt();

        Client.Sees("Your login has expired.");
        Client.Confirm();
        SignInWithDevice(account);
    }

    /// <summary>
    /// The store's files are either held open by someone else or, with isLost, deleted. In both
    /// cases signing in with Facebook must find the same account again.
    /// </summary>
    [Theory]
    [InlineData("VITAL*")]
    [InlineData("keys/*.xml")]
    [InlineData("store.db", true)]
    public void APlayerWhoseSecretsCantBeOpenedSignsInAgain(string name, bool isLost = false)
    {
        StartAsSaver();
        Client.SwitchTo("Facebook", "Bo");
        var account = AccountId;
        var files = Directory.GetFiles(Folders.PersistentData, name);
        if (isLost)
        {
            // The store is given up before its files are deleted; afterwards File.Exists leaves
            // nothing to hold open.
            KeyValueStore.Abandon();
            Array.ForEach(files, File.Delete);
        }
        // As another program does, such as a backup.
        var held = files.Where(File.Exists).Select(file => File.Open(file, FileMode.Open, FileAccess.ReadWrite, FileShare.None)).ToList();
        Restart();
        Client.Sees(Welcome);
        // The files stay locked until the form is up, so the launch meets them locked, and are
        // freed before the sign-in.
        held.ForEach(file => file.Dispose());

        Client.Glide();
        Client.TapText("Facebook");
        Client.SignInOnSheet("Bo");
        Client.SeesTheEnd();
        IsWholly(account);
    }

    private string Interrupted(string scenario)
    {
        var account = StartAsSaver(scenario);
        Interrupt();
        return account;
    }

    /// <summary>
    /// Opening the chapter makes the client turn to the server, and Confirm answers the question
    /// that follows.
    /// </summary>
    private void Interrupt()
    {
        Client.Lua($"require('reading.reader').Open({Book}, 1, 0)");
        Client.Confirm();
    }

    private void SignInWithDevice(string account)
    {
        Client.Glide();
        Client.TapText(ThisDevice);
        // The form must be gone first, or the wait for the end could look at the screen beneath
        // it.
        Client.Until(() => !Shown<LoginForm>().Any());
        Client.SeesTheEnd();
        IsWholly(account);
    }
}
