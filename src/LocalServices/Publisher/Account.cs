namespace Hushery.LocalServices;

/// <summary>An account with the publisher.</summary>
internal sealed record Account
{
    public required string Id { get; init; }

    /// <summary>The device whose guest account this is; null for an account made by a platform login.</summary>
    public string? Device { get; init; }

    public bool IsBanned { get; init; }
}
