namespace Hushery.LocalServices;

/// <summary>A paid sale in the order book.</summary>
public sealed record Order
{
    /// <summary>The store's order id, and the reason of the credit.</summary>
    public required string Id { get; init; }

    public required string Product { get; init; }

    /// <summary>The buyer's account; null on the direct road, where the game order names the player.</summary>
    public string? Account { get; init; }

    /// <summary>Null until an account's order is delivered.</summary>
    public int? Player { get; init; }

    public bool IsDelivered { get; init; }
}
