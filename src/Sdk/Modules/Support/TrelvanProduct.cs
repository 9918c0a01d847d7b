namespace Trelvan.SDK.Modules.Support;

/// <summary>A product that can be paid for again, with the store's price. The texts are absent where the store gave none.</summary>
public sealed record TrelvanProduct(string Id, string? Price, string CurrencySymbol, string? CurrencyCode, long PriceAmountMicros);
