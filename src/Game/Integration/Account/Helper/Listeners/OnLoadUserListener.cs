using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;

namespace Helper.Account;

/// <summary>Hears about the signed-in player's profile. Each callback may be left out.</summary>
public class OnLoadUserListener(
    Action<TrelvanUserProfile>? onLoadUserSuccess, Action<TrelvanError>? onLoadUserFailed, Action<GuestBindState>? onGuestBindState = null,
    Action<TrelvanLoginType, TrelvanUserBindingProfile>? onBindInfo = null, Action<TrelvanLoginType>? onUnbound = null)
{
    public readonly Action<TrelvanUserProfile>? onLoadUserSuccess = onLoadUserSuccess;
    public readonly Action<TrelvanError>? onLoadUserFailed = onLoadUserFailed;
    public readonly Action<GuestBindState>? onGuestBindState = onGuestBindState;
    public readonly Action<TrelvanLoginType, TrelvanUserBindingProfile>? onBindInfo = onBindInfo;
    public readonly Action<TrelvanLoginType>? onUnbound = onUnbound;
}
