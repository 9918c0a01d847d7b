/*
 * Answers with the id and access key of the current session, looked up at each call, and with
 * empty text while there is no session.
 */
using Trelvan.SDK.Modules.Account;

namespace Trelvan.SDK.Core;

/// <summary>What modules may know of the account.</summary>
public interface TrelvanAccountCompactProxy
{
    string GetTrelvanId();

    string GetAccessKey();
}

public sealed class AccountDefaultCompactProxy : TrelvanAccountCompactProxy
{
    public string GetTrelvanId() => TrelvanSession.currentSession?.GetTrelvanId() ?? "";

    public string GetAccessKey() => TrelvanSession.currentSession?.GetAccesskey() ?? "";
}
