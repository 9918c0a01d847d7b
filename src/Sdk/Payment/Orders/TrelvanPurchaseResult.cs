using Hushery.Engine;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>How far the gateway has come with a purchase. With <see cref="PendingDeliver"/> nothing is paid, and nothing was sent.</summary>
public enum TrelvanPaymentDeliveryState { None, RequestAck, Processing, Delivered, PendingDeliver, Fail }

/// <summary>What the payment gateway made of a purchase.</summary>
[ScriptVisible]
public sealed class TrelvanPurchaseResult
{
    private TrelvanPaymentDeliveryState deliveryState;
    private TrelvanGameItem? item;
    private string? trelvanId;

    public TrelvanPaymentDeliveryState GetDeliveryState() => deliveryState;

    public void SetDeliveryState(TrelvanPaymentDeliveryState value) => deliveryState = value;

    /// <summary>None for a subscription, and for a product that is not on the loaded list.</summary>
    public TrelvanGameItem? GetItem() => item;

    public void SetItem(TrelvanGameItem? value) => item = value;

    /// <summary>Whose purchase it is; none when nobody knows. Another may be signed in by now.</summary>
    public string? GetTrelvanId() => trelvanId;

    public void SetTrelvanId(string? value) => trelvanId = value;
}
