using Hushery.Engine;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>
/// How far an order has come in this run, shared by all purchase clients. One order can reach several of them by several ways;
/// their commits take turns, so that none fails only because another has just consumed it.
/// </summary>
internal sealed class OrderProgress
{
    // With the token, because a store may leave the order id empty.
    private static readonly ProcessWide<Dictionary<(string? OrderId, string? Token), OrderProgress>> orders = new(() => []);

    private readonly Queue<Action> waiting = new();
    private bool isInTurn;

    /// <summary>The gateway's answer, once it has accepted the order.</summary>
    public TrelvanPaymentDeliveryState? Accepted { get; set; }

    public bool IsConsumed { get; set; }

    public static OrderProgress Of(TrelvanIAPPurchase purchase)
    {
        var key = (purchase.GetOrderId(), purchase.GetToken());
        return orders.Value.TryGetValue(key, out var known) ? known : orders.Value[key] = new OrderProgress();
    }

    /// <summary>Starts the commit now, or when those before it have called <see cref="EndTurn"/>.</summary>
    public void TakeTurn(Action commit)
    {
        waiting.Enqueue(commit);
        if (!isInTurn) EndTurn();
    }

    public void EndTurn()
    {
        isInTurn = waiting.TryDequeue(out var next);
        next?.Invoke();
    }
}
