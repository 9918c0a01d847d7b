namespace Trelvan.SDK.Modules.Account;

/// <summary>Names no channel, so the service chooses which bindings it reports.</summary>
public sealed class TrelvanAccountManagerGuidelineDefaultCompatProxy : TrelvanAccountManagerGuidelineCompatProxy
{
    public TrelvanSession? GetTrelvanSession() => TrelvanSession.currentSession;

    public List<TrelvanLoginType> GetSupportedLoginTypes() => [];
}
