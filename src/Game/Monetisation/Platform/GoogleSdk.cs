using Hushery.Engine;

/// <summary>The game's side of the platform's sign-in and of its store. Their answers come through <see cref="GoogleSdkListener"/>.</summary>
[ScriptVisible]
public class GoogleSdk
{
    public const string CLASS_NAME = "com.google.GoogleSdk";

    public static bool m_initLock;

    /// <summary>The type with which the last sign-in was started.</summary>
    public int mType;
    public bool m_isLogin;
    public bool isGooglePlayServicesAvailable = true;

    /// <summary>What a purchase is told while the store is busy with another.</summary>
    internal const string Busy = "Exception: another purchase is under way";

    private Action<bool, string>? _onPayComplete;
    private bool isPaying;

    static GoogleSdk() => ProcessState.Register(() => (Store, m_initLock) = (null, false));

    /// <summary>Without one every purchase fails.</summary>
    public static IDirectStore? Store { get; set; }

    public string clientID => AppSettings.Current.Platform.GoogleClientId;

    public string base64EncodedPublicKey => AppSettings.Current.Platform.StoreLicenceKey;

    /// <summary>Opens the store for one purchase at a time. The callback gets its answer.</summary>
    /// <returns>The product's id.</returns>
    public string Pay(string productId, string orderNumber, Action<bool, string>? callback)
    {
        if (isPaying)
        {
            callback?.Invoke(false, Busy);
            return productId;
        }

        (isPaying, _onPayComplete) = (true, callback);
        Log.Info($"Buying {productId} for the order {orderNumber}.");
        if (Store == null)
            CallPayEvent(false, "Exception: there is no store");
        else
            Store.Buy(productId, orderNumber);
        return productId;
    }

    public void CallPayEvent(bool isOk, string answer)
    {
        var callback = _onPayComplete;
        (isPaying, _onPayComplete) = (false, null);
        callback?.Invoke(isOk, answer);
    }

    /// <summary>Has the store restore what was sold and never credited.</summary>
    public void QueryPurchase()
    {
        // A message to an object that isn't there is lost.
        _ = PurchaseManager.Instance;
        Store?.ListUnfinished();
    }

    public void QuerySkuDetails(string productIds) => Log.Info("QuerySkuDetails:" + productIds);

    /// <summary>The store is not told: the game server ends a sale when it credits it.</summary>
    public void ConsumePurchase(Purchase? purchase, Action<bool, string>? callback)
    {
        if (!isPaying)
            _onPayComplete = callback;
    }

    /// <summary>Only notes the type, for the account that the platform may report.</summary>
    public void Login(int type) => mType = type;

    public bool IsLogin() => false;

    // Nothing has to be done for these on this platform; scripts may call them.
    public void Start() { }

    public void InitPay() { }

    public void OnQueryPurchase() { }

    public void IssueOrders() { }

    public void Logout() { }
}
