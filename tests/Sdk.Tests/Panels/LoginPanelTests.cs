/*
 * Runs the account switching panel and the re-login panel against a publisher with a guest already
 * logged in, and plays the host for them. As host the test supplies the re-login panel object,
 * hands out the Facebook credential and notes each login or failure in Heard. ShowSwitching and
 * ShowReLogin bring a panel up, and Answer presses one of its buttons and then one in the dialog
 * that follows. The token field decides what the credential is worth, so a test changes it before
 * pressing a Facebook button.
 */
using Hushery.Engine;
using Hushery.LocalServices;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;
using static Trelvan.SDK.Modules.Account.TrelvanLoginType;

namespace Hushery.Sdk.Tests.Panels;

/// <summary>The switching and the re-login panel, with the test as their host.</summary>
public sealed class LoginPanelTests : PanelTest, TrelvanAccountUIDelegate, TrelvanAccountUIListener, TrelvanThirdAccountProfileDelegate
{
    private const string Switching = "TrelvanAccountUI.AccountSwitching.", ReLogin = "TrelvanAccountUI.ReLogin.";
    private const string Ok = "ErrorTipDialog.OK", SingleOk = "ErrorTipDialog.Single.OK";

    /// <summary>
    /// The order counts for the switching panel: SwitchButton1 is Guest and SwitchButton2 is
    /// Facebook. The re-login selector orders its buttons itself.
    /// </summary>
    private static readonly TrelvanLoginType[] Types = [Guest, Facebook, TrelvanAccount, GooglePlus];

    /// <summary>
    /// Null makes the host give no credential at all; any other text is passed on as the token,
    /// whether or not the server accepts it.
    /// </summary>
    private string? token;

    public LoginPanelTests()
    {
        // Runs after the base constructor has initialized the SDK. The guest has to be logged in
        // first, since CurrentId and the panels read the current session.
        Player.LogIn();
        token = Player.Services.Publisher.TokenFor("facebook", "Mia");
        Module.Configure(this, null, this, Types, new Dictionary<TrelvanLoginType, TrelvanThirdAccountProfileDelegate> { [Facebook] = this }, null);
    }

    private TrelvanAccountUI Module => Player.Sdk.GetPreparedAccountUI();

    private static string CurrentId => TrelvanSession.currentSession!.GetTrelvanId();

