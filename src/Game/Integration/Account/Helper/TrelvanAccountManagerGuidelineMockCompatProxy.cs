using Trelvan.SDK.Modules.Account;

namespace Helper.Account;

/// <summary>Names the login channels that the game offers.</summary>
public class TrelvanAccountManagerGuidelineMockCompatProxy : TrelvanAccountManagerGuidelineCompatProxy
{
    public TrelvanSession? GetTrelvanSession() => TrelvanSession.currentSession;

    public List<TrelvanLoginType> GetSupportedLoginTypes() =>
        [TrelvanLoginType.Guest, TrelvanLoginType.Facebook, TrelvanLoginType.TrelvanAccount, TrelvanLoginType.GooglePlus];
}
