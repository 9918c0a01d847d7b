// What the game and the scripts may report. It goes nowhere.
public partial class TalkingDataManager
{
    // The app
    public void InitSdk() { }
    /// <summary>
    /// The id is not kept, so a later event cannot be tied to the account through this class.
    /// </summary>
    public void SetAccountId(string? account) { }
    public void SetAccountName(string? name = null) { }
    public void RecordPlayerLanguage(string? language) { }
    public void GameBillingInitState(bool value) { }
    public void GameAdmobInitState(bool value) { }
    /// <summary>
    /// There is nothing to release, and the methods here can still be called afterwards.
    /// </summary>
    public void Dispose() { }
    /// <summary>
    /// The overload for scripts takes a table and releases it; this one leaves the dictionary
    /// untouched. A bare null as second argument fits both and does not compile.
    /// </summary>
    public void RecordProtocolError(string? path, Dictionary<string, string>? values) { }
    public void ProtocolOverTime(string? path, Dictionary<string, string>? values) { }

    // Reading
    public void OnBegin(string? missionId) { }
    public void onStart(string? missionId) { }
    public void onCompleted(string? missionId) { }
    public void ScreenShot(string? missionId) { }
    public void SelectBooksInEnter(int bookId) { }
    public void SelectPlayer(int bookId, int index) { }
    public void SelectNpc(int bookId, int index) { }
    /// <summary>
    /// Neither needPay nor price is read, so null and any number are accepted.
    /// </summary>
    public void SelectOptions(int bookId, int dialogId, int index, object? needPay, int price) { }
    public void SelectCloths(int bookId, int dialogId, int index, object? needPay, int price) { }

    // Purchases
    public void ShopBuy(int typeId, string? price) { }
    public void Parameters(int typeId, string? price) { }
    public void GameCharge(string? productName) { }
    /// <summary>
    /// No order is remembered: a finish or cancel needs no start before it, and repeated calls
    /// change nothing.
    /// </summary>
    public void OnCharageStart(string? orderId) { }
    public void OnCharageFinish(string? orderId) { }
    public void PlayerCancelCharge(string? orderId) { }
    /// <summary>
    /// Amounts and currency are neither checked nor converted. The purchase steps that DoCharge
    /// reports take their own way to OnEvent.
    /// </summary>
    public void OnChargeRequest(string? orderId, string? productId, double amount, string? currencyType, double virtualAmount, string? payType) { }
    public void OnChargeSuccess(string? orderId) { }
    public void PlaceOrder(string? orderId, double total, string? currencyType) { }
    public void OrderPaySucc(string? orderId, double total, string? currencyType, string? payType) { }
    public void OnPurchase(string? item, int count, double price) { }
    public void OnUse(string? item, int count) { }

    // Rewards
    public void OnReward(double amount, string? reason) { }
    public void WatchTheAds(int type) { }
    public void ShareRecord(int type) { }
    /// <summary>
    /// Index, type and number have no range to keep to here.
    /// </summary>
    public void LuckRollerRecord(int index, int type, int num) { }
}