    [Theory]
    [InlineData("YellowG", "yellow_g")]
    [InlineData("MagicBlue", "magic_blue")]
    public void EachLoginTypeGetsAButtonAndAGuestCannotSwitchToItself(string style, string ending)
    {
        var panel = ShowSwitching(style);
        Assert.Equal("account_switching_button_bg_disabled_" + ending, SpriteOf(Switching + "SwitchButton1"));
        Assert.False(Shown<Button>(Switching + "SwitchButton1").Interactable);
        // Four types are offered, so the fifth button has nothing to show and stays hidden.
        Assert.False(IsShown(Switching + "SwitchButton5"));

        // Draws every type of the enumeration, seven at a time, the length of the longest list
        // used here. A type whose text or picture is missing would show up in Errors at the end.
        foreach (var types in Enum.GetValues<TrelvanLoginType>().Chunk(7)) panel.ShowData(types, new TrelvanUserProfile());
        // The list becomes Guest, Guest, Facebook, TrelvanAccount, GooglePlus, Apple, Line, so the
        // sixth button is Apple's. The empty profile names no current account, which makes the
        // guest button usable again.
        panel.ShowData([Guest, .. Types, Apple, Line], new TrelvanUserProfile());
        Assert.Equal("account_switching_icon_device_light_" + ending, SpriteOf(Switching + "SwitchButton1/Contents/Image"));
        Assert.True(Shown<Button>(Switching + "SwitchButton1").Interactable);
        Assert.Equal("Apple ID", TextOf(Switching + "SwitchButton6/Contents/Text"));

        Click(Switching + "Panel.Back");
        LetExitEnd();
        Assert.False(IsShown("Switching"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void ASwitchAsksBeforeItMakesOrEntersAnAccount()
    {
        var guest = CurrentId;
        ShowSwitching();
        Answer(Switching + "SwitchButton2", "No account is linked", "ErrorTipDialog.Close");
        // Declining must leave the guest logged in and tell the host nothing.
        Assert.Equal((guest, 0), (CurrentId, Heard.Count));

        Answer(Switching + "SwitchButton2", "No account is linked", Ok);
        Player.Until(() => Heard.Count == 1);
        var other = CurrentId;

        ShowSwitching();
        // Facebook is now the current type. Its button can still be pressed but only explains
        // itself, while the guest button asks with the guest's id before going back.
        Answer(Switching + "SwitchButton2", "already signed in", SingleOk);
        Answer(Switching + "SwitchButton1", guest, Ok);
        Player.Until(() => Heard.Count == 2);

        Assert.NotEqual(guest, other);
        Assert.Equal(["in " + other, "in " + guest], Heard);
        Assert.False(IsShown("LoadingDialog"));
    }

    [Theory]
    [InlineData(null, false)]
    [InlineData("made up", true)]
    public void AFailureIsReportedOnceItHasBeenSeenUnlessThereWasNoCredential(string? credential, bool isReported)
    {
        token = credential;
        ShowSwitching();
        // A missing credential is caught on the device as 115401, while the made-up token gets as
        // far as the server, which refuses it with 10010.
        Answer(Switching + "SwitchButton2", isReported ? "-10010" : "115401", SingleOk);

        ShowReLogin();
        Click(ReLogin + "OtherLoginType");
        Answer(ReLogin + "LoginType.2", isReported ? "-10010" : "115401", SingleOk);

        // Both panels follow the same rule: the host hears of the refusal, once per panel, but not
        // of a login that never had a credential. Answer has checked that nothing was heard before
        // the dialog was confirmed.
        Assert.Equal(isReported ? ["failed", "failed"] : [], Heard);
        Assert.False(IsShown("LoadingDialog"));
    }

    [Theory]
    [InlineData(TrelvanAccountUI.ReloginType.Expire, "has expired")]
    [InlineData(TrelvanAccountUI.ReloginType.Kick, "elsewhere")]
    public void TheDialogEndsTheSessionEvenWithoutAHost(TrelvanAccountUI.ReloginType reason, string message)
    {
        // With neither a host nor types, there is no panel to follow the message, and pressing OK
        // must simply end it without an error.
        new TrelvanAccountUI(null, null).ShowReLoginPanel(reason);
        // The session is already expired while the dialog is still open, so the player cannot keep
        // it by leaving the message unanswered; CanClose is false for the same span.
        Assert.True(TrelvanSession.currentSession!.IsSessionExpired());
        Assert.Contains(message, Message);
        Assert.False(SceneObject.FindActive<TrelvanCommonErrorDialog>()!.CanClose());

        Click(SingleOk);
        LetExitEnd();
        Assert.Null(Message);
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheLastTypeIsTheMainButtonAndTheSelectorHoldsTheOthers()
    {
        var guest = CurrentId;
        var panel = ShowReLogin();
        Assert.Equal("This device", TextOf(ReLogin + "LastLoginTypeName/Text"));
        Click(ReLogin + "OtherLoginType");
        // The guest is missing here because it already has the main button. The others come in the
        // selector's own order, with Facebook second, which is why other tests press LoginType.2
        // for it.
        Assert.Equal(["Trelvan account", "Facebook", "Google"],
            Enumerable.Range(1, 6).Select(number => $"{ReLogin}LoginType.{number}/Text").Where(IsShown).Select(TextOf));
        Assert.True(panel.HasChildDialog());
        // With the selector open, Close takes away only that. The panel itself stays, or the click
        // on the main button below would throw.
        panel.Close();
        Assert.False(panel.HasChildDialog());

        Click(ReLogin + "LastLoginTypeName");
        Player.Until(() => Heard.Count > 0);
        Assert.Equal(["in " + guest], Heard);
        Assert.False(TrelvanSession.currentSession!.IsSessionExpired());

        // Puts an empty object with the button's name ahead of the real one, so a search by bare
        // name could meet the wrong object. The root path leads to the real parts, and the tip is
        // taken from the assigned entry.
        new SceneObject(ReLogin + "LastLoginTypeName", panel.Transform).Transform.MoveToFirst();
        var tip = Open("Parts/Text");
        panel.Assigned.Add(new() { Name = ReLogin + "Tip.Txt", Target = tip });
        panel.rootPath = "Frame/Card/";
        // Without a last session there is no last type, and the main button reads "None".
        panel.Show(null, Types);
        Assert.Equal("None", TextOf(ReLogin + "LastLoginTypeName/Text"));
        Assert.Contains("Sign in again", tip.Get<Label>()!.Text);
        Assert.Empty(Errors);
    }

    [Fact]
    public void AReLoginMakesAnAccountOnlyWhenThePlayerAgrees()
    {
        var guest = CurrentId;
        ShowReLogin();
        // Declines first and agrees second. Heard is still empty at the start of the second round,
        // which shows that declining made no login, and the selector has to be opened again.
        foreach (var button in new[] { "ErrorTipDialog.Close", Ok })
        {
            Assert.Empty(Heard);
            Click(ReLogin + "OtherLoginType");
            Answer(ReLogin + "LoginType.2", "No account is linked", button);
        }
        Player.Until(() => Heard.Count > 0);
        Assert.NotEqual(guest, CurrentId);
        Assert.Equal(["in " + CurrentId], Heard);
    }

    SceneObject TrelvanAccountUIDelegate.WillSetUpReLoginPanelObject() => Open("Account/MagicBlue/ReLogin");

    void TrelvanAccountUIListener.OnLoginFailed(TrelvanError error) => Heard.Add("failed");

    void TrelvanAccountUIListener.OnLoggedIn(TrelvanSession session) => Heard.Add("in " + session.GetTrelvanId());

    void TrelvanThirdAccountProfileDelegate.Get(TrelvanThirdAccountProfileResultDelegate resultDelegate)
    {
        var credential = new TrelvanThirdPartyAuthorizationProfile();
        credential.SetPlatform(Facebook);
        credential.SetToken(token ?? "");
        // Answers within the call itself. The null result, not the empty token set above it, is
        // what tells the SDK that there is no credential.
        resultDelegate(token == null ? null : credential);
    }

    private TrelvanAccountSwitchingPanelBehaviour ShowSwitching(string style = "YellowG")
    {
        // Both styles and all showings use the name "Switching", so an older panel has to go or
        // lookups by name could find that one.
        SceneObject.Find("Switching")?.DestroyNow();
        var profile = new TrelvanUserProfile();
        profile.SetTrelvanId(CurrentId);
        profile.SetLoginType(TrelvanSession.currentSession!.GetLoginType());
        var panel = Open<TrelvanAccountSwitchingPanelBehaviour>($"Account/{style}/Switching");
        (panel.uiDelegate, panel.SwitchResultHandler) = (Module, Module);
        // Comes last, as the panel needs its two handlers, here both the account module, before
        // the player can press anything.
        panel.ShowData(Types, profile);
        return panel;
    }

    private TrelvanAccountReLoginPanelBehaviour ShowReLogin()
    {
        Player.Sdk.ShowReLoginPanel();
        // The SDK first shows why the session ended. Only after that message is confirmed and gone
        // does the panel appear, which is then looked up in the scene.
        Click(SingleOk);
        LetExitEnd();
        return SceneObject.FindActive<TrelvanAccountReLoginPanelBehaviour>()!;
    }

    /// <summary>Presses a button of a panel, and then one of the dialog that follows.</summary>
    private void Answer(string button, string expected, string answer)
    {
        // Remembers how much the host has heard, so that a result reported before the player has
        // answered the dialog fails the test.
        var heard = Heard.Count;
        Click(button);
        Player.Until(() => Message != null);
        Assert.Contains(expected, Message);
        Assert.Equal(heard, Heard.Count);
        Click(answer);
        LetExitEnd();
    }
}
