using System.Security.Cryptography;
using Hushery.Engine;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>
/// Keeps the buyer of each order, so that a purchase which is finished after a restart, or under another account, still names them.
/// </summary>
public sealed class IAPStorage
{
    private const string PayloadPrefix = "trelvan.sdk.payment.payload.", FlagPrefix = "trelvan.sdk.payment.orderid.";
    private const string SeedKey = "trelvan.sdk.payment.secret.seed";
    private const int SeedLength = 64, KeyLength = 16;

    private readonly LocalStorage storage = new();

    /// <summary>The key of the flag that says that the gateway has the order.</summary>
    public static string FlagOf(TrelvanIAPPurchase purchase) => FlagPrefix + purchase.GetOrderId();

    public bool ReadFlag(string key) => storage.ReadBoolean(key);

    public void SetFlag(string key, bool flag) => storage.WriteBoolean(key, flag);

    /// <summary>The record, and the seed that opens it, are on disk when this returns.</summary>
    public void CachePurchaseInfo(PurchaseInfoCache info)
    {
        var text = IAPPayload.Indented(new JObject { ["trelvanid"] = info.TrelvanId, ["game_id"] = info.GameId, ["payload"] = info.Payload });
        try
        {
            text = AESHelper.AESEncrypt(text, Key());
        }
        catch (Exception e)
        {
            Log.Exception(e, $"The buyer of {info.OrderId} is kept as plain text");
        }
        storage.WriteString(PayloadPrefix + info.OrderId, text);
        if (!storage.Flush()) Log.Error($"The buyer of {info.OrderId} is not on disk.");
    }

    /// <summary>None when nothing readable is stored.</summary>
    public PurchaseInfoCache? GetTrelvanIdOfPurchaseInfo(string? orderId)
    {
        var text = storage.ReadString(PayloadPrefix + orderId);
        if (text.Length == 0) return null;
        try
        {
            var record = Json.ParseObject(text.StartsWith('{') ? text : AESHelper.AESDecrypt(text, Key()));
            return new PurchaseInfoCache(orderId, Member("trelvanid"), Member("game_id"), Member("payload"));

            string Member(string name) => (string?)(record[name] as JValue) ?? "";
        }
        catch (Exception e)
        {
            Log.Error($"The buyer of {orderId} can't be read: {e.GetType().Name}");
            return null;
        }
    }

    /// <summary>The buyer as the device has them on record or, where it died before that, as their payload names them to the store.</summary>
    internal PurchaseInfoCache? BuyerOf(TrelvanIAPPurchase purchase)
    {
        if (GetTrelvanIdOfPurchaseInfo(purchase.GetOrderId()) is { } known) return known;
        if (purchase.GetDeveloperPayload() is not { Length: > 0 } text) return null;
        try
        {
            var payload = Json.ParseObject(text);
            return payload.IsNull("u_id")
                ? null
                : new PurchaseInfoCache(purchase.GetOrderId(), (string)payload["u_id"]!, (string?)payload["game_id"] ?? "", (string?)payload["payload"] ?? text);
        }
        catch (Exception e)
        {
            Log.Error($"The payload of {purchase.GetOrderId()} can't be read: {e.GetType().Name}");
            return null;
        }
    }

    private string Key()
    {
        var seed = storage.ReadProtected(SeedKey);
        if (seed.Length != SeedLength) storage.WriteProtected(SeedKey, seed = RandomNumberGenerator.GetHexString(SeedLength, lowercase: true));
        return new SecretKeyHelper().Mix(seed)[..KeyLength];
    }
}
