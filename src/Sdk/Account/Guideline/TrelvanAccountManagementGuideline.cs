using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Account;

/// <summary>The way to the signed-in account's profile, and to the scenes that log in, switch and bind.</summary>
public sealed partial class TrelvanAccountManagementGuideline : AbstractBaseModule
{
    private const string Tag = nameof(TrelvanAccountManagementGuideline);

    private static readonly ProcessWide<TrelvanAccountManagementGuideline?> instance = new(() => null);

    private TrelvanUserProfile? userProfile;
    private TrelvanUnifromLoginScene? uniformLoginScene;
    private TrelvanLoginScene? loginScene;
    private TrelvanBindScene? bindScene;
    private TrelvanAccountManagerGuidelineCompatProxy proxy = new TrelvanAccountManagerGuidelineDefaultCompatProxy();

    private TrelvanAccountManagementGuideline(TrelvanConfiguration? configuration, TrelvanContent? content) : base(configuration, content) =>
        UniformLogger.Info(Tag, "new TrelvanAccountManagementGuideline");

    /// <summary>The shared instance, without making one.</summary>
    internal static TrelvanAccountManagementGuideline? Existing => instance.Value;

    /// <summary>The arguments count only when the instance is made.</summary>
    public static TrelvanAccountManagementGuideline SharedInstance(TrelvanConfiguration? configuration, TrelvanContent? content) =>
        instance.Value ??= new TrelvanAccountManagementGuideline(configuration, content);

    /// <summary>Without a new one the last proxy stays.</summary>
    public void SetCompatProxy(TrelvanAccountManagerGuidelineCompatProxy? newProxy) => proxy = newProxy ?? proxy;

    public TrelvanAccountManagerGuidelineCompatProxy GetCompactProxy() => proxy;

    /// <summary>The profile loaded last, or an empty one.</summary>
    public TrelvanUserProfile GetUserProfile()
    {
        if (userProfile == null) UniformLogger.Info(Tag, "userProfile == null");
        return userProfile ??= new TrelvanUserProfile();
    }

    /// <summary>Adds to the bindings that were loaded; before that the next load brings them all. A channel that is bound twice is listed twice.</summary>
    public void AddUserBindingProfile(TrelvanUserBindingProfile? userBindingProfile)
    {
        if (userBindingProfile != null && userProfile?.GetBindingProfiles() is { } loaded)
            userProfile.SetBindingProfiles([.. loaded, userBindingProfile]);
    }

    public void ClearAccountInfo() => userProfile = null;

    public TrelvanLoginScene GetAccountLoginScene() => loginScene ??= new TrelvanLoginScene(configuration);

    public TrelvanBindScene GetAccountBindScene() => bindScene ??= new TrelvanBindScene(configuration);

    public TrelvanUnifromLoginScene GetUniformLoginScene() => uniformLoginScene ??= new TrelvanUnifromLoginScene(configuration);

    public override void Destroy()
    {
        if (instance.Value == this) instance.Value = null;
    }
}
