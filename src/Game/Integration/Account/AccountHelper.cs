using Trelvan.SDK.Modules.Account;

namespace Helper.Account;

/// <summary>How the guest account of this device is bound.</summary>
public enum GuestBindState
{
    NONE,
    BIND_CURRENT_DEVICE,
    BIND_NO_CURRENT_DEVICE,
}

/// <summary>The game's way to the SDK's account scenes, which are still to come.</summary>
public class AccountHelper
{
    public void LoadUser(OnLoadUserListener? listener) { }

    /// <summary>Whether the account can be reached from another device.</summary>
    public bool IsAccountSafety(TrelvanUserProfile? profile) =>
        profile?.GetBindingProfiles()?.Exists(binding =>
            binding.GetTypeValue() is TrelvanLoginType.Facebook or TrelvanLoginType.TrelvanAccount or TrelvanLoginType.GooglePlus) ?? false;

    /// <summary>The binding of a channel; of two the last counts.</summary>
    public TrelvanUserBindingProfile? GetBindMessage(List<TrelvanUserBindingProfile>? bindings, TrelvanLoginType loginType) =>
        bindings?.FindLast(binding => binding.GetTypeValue() == loginType);
}
