using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Account;

public delegate void TrelvanGuestLoginCheckingDelegate(TrelvanError error, bool hasBound, string? TrelvanID);

/// <summary>Checks whether this device has an account, and logs in with the device.</summary>
public sealed class TrelvanGuestLoginScene(TrelvanConfiguration configuration)
{
    private readonly TrelvanLogin loginClient = new(configuration);

    public void CheckCandidate(TrelvanGuestLoginCheckingDelegate? answer) =>
        loginClient.CheckDeviceHasBind((error, trelvanId, hasBound, _) => answer?.Invoke(error, hasBound, trelvanId));

    public void Login(TrelvanAccountLoginDelegate? answer) => loginClient.LoginAsGuest((error, session) => answer?.Invoke(error, session));

    public void CreateAndLogin(TrelvanAccountLoginDelegate? answer) =>
        loginClient.CreateAndLoginWithDevice((error, session) => answer?.Invoke(error, session));
}
