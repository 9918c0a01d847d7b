namespace Trelvan.SDK.Modules.Account;

/// <summary>Whose a fetched credential is, and the context that logs in with it.</summary>
public abstract class LoginResult<TContext>(bool hasBound, string? TrelvanID, TContext context)
{
    public bool HasBound() => hasBound;

    public void SetHasBound(bool value) => hasBound = value;

    public string? GetTrelvanId() => TrelvanID;

    public void SetTrelvanId(string? value) => TrelvanID = value;

    public TContext GetContext() => context;

    public void SetContext(TContext value) => context = value;
}
