using Hushery.Engine;
using Trelvan.SDK.Modules.Compliance;

namespace Trelvan.SDK.Modules.Account;

/// <summary>Who is signed in, and through which channels this account can be reached.</summary>
[ScriptVisible]
public sealed class TrelvanUserProfile
{
    private string? TrelvanID;
    private TrelvanLoginType loginType;
    private TrelvanRealNameVerificationState realNameVerificationState = TrelvanRealNameVerificationState.Unauthorized;
    private List<TrelvanUserBindingProfile>? bindingProfiles;

    public string? GetTrelvanId() => TrelvanID;

    public void SetTrelvanId(string? value) => TrelvanID = value;

    public TrelvanLoginType GetLoginType() => loginType;

    public void SetLoginType(TrelvanLoginType value) => loginType = value;

    public TrelvanRealNameVerificationState GetRealNameVerificationState() => realNameVerificationState;

    public void SetRealNameVerificationState(TrelvanRealNameVerificationState value) => realNameVerificationState = value;

    /// <summary>None before the bindings were loaded.</summary>
    public List<TrelvanUserBindingProfile>? GetBindingProfiles() => bindingProfiles;

    public void SetBindingProfiles(List<TrelvanUserBindingProfile>? value) => bindingProfiles = value;
}
