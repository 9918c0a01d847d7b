using Hushery.Engine;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>Reads the native store client's prices.</summary>
public static class IAPClientSkuDetailsHelper
{
    public static IAPClientSkuDetails Map(NativeHandle native) => new()
    {
        itemType = native.Call<string>("getItemType"),
        sku = native.Call<string>("getSku"),
        type = native.Call<string>("getType"),
        price = native.Call<string>("getPrice"),
        priceAmountMicros = native.Call<long>("getPriceAmountMicros"),
        originalPrice = native.Call<string>("getOriginalPrice"),
        originalPriceAmountMicros = native.Call<long>("getOriginalPriceAmountMicros"),
        priceCurrencyCode = native.Call<string>("getPriceCurrencyCode"),
        title = native.Call<string>("getTitle"),
        description = native.Call<string>("getDescription"),
        json = native.Call<string>("getJson"),
    };

    public static List<IAPClientSkuDetails> MapToList(NativeHandle? list)
    {
        List<IAPClientSkuDetails> details = [.. list?.Elements().Select(Map) ?? []];
        UniformLogger.Info(nameof(IAPClientSkuDetailsHelper), "size:" + details.Count);
        return details;
    }
}
