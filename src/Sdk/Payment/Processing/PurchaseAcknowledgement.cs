/*
 * Acknowledges a purchase over its store connection and reduces the store's answer to a plain yes
 * or no, which decides whether the commit goes on or fails.
 */
using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.Payment;

public delegate void AcknowledgePurchaseDelegate(bool isSuccess);

/// <summary>Tells the store that a purchase has arrived.</summary>
public sealed class PurchaseAcknowledgement(TrelvanConfiguration configuration, TrelvanPaymentType paymentType)
    : StoreConnection(configuration, paymentType)
{
    public void Acknowledge(TrelvanIAPPurchase purchase, string developerPayload, AcknowledgePurchaseDelegate done) =>
        Client.AcknowledgePurchase(purchase, developerPayload, error => done(error.IsNone()));
}
