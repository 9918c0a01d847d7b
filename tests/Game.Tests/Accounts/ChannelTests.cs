/*
 * Takes each sign-in channel through the outcomes of switching, renewing an expired login,
 * repeating the last login and binding, and checks the toast and the failure message of each. Do
 * prepares the account service's answer and signs in, Cancels breaks the sign-in off, and both
 * reach the game through SignIn, which plays the channel's own provider. Says then checks what was
 * told and clears it, so every outcome has to be read by Says, directly or through Confirms or
 * Cancels, before the next one begins.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;
using TrelvanUtils;
using static Hushery.Game.Tests.Integration.RunningClient;

namespace Hushery.Game.Tests.Accounts;

/// <summary>What each operation says for each outcome. The account service's answers are given, and fakes stand for Apple and Game Center.</summary>
public sealed class ChannelTests : AccountRoad, ITrelvanAppleLoginManagerHelper
{
    private const string Told = "+", Other = "0123456789abcdef0123456789abcdef";

    /// <summary>
    /// Filled by the listener that the test adds and emptied by Says, so the count covers only what
    /// came since the last check.
    /// </summary>
    private readonly List<Notification?> failures = [];
    private TrelvanLoginType channel;
    private TrelvanAppleLoginManagerRequestTokenDelegate? appleAnswer;

    // A number is the toast's text, and "+" the message "SwitchLoginFailed".
    [Theory]
    [InlineData(TrelvanLoginType.Guest, "Device", null, 390, "388", "381+", null, null, null)]
    [InlineData(TrelvanLoginType.GooglePlus, "Google", "BindGooglePlay", 391, "380", "382+", "378+", "378", "378")]
    [InlineData(TrelvanLoginType.GameCenter, "GameCenter", "BindGameCenter", 391, "380", "382+", "379+", "379+", "379")]
    [InlineData(TrelvanLoginType.Facebook, "Facebook", "BindFacebook", 391, "380", "382+", "377+", "377+", "377")]
    [InlineData(TrelvanLoginType.TrelvanAccount, "TrelvanAccount", "BindTrelvanAccount", 394, "380", "381+", "313+", "386+", "313")]
    [InlineData(TrelvanLoginType.Apple, "Apple", "BindApple", 395, "380+", "381", "313", "386+", "313")]
    public void EachOutcomeHasItsAnswer(
        TrelvanLoginType type, string name, string? bind, int unbound, string same, string failed, string? cancelled, string? lastCancelled, string? bindCancelled)
    {
        var own = StartAsSaver();
        (channel, TrelvanAppleLoginManager.Platform) = (type, this);
        EventDispatcher.AddMessageListener(EventEnum.SwitchLoginFailed, failures.Add);
        var (switching, expired, last) = (name + "Login", $"Expired{name}Login", nameof(TrelvanSDKManager.OnLastLoginTypeClick));
        // The guest channel has paths of its own, while the others share the platform paths and
        // are told apart by the "type" parameter that Do checks.
        var (check, create, login) = type == TrelvanLoginType.Guest
            ? (Member + "binding/guest", Member + "guest", Member + "access_token/guest")
            : (Check, Create, Login);
        TrelvanSession.currentSession!.SetLoginType(type);
        var profile = DrovikInstance.Get().GetPreparedAccountManagementGuideline().GetUserProfile();

        // The outcome for one's own account depends on the login type in the profile: with the
        // same type there is only a toast, with another, as below, the game asks first.
        profile.SetLoginType(type);
        Do(switching, check, BoundTo(own));
        if (type == TrelvanLoginType.Guest)
            Client.Sees($"Trelvan ID:{own} {TextOf(388)}");
        Says(same);

        profile.SetLoginType(TrelvanLoginType.Virtual);
        Do(switching, check, BoundTo(own));
        Client.Sees(TextOf(392) + own + " ?");
        Shown<AlertForm>().Single().OnCancelClick();
        // Declining the question shows no toast, but whoever waits for the switch still has to
        // hear that it failed.
        Says(Told);

        Do(switching, check, BoundTo(Other));
        Confirms(TextOf(392) + Other + " ?", login);
        foreach (var operation in new[] { switching, expired, last })
        {
            // An answer of "0" leads to the question about making an account, where the id of
            // another account led to the login.
            Do(operation, check, BoundTo("0"));
            Confirms(TextOf(unbound), create);
            Do(operation, check, PreparedReply.Code(10010));
            Says(operation == last ? "386+" : failed);
            // The guest channel has no provider to cancel, so its row gives null here and for the
            // bind.
            if (cancelled != null)
                Cancels(operation, operation == last ? lastCancelled! : cancelled);
        }

        if (bind != null)
        {
            Cancels(bind, bindCancelled!);
            Do(bind, Bind, PreparedReply.Code(12205));
            Says("384");
            Do(bind, Bind, Data($$"""{"type":"{{TrelvanLoginTypeHelper.GetLoginTypeName(type)}}","key":"k","label":"Ann"}"""));
            Says("383");
            Assert.Contains("Ann", TrelvanSDKManager.Instance.UserInfo.Values);
        }

        var key = UserDataManager.Instance.Accesskey;
        // Three dollar signs are needed because the JSON itself ends in two closing braces, which
        // a string with two would take for the end of an interpolation.
        Services.Prepare(login, Data($$$"""{"trelvanid":"{{{own}}}","access_token":"{{{key}}}","token_info":{"type":"guest","lifecycle":999,"key":"k"}}"""));
        // Renewing an expired login for one's own account asks nothing, so no Confirms follows;
        // the game goes straight through the prepared login to its end.
        Do(expired, check, BoundTo(own));
        Client.SeesTheEnd();
        Assert.Equal(1 + 2, Client.RequestsFor(GameLogin));
        IsWholly(own);
    }

    /// <summary>
    /// Keeps the callback so that SignIn can answer later, as a success or an error. The explicit
    /// form keeps it apart from the Enter that AccountRoad has for move codes.
    /// </summary>
    void ITrelvanAppleLoginManagerHelper.Enter(string gameId, TrelvanAppleLoginManagerRequestTokenDelegate answer) => appleAnswer = answer;

    private static PreparedReply Data(string json) => PreparedReply.Status(200, $$"""{"error":{"code":0},"data":{{json}} }""");

    private static PreparedReply BoundTo(string account) => Data($$"""{"trelvanid":"{{account}}"}""");

    /// <summary>
    /// Runs an operation whose sign-in succeeds, with the reply prepared first because the request
    /// leaves during SignIn. It checks only the channel sent; the outcome is left to the caller.
    /// </summary>
    private void Do(string operation, string path, PreparedReply reply)
    {
        Services.Prepare(path, reply);
        SignIn(operation, succeeds: true);
        if (channel != TrelvanLoginType.Guest)
            Assert.Equal(TrelvanLoginTypeHelper.GetLoginTypeName(channel), Services.Requests.Last(request => request.Path == path).Parameter("type"));
    }

    private void Cancels(string operation, string expected)
    {
        SignIn(operation, succeeds: false);
        Says(expected);
    }

    /// <summary>
    /// Calls the operation by name through Lua, then plays the provider. Game Center and Apple
    /// answer through their callbacks, with an empty text or an error for a cancel; the others use
    /// the sign-in sheet, and a guest needs no answer at all.
    /// </summary>
    private void SignIn(string operation, bool succeeds)
    {
        Client.Lua($"host.TrelvanSDKManager.Instance:{operation}()");
        if (channel == TrelvanLoginType.GameCenter)
            GameCenterUtil.gameCenterLoginResultListeners.Values.Single()(succeeds ? """{"token":"game-center"}""" : "");
        else if (channel == TrelvanLoginType.Apple)
            appleAnswer!(succeeds ? null : TrelvanError.Error("114203"), succeeds ? new() { idToken = "apple" } : null);
        else if (channel != TrelvanLoginType.Guest && succeeds)
            Client.SignInOnSheet("Ann");
        else if (channel != TrelvanLoginType.Guest)
            Client.PressOnSheet("Cancel");
        Client.LetAnswersCome();
    }

    // The step behind the question is refused, which shows that it was the one taken.
    private void Confirms(string question, string step)
    {
        Client.Sees(question);
        var before = Client.RequestsFor(step);
        Services.Prepare(step, PreparedReply.Code(10010));
        Shown<AlertForm>().Single().OnOkClick();
        Says("381+");
        Assert.Equal(before + 1, Client.RequestsFor(step));
    }

    /// <summary>
    /// Checks toast and message together: "380" wants a toast and no message, "382+" a toast and
    /// one message, "+" one message and no toast. Two toasts at once fail as well, through
    /// SingleOrDefault.
    /// </summary>
    private void Says(string expected)
    {
        Client.LetAnswersCome();
        var toast = Shown<Label>().SingleOrDefault(label => label.SceneObject.GetInAncestors<UITipsMgr>() != null)?.Text ?? "";
        if (expected != Told)
            Assert.EndsWith(TextOf(int.Parse(expected.TrimEnd('+'))), toast);
        Assert.Equal((expected != Told, expected.EndsWith(Told) ? 1 : 0), (toast != "", failures.Count));

        // Without this the old toast and message would count towards the next outcome.
        failures.Clear();
        UITipsMgr.Instance.RemoveTopTips();
        Client.Step();
    }
}
