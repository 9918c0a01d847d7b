namespace Hushery.LocalServices;

/// <summary>A player's wish to buy on the direct road. Its number goes to the store as the sale's payload.</summary>
public sealed record GameOrder
{
    public required string Number { get; init; }

    public required int Player { get; init; }

    public required string Product { get; init; }

    public bool IsCancelled { get; init; }
}
