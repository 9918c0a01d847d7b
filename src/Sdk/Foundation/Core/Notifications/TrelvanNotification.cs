/*
 * Carries a name, by which the notification center finds the observers, and an optional object and
 * user info for them.
 */
namespace Trelvan.SDK.Core;

public sealed class TrelvanNotification(string name, object? obj = null, object? userInfo = null)
{
    public const string PrimaryAppConfLoaded = "PRIMARY_APPCONF_DID_LOADED";
    public const string SessionExpired = "SESSION_EXPIRED";
    public const string SessionInvalided = "SESSION_INVALIDED";
    public const string AccountNotAllowOperation = "ACCOUNT_NOT_ALLOW_OPERATION";
    public const string Logined = "LOGINED";
    /// <summary>
    /// Drovik announces this from Uninitialize, with the new game id as the object.
    /// </summary>
    public const string GameIdChanged = "GAMEID_CHANGED";

    public object? userInfo { get; } = userInfo;

    public string GetName() => name;

    public object? GetObject() => obj;
}
