using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Account;

public delegate void TrelvanLoadUserProfileDelegate(TrelvanError error, TrelvanUserProfile? userProfile);

/// <summary>Tells the guideline which session counts and which login channels the game offers.</summary>
public interface TrelvanAccountManagerGuidelineCompatProxy
{
    TrelvanSession? GetTrelvanSession();

    List<TrelvanLoginType> GetSupportedLoginTypes();
}

/// <summary>The way to the account's profile and to the login and binding scenes, which are still to come.</summary>
public sealed class TrelvanAccountManagementGuideline : AbstractBaseModule
{
    private TrelvanAccountManagerGuidelineCompatProxy? proxy;
    private TrelvanUserProfile? userProfile;

    public TrelvanAccountManagementGuideline(TrelvanConfiguration? configuration, TrelvanContent? content) : base(configuration, content)
    {
    }

    /// <summary>Without a new one the last proxy stays.</summary>
    public void SetCompatProxy(TrelvanAccountManagerGuidelineCompatProxy? newProxy) => proxy = newProxy ?? proxy;

    public TrelvanAccountManagerGuidelineCompatProxy? GetCompactProxy() => proxy;

    /// <summary>Answers once, in a later frame. No profile can be loaded yet, so the answer is an error.</summary>
    public void LoadUser(TrelvanLoadUserProfileDelegate? loadUserProfileDelegate) =>
        configuration.MainThreadHost.AddRunnable(() => GameCall.Run(() => loadUserProfileDelegate?.Invoke(TrelvanError.Error("-1"), null)));

    /// <summary>The profile loaded last, or an empty one.</summary>
    public TrelvanUserProfile GetUserProfile() => userProfile ??= new TrelvanUserProfile();

    public override void Destroy()
    {
    }
}
