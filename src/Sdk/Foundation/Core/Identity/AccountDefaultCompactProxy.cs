using Trelvan.SDK.Modules.Account;

namespace Trelvan.SDK.Core;

public sealed class AccountDefaultCompactProxy : TrelvanAccountCompactProxy
{
    public string GetTrelvanId() => TrelvanSession.currentSession?.GetTrelvanId() ?? "";

    public string GetAccessKey() => TrelvanSession.currentSession?.GetAccesskey() ?? "";
}
