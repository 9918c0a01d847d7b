using Hushery.Engine;
using Trelvan.SDK.Modules.Account;
using SdkHelper = Trelvan.SDK.Modules.Account.Helper.AccountHelper;

namespace Helper.Account;

/// <summary>The game's way to the SDK's account scenes. It keeps nothing, shows nothing, and answers through the caller's listener.</summary>
[ScriptVisible]
public partial class AccountHelper
{
    /// <summary>The channels through which an account can be reached from another device.</summary>
    private static readonly TrelvanLoginType[] SafeTypes = [TrelvanLoginType.Facebook, TrelvanLoginType.TrelvanAccount, TrelvanLoginType.GooglePlus];

    private static TrelvanAccountManagementGuideline Guideline => DrovikInstance.Get().GetPreparedAccountManagementGuideline();

    public void LoadUser(OnLoadUserListener? listener)
    {
        Guideline.SetCompatProxy(new TrelvanAccountManagerGuidelineMockCompatProxy());
        Guideline.LoadUser((error, profile) =>
        {
            if (error.IsOccurred())
                listener?.onLoadUserFailed?.Invoke(error);
            else if (listener != null)
                Tell(listener, profile!);
        });
    }

    /// <summary>Whether the account can be reached from another device.</summary>
    public bool IsAccountSafety(TrelvanUserProfile? profile) => profile != null && SdkHelper.IsSafe(SafeTypes, profile);

    /// <summary>The binding of a channel; of two the last counts.</summary>
    public TrelvanUserBindingProfile? GetBindMessage(List<TrelvanUserBindingProfile>? bindings, TrelvanLoginType loginType) =>
        SdkHelper.GetBindMessage(bindings, loginType);

    public GuestBindState GetGuestBindingStatus(TrelvanUserProfile? profile)
    {
        var devices = profile?.GetBindingProfiles()?.FindAll(binding => binding.GetTypeValue() == TrelvanLoginType.Guest) ?? [];
        if (devices.Count == 0)
            return GuestBindState.NONE;

        return DrovikInstance.Get().UDID is { } id && devices.Exists(device => device.GetKey() == id)
            ? GuestBindState.BIND_CURRENT_DEVICE
            : GuestBindState.BIND_NO_CURRENT_DEVICE;
    }

    /// <summary>Compares with the profile that was loaded last. Before the first, every account is another.</summary>
    public SwitchOperationType CheckCandidateResult(string? trelvanId, TrelvanLoginType loginType) =>
        (SwitchOperationType)SdkHelper.CheckCandidateResult(trelvanId, loginType, Guideline.GetUserProfile());

    internal static TrelvanThirdPartyAuthorizationProfile Google(string token, TrelvanGoogleAccountTokenType tokenType)
    {
        var credential = new TrelvanGoogleAccountAuthenticationProfile();
        credential.SetTokenType(tokenType);
        return Filled(credential, TrelvanLoginType.GooglePlus, token);
    }

    internal static TrelvanThirdPartyAuthorizationProfile Facebook(string token) => Filled(new(), TrelvanLoginType.Facebook, token);

    private static TrelvanThirdPartyAuthorizationProfile GameCenter(string token) =>
        Filled(new TrelvanGameCenterAccountAuthenticationProfile(), TrelvanLoginType.GameCenter, token);

    private static TrelvanThirdPartyAuthorizationProfile Filled(TrelvanThirdPartyAuthorizationProfile credential, TrelvanLoginType platform, string token)
    {
        credential.SetPlatform(platform);
        credential.SetToken(token);
        return credential;
    }

    private void Tell(OnLoadUserListener listener, TrelvanUserProfile profile)
    {
        listener.onLoadUserSuccess?.Invoke(profile);
        listener.onGuestBindState?.Invoke(GetGuestBindingStatus(profile));
        foreach (var type in SafeTypes)
        {
            if (GetBindMessage(profile.GetBindingProfiles(), type) is { } binding)
                listener.onBindInfo?.Invoke(type, binding);
            else
                listener.onUnbound?.Invoke(type);
        }
    }
}
