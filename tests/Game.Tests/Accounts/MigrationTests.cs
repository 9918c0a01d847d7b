/*
 * Follows a player of an earlier version of the service into the device's account: the form shows
 * the player and a code, another sign-in can choose a different player, and entering the code on
 * the web page starts the move. Each test begins with two players, told apart by their diamonds,
 * 230 for the old player and 85 for the old guest. Those amounts show whom the form holds, and
 * IsWholly checks at the end that neither player has lost anything.
 */
using System.Numerics;
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;
using static Hushery.Game.Tests.Integration.RunningClient;

namespace Hushery.Game.Tests.Accounts;

/// <summary>An old player moves into the device's account.</summary>
public sealed class MigrationTests : AccountRoad
{
    private const string GuestLogin = "/api_touristLogin";

    private readonly int oldPlayer, oldGuest;

    /// <summary>
    /// Runs before each test, as xUnit makes a new instance for each. Both standings are recorded
    /// before anything happens, so that IsWholly does not measure these players against a
    /// newcomer's.
    /// </summary>
    public MigrationTests()
    {
        Start("migration");
        (oldPlayer, oldGuest) = (Services.Game.Players[0], Services.Game.Players[1]);
        Expect(oldPlayer);
        Expect(oldGuest);
    }

    /// <summary>
    /// Looked up anew at each use, so it is not a stale form after a restart; it throws unless
    /// exactly one is shown.
    /// </summary>
    private static MigrationAccountForm Form => Shown<MigrationAccountForm>().Single();

    [Fact]
    public void ThePlayerReadsTheHelpChoosesTheGuestAndMoves()
    {
        SeesDiamonds(230);
        Assert.Equal((":7", UserDataManager.Instance.moveCodeInfo!.data!.nickname), (Form.KeyNum.Text, Form.UserName.Text));
        Client.TapText("How does it work?");
        for (var page = 1; page <= 10; page++)
        {
            Client.TapText($"{page} of 10");
            // Nobody reads a page faster.
            Client.Run(0.3f);
        }

        Choose(ThisDevice, shown: "Google");
        SeesDiamonds(85);
        Client.TapText("Copy and open the page");
        var code = Form.CodeNum.Text;
        Assert.Equal((code, Services.Address + "/event/semigration/index"), (Device.Clipboard, Opened));
        // The order matters: a wrong code must not use up the right one, and the right one works
        // only once.
        Assert.Contains("wrong", Enter("333333333333"));
        Assert.Contains("Start Hushery again", Enter(code));
        Assert.Contains("used already", Enter(code));
        KeepsSecret(code);

        Restart();
        Client.Sees("Moving your stories");
        Client.Run(0.2f);
        Assert.NotEqual(Quaternion.Identity, Find("Spinner/Wheel").Transform.LocalRotation);
        while (!Text.Contains(FirstScreen) && Time.RealTime < 20)
        {
            // The services' clock is moved along with the client's steps, so that the move can
            // come to its end without real waiting. The limit of 20 only stops the loop; the
            // checks below then fail.
            Services.Clock.Offset += TimeSpan.FromSeconds(0.2);
            Client.Step(0.2f);
        }

        // Player is looked up by account, so this shows that the account now holds the guest that
        // was chosen, not the old player shown first.
        Assert.Equal(oldGuest, Player);
        IsWholly(AccountId);
        Client.LoggedNoError();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFailedGuestLoginKeepsTheWayToTheOldPlayer(bool doesItsWork)
    {
        SeesDiamonds(230);
        var token = GameHttpNet.Instance.TOKEN;
        // The login fails in two ways: with a reply whose body is cut, or with a plain 503.
        Services.PrepareStanding(GuestLogin, doesItsWork ? PreparedReply.CutBody : PreparedReply.Status(503));
        Choose(ThisDevice, shown: "Google");
        Client.Sees("Network link failed");

        // The guest login goes out without the old player's token, yet the client must still hold
        // that token afterwards, or the killed and restarted game could not show the 230 again.
        Assert.Equal("", Services.Requests.Last(request => request.Path == GuestLogin).Header("token"));
        Assert.Equal(token, GameHttpNet.Instance.TOKEN);
        Restart(isKilled: true);
        SeesDiamonds(230);
        Assert.Equal(2, Services.Game.Players.Count);
    }

    [Fact]
    public void AnAccountThatHasAPlayerByNowTakesNoOther()
    {
        SeesDiamonds(230);
        var code = Form.CodeNum.Text;
        // Without a token the next start ends with a new player in the account, while the code
        // noted before is still at hand.
        GameHttpNet.Instance.TOKEN = "";
        Restart();
        Client.SeesTheEnd();

        Assert.Contains("a player of its own", Enter(code));
        IsWholly(AccountId);
        Assert.DoesNotContain(Player, new[] { oldPlayer, oldGuest });
    }

    [Theory]
    [InlineData("Facebook", EventEnum.FaceBookLoginSucc, 200, 2)]
    [InlineData("Facebook", EventEnum.FaceBookLoginSucc, 208, 1)]
    [InlineData("Google", EventEnum.GoogleLoginSucc, 200, 1)]
    public void APlatformsSignInShowsItsPlayer(string way, string message, int code, int marked)
    {
        SeesDiamonds(230);
        Choose(way, shown: "Google");
        // The token is the old guest's for both codes, so the diamonds tell whether it was taken:
        // 200 shows 85, while 208 leaves the form at 230.
        var reply = $$$"""{"code":{{{code}}},"msg":"","data":{"token":"{{{Services.Game.NewToken(oldGuest)}}}"}}""";
        Services.Prepare(GameLogin, PreparedReply.Status(200, reply));

        EventDispatcher.Dispatch(message, new LoginDataInfo { UserId = "someone", Token = "sign" }, "");
        Client.Run(0.3f);

        Assert.Equal("someone", Services.Requests.Last(request => request.Path == GameLogin).Parameter("trelvanid"));
        Assert.Equal((code == 200 ? ":85" : ":230", marked), (Form.DiamondNum.Text, UserDataManager.Instance.logintType));
    }

    [Fact]
    public void WithoutDataThereIsNoFormAndWithoutASiteOnlyTheCode()
    {
        Services.Prepare("/api_getMoveCode", PreparedReply.Status(200, """{"code":200,"msg":""}"""));
        // Waits for the reply to be read first, since an empty screen would prove nothing before
        // that.
        Client.Until(() => UserDataManager.Instance.moveCodeInfo != null);
        Assert.Empty(Shown<MigrationAccountForm>());

        GameHttpNet.Instance.ShowMovePanel();
        SeesDiamonds(230);
        // Without a site in the settings the code is still copied, but no page is opened.
        AppSettings.Current = AppSettings.Current with { App = new() };
        Client.TapText("Copy and open the page");
        Client.Sees("the page is not available");
        Assert.Equal((Form.CodeNum.Text, ""), (Device.Clipboard, Opened));
    }

    private void SeesDiamonds(int diamonds)
    {
        Client.Sees($":{diamonds}");
        Client.Step();
    }

    /// <summary>
    /// Picks a way to sign in on the form. The label "In use" sits two levels below the entry named
    /// after its way, which gives the way used so far. Picking that same way leaves the login form
    /// open, any other closes it.
    /// </summary>
    private void Choose(string way, string shown)
    {
        Client.TapText("Change account");
        Client.Glide();
        Assert.Equal(shown, FindText("In use").Transform.Parent!.Parent!.SceneObject.Name);
        Client.TapText(way);
        Client.Step();
        Assert.Equal(way == shown, Shown<MoveAccountLogin>().Any());
    }
}
