using Hushery.Engine;

/// <summary>A purchase that the store has reported to <see cref="PurchaseManager"/>.</summary>
[ScriptVisible]
public class HasBuyProductItem
{
    /// <summary>The number of the game's order.</summary>
    public string myOrderId = "";

    /// <summary>The shop's id of the product.</summary>
    public int storeCommodityId;
    public string productId = "", currency = "", money = "", token = "", developPayload = "", googleOrderId = "";
    public long purchaseTime, userId;

    /// <summary>The store's order id.</summary>
    public string transactionId = "";

    /// <summary>Why it failed.</summary>
    public string msg = "";

    public override string ToString() => $"{myOrderId},{storeCommodityId},{productId},{msg}";
}
