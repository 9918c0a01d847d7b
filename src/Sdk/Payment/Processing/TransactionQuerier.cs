using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Payment;

public delegate void QueryTransactionDelegate(TrelvanError error, List<TrelvanIAPPurchase>? purchases);

/// <summary>Asks the store what this device owns.</summary>
public sealed class TransactionQuerier(TrelvanConfiguration configuration, TrelvanPaymentType paymentType, HostActivity? activity = null)
    : StoreConnection(configuration, paymentType, activity)
{
    /// <summary>Always answers: a query that can't be started ends with an error and no list.</summary>
    public void Query(QueryTransactionDelegate? done)
    {
        try
        {
            Client.QueryPurchases((error, purchases) => done?.Invoke(error, purchases));
        }
        catch (Exception e)
        {
            Log.Exception(e, "The store can't be asked for its purchases");
            done?.Invoke(TrelvanError.Instantiated(PaymentErrors.StoreUnavailable, PaymentErrors.Client), null);
        }
    }
}
