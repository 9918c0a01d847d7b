using Helper.Account;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;

/// <summary>Logs in with a credential that has been checked, or makes an account for it.</summary>
internal delegate void LoginStep(OnLoginListener listener);

/// <summary>What follows the check of a credential, whatever its channel. It gives each channel's listener.</summary>
/// <param name="Unbound">Gets the step that makes an account.</param>
internal sealed record CheckOutcomes(AccountHelper Helper, Action<LoginStep> Unbound, Action<TrelvanError> Failed)
{
    /// <summary>Of a switch: the credential is the signed-in account's.</summary>
    public Action<string>? Same { get; init; }

    /// <summary>Of a switch: the credential leads into the account with this id, by this step.</summary>
    public Action<string, LoginStep>? Other { get; init; }

    /// <summary>Of a new login.</summary>
    public Action<TrelvanSession>? LoggedIn { get; init; }

    public OnCheckCandidateByGuestListenr GuestLogin => new(CreateGuest, LoggedIn, Failed);
    public OnCheckCandidateByThirdAccountListenr ThirdLogin => new(Create, LoggedIn, Failed);
    public OnCheckCandidateByTrelvanAccountListenr TrelvanLogin => new(Create, LoggedIn, Failed);
    public OnCheckCandidateByAppleListenr AppleLogin => new(Create, LoggedIn, Failed);

    public OnSwitchGuestLoginListener GuestSwitch => new(Same, CreateGuest, OfferGuest, OfferGuest, Failed);
    public OnSwitchLoginByThirdAccountListener ThirdSwitch => new(Stay, Create, Offer, Offer, Failed);
    public OnSwitchLoginByTrelvanAccountListener TrelvanSwitch => new(Stay, Create, Offer, Offer, Failed);
    public OnSwitchLoginByTrelvanAppleListener AppleSwitch => new(Stay, Create, Offer, Offer, Failed);

    private void Stay(object credential, string id) => Same?.Invoke(id);

    private void CreateGuest() => Unbound(Helper.CreateAndLoginByGuest);

    private void Create(TrelvanThirdPartyAuthorizationProfile credential) => Unbound(listener => Helper.CreateAndLoginByThirdAccount(credential, listener));

    private void Create(TrelvanAccountLoginContext context) => Unbound(listener => Helper.CreateAndLoginByTrelvanAccount(context, listener));

    private void Create(TrelvanAppleLoginContext context) => Unbound(listener => Helper.CreateAndLoginByApple(context, listener));

    private void OfferGuest(string id) => Other?.Invoke(id, Helper.LoginByGuest);

    private void Offer(TrelvanThirdPartyAuthorizationProfile credential, string id) => Other?.Invoke(id, listener => Helper.LoginByThirdAccount(credential, listener));

    private void Offer(TrelvanAccountLoginContext context, string id) => Other?.Invoke(id, listener => Helper.LoginByTrelvanAccount(context, listener));

    private void Offer(TrelvanAppleLoginContext context, string id) => Other?.Invoke(id, listener => Helper.LoginByApple(context, listener));
}
