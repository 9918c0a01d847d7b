using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Payment;

namespace Helpers;

/// <summary>The game's layer over the SDK's purchases. It knows the products; buying is still to come.</summary>
public static class PaymentHelper
{
    private static OnPayOrSubscribeToListener? sOnPayOrSubscribeToListener;
    private static List<TrelvanGameItem> items = [];

    static PaymentHelper() => ProcessState.Register(() => (sOnPayOrSubscribeToListener, items) = (null, []));

    public static void SetGameItems(List<TrelvanGameItem>? list) => items = list ?? [];

    public static int GetShopListCount() => items.Count;

    /// <summary>Calls back in a later frame.</summary>
    public static void InitPayment(TrelvanOnPreparedDelegate onPrepared, OnPayOrSubscribeToListener? listener)
    {
        sOnPayOrSubscribeToListener = listener;
        CTimerManager.Instance.AddTimer(0, 1, _ => onPrepared(TrelvanError.NoneError()));
    }

    /// <summary>Hears what becomes of purchases. Each callback may be left out.</summary>
    public class OnPayOrSubscribeToListener
    {
        public Action<TrelvanIAPPurchase, TrelvanPurchaseResult>? onSuccess;
        public Action<TrelvanError, TrelvanPurchaseFailureType, TrelvanIAPPurchase?>? onFailed;
        public Action<TrelvanError, TrelvanPurchaseRestrictionRuleImposedOn?>? onStartingFailed;
        public Action? onFailedForHasSubscribe;
        public Action<TrelvanIAPPurchase?>? onCancel;
        public Action<string>? shouldMakeRecurringPaymentsInsteadFail;
    }
}
