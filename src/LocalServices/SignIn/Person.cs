namespace Hushery.LocalServices;

/// <summary>Somebody with a test account at one provider.</summary>
internal sealed record Person
{
    /// <summary>Random, and never changed.</summary>
    public required string Key { get; init; }

    public required string Name { get; init; }

    public required string PasswordHash { get; init; }
}
