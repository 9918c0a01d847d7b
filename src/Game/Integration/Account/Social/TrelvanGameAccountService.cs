/*
 * Forwards each call unchanged to an AccountSimulatorService, whose answer goes straight to the
 * given callback. The class holds no state of its own.
 */
using Trelvan.SDK.Modules.Account;

namespace TrelvanUtils;

/// <summary>The calls of the publisher's test server for logins, with the SDK's present configuration.</summary>
public class TrelvanGameAccountService
{
    /// <summary>
    /// Made anew at each read, so every call takes the configuration that DrovikInstance holds at
    /// that moment. A kept instance would go on using the one it was made with.
    /// </summary>
    private static AccountSimulatorService Simulator => new(DrovikInstance.Get().Configuration);

    public void SimulatorLogin(string trelvanId, string accessToken, SimulatorLoginResultDelegate? callback) =>
        Simulator.Login(trelvanId, accessToken, callback);

    public void SimulatorCheck(string trelvanId, string accessToken, SimulatorCheckResultDelegate? callback) =>
        Simulator.Check(trelvanId, accessToken, callback);

    public void GetVirtualPlatformAccounts(string mockType, GetVirtualPlatformAccountsResultDelegate? callback) =>
        Simulator.GetVirtualPlatformAccounts(mockType, callback);

    public void GetVirtualPlatformToken(string mockType, string platformUserId, GetVirtualPlatformTokenResultDelegate? callback) =>
        Simulator.GetVirtualPlatformToken(mockType, platformUserId, callback);
}
