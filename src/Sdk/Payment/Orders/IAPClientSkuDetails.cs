/*
 * Holds what the store tells about one product. Code within the assembly fills the fields; others
 * read them through the getters.
 */
namespace Trelvan.SDK.Modules.Payment;

/// <summary>The store's price of one product.</summary>
public sealed class IAPClientSkuDetails
{
    /// <summary>
    /// The initial empty text applies to the first three alone; the others stay null until filled.
    /// </summary>
    internal string? itemType = "", type = "", json = "", sku, price, originalPrice, priceCurrencyCode, title, description;
    internal long priceAmountMicros, originalPriceAmountMicros;

    /// <summary>Only the App Store gives one.</summary>
    internal string? IOSPriceCurrencyCode { get; init; }

    public string? GetSku() => sku;

    public string? GetPrice() => price;

    public long GetPriceAmountMicros() => priceAmountMicros;

    public string? GetPriceCurrencyCode() => priceCurrencyCode;

    public string? GetIOSPriceCurrencyCode() => IOSPriceCurrencyCode;

    public string? GetOriginalPrice() => originalPrice;

    /// <summary>
    /// Prints the stored json, not the separate fields, so later changes to a price don't show.
    /// </summary>
    public override string ToString() => "SkuDetails:" + json;
}
