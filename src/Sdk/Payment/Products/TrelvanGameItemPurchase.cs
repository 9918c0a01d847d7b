/*
 * Keeps two sets of prices for one product. CreateFromJsonNew reads the publisher's from the card;
 * PlatformPriceForMobileHelper later writes the store's through the setters. Until then the
 * store's texts are null and its amount is 0. The card's price table is kept as text and parsed
 * only when a currency is asked for, so a malformed entry shows up there and not while the card is
 * read.
 */
using System.Globalization;
using Hushery.Engine;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>The prices of a product: the publisher's from its card, and the store's once the store has answered.</summary>
[ScriptVisible]
public sealed class TrelvanGameItemPurchase
{
    private readonly OrderedDictionary<string, string?> priceRawConfig = [];
    private double usdPrice;
    private string? platformCurrencyPrice, paltformPriceCurrencyCode, platformOriginalCurrencyPrice;
    private long googlePlayPriceAmountMicros;

    internal string? IOSPriceCurrencyCode { get; private set; }

    /// <summary>Raises when "price_usd" is no number.</summary>
    public static TrelvanGameItemPurchase CreateFromJsonNew(JObject card)
    {
        // A missing or null "price_usd" gives 0.
        var prices = new TrelvanGameItemPurchase { usdPrice = (string?)card["price_usd"] is { } usd ? Number(usd) : 0 };
        // A missing table, or one that is no object, counts as empty.
        foreach (var (currency, price) in card["price_cfg"] as JObject ?? [])
        {
            if (price is not JValue)
            {
                Log.Error($"The price in {currency} is no text.");
                // Ends the reading but not the card: entries before the bad one stay, while it and
                // those after it are left out.
                break;
            }
            prices.priceRawConfig[currency] = (string?)price;
        }
        return prices;
    }

    public double GetUsdPrice() => usdPrice;

    public string? GetPlatformCurrencyPrice() => platformCurrencyPrice;

    public void SetPlatformCurrencyPrice(string? value) => platformCurrencyPrice = value;

    /// <summary>The text that the game shows as the price.</summary>
    public string? GetPlatformOriginalCurrencyPrice() => platformOriginalCurrencyPrice;

    public void SetPlatformOriginalCurrencyPrice(string? value) => platformOriginalCurrencyPrice = value;

    public string? GetPlatformPriceCurrencyCode() => paltformPriceCurrencyCode;

    public void SetPlatformPriceCurrencyCode(string? value) => paltformPriceCurrencyCode = value;

    public void SetIOSPriceCurrencyCode(string? value) => IOSPriceCurrencyCode = value;

    public long GetGooglePlayPriceAmountMicros() => googlePlayPriceAmountMicros;

    public void SetGooglePlayPriceAmountMicros(long value) => googlePlayPriceAmountMicros = value;

    /// <summary>
    /// The publisher's price is shown in dollars, whatever currency the store reports.
    /// </summary>
    public TrelvanCurrency.Currency GetCurrency() => TrelvanCurrency.Currency.USD;

    /// <exception cref="KeyNotFoundException">The card has no price in this currency.</exception>
    public double GetPriceByCurrency(TrelvanCurrency.Currency currency) =>
        Number(priceRawConfig.GetValueOrDefault(currency.ToString()) ?? throw new KeyNotFoundException($"The price of {currency} is not found"));

    /// <summary>
    /// Reads the "USD" entry of the price table, not usdPrice, so it raises KeyNotFoundException
    /// when the table has no such entry, even if "price_usd" was given.
    /// </summary>
    public string GetFormattedPrice() => NumberFormatHelper.Format(GetPriceByCurrency(GetCurrency()));

    public string GetCurrencyDisplay() => TrelvanCurrency.GetDisplayName(GetCurrency());

    public override string ToString() => string.Create(CultureInfo.InvariantCulture,
        $"USDPrice:{usdPrice},priceRawConfig:{string.Join(' ', priceRawConfig.Select(x => x.Key + "=" + x.Value))},memo:,thirdPartyId:,"
        + $"googlePlayCurrencyPrice:{platformCurrencyPrice},googlePlayPriceCurrencyCode:{paltformPriceCurrencyCode},"
        + $"googlePlayOriginalCurrencyPrice:{platformOriginalCurrencyPrice},");

    /// <summary>
    /// The invariant culture reads "4.99" alike on a device that writes decimals with a comma.
    /// Thousands separators are not accepted: "1,299.00" raises.
    /// </summary>
    private static double Number(string text) => double.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);
}
