using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.Account;

/// <summary>The way to the account's profile and to the login and binding scenes, which are still to come.</summary>
public sealed class TrelvanAccountManagementGuideline : AbstractBaseModule
{
    public TrelvanAccountManagementGuideline(TrelvanConfiguration? configuration, TrelvanContent? content) : base(configuration, content)
    {
    }

    public override void Destroy()
    {
    }
}
