using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.Payment;

public delegate void ConsumePurchaseDelegate(TrelvanIAPPurchase? purchase, bool isSuccess);

/// <summary>Tells the store that a purchase is used up, so that its product can be bought again.</summary>
public sealed class PurchaseConsumer(TrelvanConfiguration configuration, TrelvanPaymentType paymentType) : StoreConnection(configuration, paymentType)
{
    public void Consume(TrelvanIAPPurchase purchase, string developerPayload, ConsumePurchaseDelegate done) =>
        Client.Consume(purchase, developerPayload, (error, consumed) => done(consumed, error.IsNone()));
}
