namespace Hushery.LocalServices;

/// <summary>One line of the test store's ledger.</summary>
public sealed record Sale
{
    public required string OrderId { get; init; }

    public required string Device { get; init; }

    public required string Product { get; init; }

    /// <summary>As the buyer gave it: JSON that names an account, or on the direct road the number of a game order.</summary>
    public required string Payload { get; init; }

    public bool IsDirect { get; init; }

    /// <summary>Unix milliseconds.</summary>
    public long Time { get; init; }

    /// <summary>False while the payment is pending.</summary>
    public bool IsPaid { get; init; }

    public bool IsSubscription { get; init; }

    public bool IsAcknowledged { get; init; }

    /// <summary>False once it is consumed, ended by the game server or, for a subscription, over.</summary>
    public bool IsOwned { get; init; }

    /// <summary>The account that the payload names.</summary>
    public string? Account => Receipt.AccountIn(Payload);
}
