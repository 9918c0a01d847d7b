/// <summary>A line of the store's purchase history. Like a receipt, it must not be logged.</summary>
public class PurchaseHistoryRecord(string json)
{
    private readonly Purchase receipt = new(json);

    public string getSku() => receipt.getSku();
    public long getPurchaseTime() => receipt.getPurchaseTime();
    public string getPurchaseToken() => receipt.getToken();
    public string getDeveloperPayload() => receipt.getDeveloperPayload();
    public string getOriginalJson() => receipt.getOriginalJson();
    public string getSignature() => receipt.getSignature();
    public string toString() => "PurchaseHistoryRecord. Json: " + getOriginalJson();
}
