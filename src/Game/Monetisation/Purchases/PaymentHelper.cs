/*
 * Keeps the product list, prepares the SDK's purchase module and starts purchases on it.
 * InitPayment must come first: when its preparation ends without an error and there is a store, it
 * fills sPayment, on which PayOrSubscribeTo, the purchase limit and the mock settings depend.
 * Until then PayOrSubscribeTo answers false. Products take a separate path: SetGameItems stores
 * them, and LoadItems and GetGameItem read them without asking the SDK. All this state is static,
 * and the callback given to ProcessState resets it.
 */
using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Payment;

namespace Helpers;

/// <summary>The game's layer over the SDK's purchases: it knows the products, starts purchases, and sorts their outcomes.</summary>
public static partial class PaymentHelper
{
    /// <summary>
    /// Filled by SetGameItems, which adds or replaces by id and removes nothing.
    /// </summary>
    private static readonly Dictionary<string, TrelvanGameItem> shopListMap = [];
    private static TrelvanInAppPurchase? sPayment;
    private static OnPayOrSubscribeToListener? sOnPayOrSubscribeToListener;
    private static List<TrelvanGameItem> items = [];

    /// <summary>
    /// The map is readonly, so it is emptied in place, while the other three fields get new values.
    /// </summary>
    static PaymentHelper() => ProcessState.Register(() =>
    {
        (sPayment, sOnPayOrSubscribeToListener, items) = (null, null, []);
        shopListMap.Clear();
    });

    /// <summary>Products of earlier lists can still be found by their ids.</summary>
    public static void SetGameItems(List<TrelvanGameItem>? list)
    {
        // The caller's list is kept, not copied, and null becomes an empty list, so LoadItems has
        // a list to hand out in either case.
        items = list ?? [];
        // Null entries stay in items but can't be put in the map, so they are passed over here;
        // the log line below allows for them with "?.".
        foreach (var item in items.OfType<TrelvanGameItem>())
            shopListMap[item.GetId()] = item;
        Log.Info("===product info list==>" + string.Concat(items.Select(item => $" ID:{item?.GetId()} Title:{item?.GetTitle()}")));
    }

    public static TrelvanGameItem? GetGameItem(string? id) => id == null ? null : shopListMap.GetValueOrDefault(id);

    /// <summary>
    /// Counts the different ids of all lists so far: after [a, b] and then [b, c] it is 3, while
    /// LoadItems hands out two products.
    /// </summary>
    public static int GetShopListCount() => shopListMap.Count;

    /// <summary>Answers at once, with the latest list.</summary>
    public static void LoadItems(OnLoadPaymentItemsCacheOrServerListener listener) => listener.OnPaymentItemsLoadFinished(TrelvanError.NoneError(), items);

    /// <summary>Prepares the purchase module. Inside <paramref name="onPrepared"/> nothing can be bought yet.</summary>
    public static void InitPayment(TrelvanOnPreparedDelegate? onPrepared, OnPayOrSubscribeToListener? listener)
    {
        sOnPayOrSubscribeToListener = listener;
        var purchaseListener = new OnPurchaseListener(
            OnTrelvanPurchaseFailed, OnTrelvanPurchaseFinished, OnTrelvanPurchaseStartingFinished, OnTrelvanSubscriptionShouldMakeRecurringPaymentsInstead)
        {
            // The running purchase keeps its own wait.
            onTrelvanPurchaseFailedDueToThePendingPurchaseOfTheSameItem = _ => LastingWait.OfProduct(null)?.Dispose(),
        };
        var sdk = DrovikInstance.Get();
        sdk.PrepareInAppPurchase(purchaseListener, error =>
        {
            try
            {
                onPrepared?.Invoke(error);
            }
            finally
            {
                // Runs even if onPrepared throws. After an error, or without a store, sPayment
                // stays as it was.
                if (error.IsNone() && Drovik.HasStore)
                    sPayment = sdk.GetPreparedInAppPurchase();
            }
        });
    }

    public static void SetOnPayOrSubscribeToListener(OnPayOrSubscribeToListener? listener) => sOnPayOrSubscribeToListener = listener;

    /// <summary>False, with the payment wait lowered, when there is no store to buy from. Outcomes reach the listener.</summary>
    public static bool PayOrSubscribeTo(TrelvanGameItem item)
    {
        // Comparing with true covers both a module that was not prepared and one that is not
        // available.
        if (sPayment?.IsAvailable() != true)
        {
            LastingWait.OfProduct(null)?.Dispose();
            Log.Info("当支付模块可用的情况下才能去执行购买或订阅;sPayment:" + sPayment);
            return false;
        }

        var restrictions = TrelvanRealnameVerificationConfig.SharedInstance().GetRestrictions();
        if (restrictions != null)
            Log.Info("限制配置不为空");

        // Both kinds pass a null restriction when none is configured. Another type starts no
        // purchase, so no outcome would come to lower the wait, and the default branch does it.
        switch (item.GetTypeValue())
        {
            case TrelvanGameItem.ConsumableType:
                sPayment.Pay(item, restrictions?.PurchaseRestriction, GetPaymentPayload());
                break;
            case TrelvanGameItem.SubscriptionType:
                sPayment.SubscribeTo(item, restrictions?.PurchaseRestriction, GetPaymentPayload());
                break;
            default:
                Log.Info("出现不支持的商品类型:" + item.GetType().Name);
                LastingWait.OfProduct(null)?.Dispose();
                break;
        }
        // Tells only that a store was available; an unsupported type ends here too.
        return true;
    }

    public static TrelvanPaymentPayload GetPaymentPayload()
    {
        var payload = new TrelvanPaymentPayload("mock_char_id", 0);
        payload.SetValue("custom1", "custom_value1");
        payload.SetValue("custom2", "custom_value2");
        return payload;
    }

    public static int GetPurchaseLimit() => sPayment?.GetPurchaseLimit() ?? 0;

    /// <summary>
    /// Without a prepared module the dialog is dropped, not remembered, so this has to follow a
    /// successful InitPayment.
    /// </summary>
    public static void SetPurchaseDialog(TrelvanMockPurchaseDialog? dialog) => sPayment?.SetPurchaseDialog(dialog);

    public static void AddMockPaymentBehaviour()
    {
        Log.Info("AddMockPaymentBehaviour");
        // With sPayment null the argument is not evaluated either, so the mocker is not asked for.
        sPayment?.SetMockPaymentBehaviour(DrovikInstance.Get().GetPreparedModuleMocker().GetMockPaymentBehaviour());
    }
}
