using Hushery.Engine;

/// <summary>
/// A share of the wait that ends with no time-out: the screen stays covered until all of them have been given back. Each purchase
/// and each login holds one of its own. Giving it back twice does no harm.
/// </summary>
internal sealed class LastingWait : IDisposable
{
    private static readonly List<LastingWait> held = [];

    static LastingWait() => ProcessState.Register(held.Clear);

    public LastingWait()
    {
        held.Add(this);
        UINetLoadingMgr.Instance.Show2();
    }

    /// <summary>What the publisher's store is asked for: until it has sold, its outcomes name nothing else.</summary>
    public string? Product { get; set; }

    /// <summary>The order that has been paid, and is not credited yet.</summary>
    public string? Order { get; set; }

    public bool IsOver => !held.Contains(this);

    /// <summary>The wait of a purchase that the publisher's store has not sold yet.</summary>
    /// <param name="product">Null for the purchase that was begun last.</param>
    public static LastingWait? OfProduct(string? product) =>
        held.FindLast(wait => wait is { Product: not null, Order: null } && (product == null || wait.Product == product));

    /// <summary>Gives back the wait for this order, and tells whether there was one.</summary>
    /// <param name="order">Null for all orders that have been paid.</param>
    public static bool EndOrder(string? order)
    {
        var waits = held.FindAll(wait => wait.Order != null && (order == null || wait.Order == order));
        waits.ForEach(wait => wait.Dispose());
        return waits.Count > 0;
    }

    /// <summary>For waits whose end will never be heard, or that would cover what the player has to see to.</summary>
    public static void EndAll()
    {
        foreach (var wait in held.ToArray())
            wait.Dispose();
    }

    public void Dispose()
    {
        if (held.Remove(this) && UINetLoadingMgr.HasInstance)
            UINetLoadingMgr.Instance.Close2();
    }
}
