namespace Trelvan.SDK.Modules.Account;

/// <summary>Whether a credential belongs to an account, and to which.</summary>
public sealed record TrelvanCheckCandidateResult(bool HasBound, string? TrelvanID);
