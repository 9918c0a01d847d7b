namespace Trelvan.SDK.Modules.Account;

/// <summary>Tells the guideline which session counts and which login channels the game offers.</summary>
public interface TrelvanAccountManagerGuidelineCompatProxy
{
    TrelvanSession? GetTrelvanSession();

    List<TrelvanLoginType> GetSupportedLoginTypes();
}
