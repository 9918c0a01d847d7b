namespace Hushery.DeviceServices;

/// <summary>A purchase as the native store client has it. The methods are what the bridge calls.</summary>
public sealed class NativePurchase
{
    public string? ItemType, OrderId, PackageName, Sku, DeveloperPayload, Token, OriginalJson, Signature, PurchaseId, PurchaseDate;
    public long PurchaseTime;
    public int State;
    public bool AutoRenewing, Acknowledged, Consumable;

    public string? GetItemType() => ItemType;
    public string? GetOrderId() => OrderId;
    public string? GetPackageName() => PackageName;
    public string? GetSku() => Sku;
    public long GetPurchaseTime() => PurchaseTime;
    public string? GetDeveloperPayload() => DeveloperPayload;
    public string? GetToken() => Token;
    public string? GetOriginalJson() => OriginalJson;
    public string? GetSignature() => Signature;
    public bool IsAutoRenewing() => AutoRenewing;
    public int GetState() => State;
    public bool IsAcknowledged() => Acknowledged;
    public bool IsConsumable() => Consumable;
    public string? GetPurchaseId() => PurchaseId;
    public string? GetPurchaseDate() => PurchaseDate;

    public void SetItemType(string? value) => ItemType = value;
    public void SetOrderId(string? value) => OrderId = value;
    public void SetPackageName(string? value) => PackageName = value;
    public void SetSku(string? value) => Sku = value;
    public void SetPurchaseTime(long value) => PurchaseTime = value;
    public void SetDeveloperPayload(string? value) => DeveloperPayload = value;
    public void SetToken(string? value) => Token = value;
    public void SetOriginalJson(string? value) => OriginalJson = value;
    public void SetSignature(string? value) => Signature = value;
    public void SetIsAutoRenewing(bool value) => AutoRenewing = value;
    public void SetState(int value) => State = value;
    public void SetIsAcknowledged(bool value) => Acknowledged = value;
    public void SetConsumable(bool value) => Consumable = value;
    public void SetPurchaseId(string? value) => PurchaseId = value;
    public void SetPurchaseDate(string? value) => PurchaseDate = value;
}
