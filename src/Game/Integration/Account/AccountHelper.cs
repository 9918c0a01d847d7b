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
}
