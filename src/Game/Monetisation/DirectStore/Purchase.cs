/*
 * Parses a receipt's JSON once, in the constructor, into fields that the getters hand out.
 * StoreAnswer builds one from the "purchase" text of a store answer, and PurchaseHistoryRecord
 * wraps one for a line of history. The fields can be written later, but mOriginalJson does not
 * follow such a change.
 */
using Newtonsoft.Json.Linq;
using static JavaJsonAdapter;

/// <summary>The store's receipt on the direct road. Its token, its signature and its text must not be logged.</summary>
public class Purchase
{
    public string mItemType, mOrderId, mPackageName, mSku, mDeveloperPayload, mToken, mOriginalJson, mSignature;
    public long mPurchaseTime;

    /// <summary>1 is cancelled.</summary>
    public int mPurchaseState;
    public bool mIsAutoRenewing;

    /// <summary>Raises when the text is no receipt.</summary>
    public Purchase(string json)
    {
        // Text that is not a JSON object raises a JsonException here, which StoreAnswer.Read
        // catches.
        var receipt = JObject.Parse(json);
        mItemType = optString(receipt, "itemType");
        mOrderId = optString(receipt, "orderId");
        mPackageName = optString(receipt, "packageName");
        mSku = optString(receipt, "productId");
        mPurchaseTime = optLong(receipt, "purchaseTime");
        mPurchaseState = optInt(receipt, "purchaseState");
        mDeveloperPayload = optString(receipt, "developerPayload");
        // The token may stand under either name; "purchaseToken" is read first and handed over as
        // the fallback for "token".
        mToken = optString(receipt, "token", optString(receipt, "purchaseToken"));
        // Kept exactly as received, because JSON written anew from the parsed object could differ
        // in spacing.
        mOriginalJson = json;
        mSignature = optString(receipt, "signature");
        mIsAutoRenewing = optBoolean(receipt, "autoRenewing");
    }

    public string getItemType() => mItemType;
    public string getOrderId() => mOrderId;
    public string getPackageName() => mPackageName;
    public string getSku() => mSku;
    public long getPurchaseTime() => mPurchaseTime;
    public int getPurchaseState() => mPurchaseState;
    public string getDeveloperPayload() => mDeveloperPayload;
    public string getToken() => mToken;
    public string getOriginalJson() => mOriginalJson;
    public string getSignature() => mSignature;
    public bool isAutoRenewing() => mIsAutoRenewing;

    /// <summary>
    /// Contains the whole receipt, so the rule against logging covers this result too.
    /// </summary>
    public override string ToString() => $"PurchaseInfo(type:{mItemType}):{mOriginalJson}";
}
