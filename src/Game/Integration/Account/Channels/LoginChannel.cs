/*
 * Describes six ways to sign in as data, so that callers can treat them alike. A caller runs Fetch
 * first and passes the token on: with a CheckOutcomes to Switch or LogIn, or with two listeners to
 * Bind. Each channel pairs its own helper call with the CheckOutcomes listener of the matching
 * type. What a channel leaves out falls back on the defaults below: an empty token at once, and a
 * failure reported as a third-party one.
 */
using Helper.Account;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;
using TrelvanUtils;

/// <summary>One way into an account, and all in which it differs from the others.</summary>
/// <param name="UnboundText">Asks whether to make an account.</param>
internal sealed record LoginChannel(TrelvanLoginType Type, int UnboundText)
{
    /// <summary>
    /// Shared by Google's Switch, LogIn and Bind, so a token is read as the same kind whichever is
    /// called.
    /// </summary>
    private const TrelvanGoogleAccountTokenType IdToken = TrelvanGoogleAccountTokenType.IdToken;

    /// <summary>
    /// Keeps the default Fetch and ignores the token it yields. Bind stays null, so callers must
    /// check for that or rule this channel out.
    /// </summary>
    public static readonly LoginChannel Device = new(TrelvanLoginType.Guest, AccountTexts.DeviceUnbound)
    {
        Switch = (_, then) => then.Helper.SwitchLoginByGuest(then.GuestSwitch),
        LogIn = (_, then) => then.Helper.CheckCandidateByGuest(then.GuestLogin),
        Failed = (sdk, error) => sdk.OnSwitchLoginFailed(error),
    };

    /// <summary>
    /// Fetch first picks a callback by the success flag and then calls it with the token, so
    /// exactly one of got and failed runs for each answer. On failure the token is dropped.
    /// </summary>
    public static readonly LoginChannel Google = new(TrelvanLoginType.GooglePlus, AccountTexts.ThirdUnbound)
    {
        Fetch = (got, failed) => TrelvanNativeUtils.ShareInstance().FetchGooglePlayToken((succeed, token) => (succeed ? got : _ => failed())(token)),
        NoTokenText = AccountTexts.GoogleFailed,
        Switch = (token, then) => then.Helper.SwitchLoginByGoogleAccount(token, IdToken, then.ThirdSwitch),
        LogIn = (token, then) => then.Helper.CheckCandidateByGoogleAccount(token, IdToken, then.ThirdLogin),
        Bind = (helper, token, bound, loaded) => helper.BindByGoogleAccount(token, IdToken, bound, loaded),
    };

    public static readonly LoginChannel GameCenter = new(TrelvanLoginType.GameCenter, AccountTexts.ThirdUnbound)
    {
        Fetch = (got, failed) => GameCenterUtil.Login(got.Invoke, failed.Invoke),
        NoTokenText = AccountTexts.GameCenterFailed,
        Switch = (token, then) => then.Helper.SwitchLoginByGameCenter(token, then.ThirdSwitch),
        LogIn = (token, then) => then.Helper.CheckCandidateByGameCenter(token, then.ThirdLogin),
        Bind = (helper, token, bound, loaded) => helper.BindByGameCenter(token, bound, loaded),
    };

    public static readonly LoginChannel Facebook = new(TrelvanLoginType.Facebook, AccountTexts.ThirdUnbound)
    {
        Fetch = (got, failed) => FacebookUtil.Login(got.Invoke, failed.Invoke),
        NoTokenText = AccountTexts.FacebookFailed,
        Switch = (token, then) => then.Helper.SwitchLoginByFacebookAccount(token, then.ThirdSwitch),
        LogIn = (token, then) => then.Helper.CheckCandidateByFacebookAccount(token, then.ThirdLogin),
        Bind = (helper, token, bound, loaded) => helper.BindByFacebookAccount(token, bound, loaded),
    };

    /// <summary>
    /// Sets no Fetch, so got runs at once with an empty token, which the calls here ignore. A
    /// failed check goes to a handler of its own instead of the third-party default.
    /// </summary>
    public static readonly LoginChannel TrelvanAccount = new(TrelvanLoginType.TrelvanAccount, AccountTexts.TrelvanUnbound)
    {
        Switch = (_, then) => then.Helper.SwitchLoginByTrelvanAccount(then.TrelvanSwitch, isForAudting: false),
        LogIn = (_, then) => then.Helper.CheckCandidateByTrelvanAccount(then.TrelvanLogin, isForAudting: false),
        Bind = (helper, _, bound, loaded) => helper.BindByTrelvanAccount(bound, loaded),
        Failed = (sdk, error) => sdk.OnSwitchLoginByTrelvanAccountFailed(error),
    };

    public static readonly LoginChannel Apple = new(TrelvanLoginType.Apple, AccountTexts.AppleUnbound)
    {
        Switch = (_, then) => then.Helper.SwitchLoginByApple(then.AppleSwitch),
        LogIn = (_, then) => then.Helper.CheckCandidateByApple(then.AppleLogin),
        Bind = (helper, _, bound, loaded) => helper.BindByApple(bound, loaded),
        Failed = (sdk, error) => sdk.OnSwitchLoginByAppleFailed(error),
    };

    /// <summary>
    /// Must stay below the channels: static fields are initialised in the order of the text, so
    /// further up it would be filled with nulls and Of would fail on them. A new channel has to be
    /// added here too, or Of won't find it.
    /// </summary>
    private static readonly LoginChannel[] All = [Device, Google, GameCenter, Facebook, TrelvanAccount, Apple];

    /// <summary>Gets the token, or fails. The device needs none, and the SDK fetches those of its own sign-ins.</summary>
    public Action<Action<string>, Action> Fetch { get; private init; } = (got, _) => got("");

    /// <summary>
    /// Stays 0 for Device, TrelvanAccount and Apple. They keep the default Fetch, which never calls
    /// its failure callback, so no text is needed for a missing token.
    /// </summary>
    public int NoTokenText { get; private init; }

    /// <summary>Compares the token's account with the signed-in one.</summary>
    public required Action<string, CheckOutcomes> Switch { get; init; }

    /// <summary>Logs in at once when the token has an account.</summary>
    public required Action<string, CheckOutcomes> LogIn { get; init; }

    /// <summary>A device can't be bound afterwards.</summary>
    public Action<AccountHelper, string, OnBindListener, OnLoadUserListener?>? Bind { get; private init; }

    /// <summary>Tells of a failed check.</summary>
    public Action<TrelvanSDKManager, TrelvanError> Failed { get; private init; } = (sdk, error) => sdk.OnSwitchLoginByThirdAccountFailed(error);

    /// <summary>
    /// Gives null for a type without a channel, such as None. Guest finds Device, since the
    /// comparison is by Type and not by the field's name.
    /// </summary>
    public static LoginChannel? Of(TrelvanLoginType type) => Array.Find(All, channel => channel.Type == type);
}
