using Hushery.Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

/// <summary>The text of "OnPayOK" and "OnPayFail": JSON whose two members are texts that hold JSON.</summary>
internal sealed record StoreAnswer(IabResult? Result, Purchase? Purchase)
{
    private const int CancelledState = 1;

    public bool IsCancelled => Result?.response == IabResult.IABHELPER_USER_CANCELLED || Purchase?.getPurchaseState() == CancelledState;

    /// <summary>What can't be read is neither paid nor cancelled.</summary>
    public static StoreAnswer Read(string text)
    {
        try
        {
            var answer = JObject.Parse(text);
            var (result, purchase) = (JavaJsonAdapter.optString(answer, "result"), JavaJsonAdapter.optString(answer, "purchase"));
            return new(JsonHelper.JsonToObject<IabResult>(result), purchase == "" ? null : new Purchase(purchase));
        }
        catch (Exception e) when (e is JsonException or FormatException or OverflowException)
        {
            // The message may quote the receipt.
            Log.Error("The store's answer can't be read: " + e.GetType().Name);
            return new(null, null);
        }
    }
}
