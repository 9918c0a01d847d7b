namespace Hushery.DeviceServices;

/// <summary>A product's price as the native store client has it. The methods are what the bridge calls.</summary>
/// <param name="ItemType">"inapp" or "subs".</param>
/// <param name="Micros">The price in millionths of the currency's unit.</param>
public sealed record NativeSkuDetails(string ItemType, string Sku, string Price, long Micros, string CurrencyCode, string Title = "", string Json = "")
{
    public string GetItemType() => ItemType;
    public string GetSku() => Sku;
    public new string GetType() => ItemType;
    public string GetPrice() => Price;
    public long GetPriceAmountMicros() => Micros;
    public string GetOriginalPrice() => Price;
    public long GetOriginalPriceAmountMicros() => Micros;
    public string GetPriceCurrencyCode() => CurrencyCode;
    public string GetTitle() => Title;
    public string GetDescription() => Title;
    public string GetJson() => Json;
}
