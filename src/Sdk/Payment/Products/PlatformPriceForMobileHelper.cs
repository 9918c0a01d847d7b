/*
 * Copies store details into products by comparing the store's SKU with the product id. Each
 * product of that id is updated in place, so holders of the same objects see the prices too.
 * Products without a matching detail keep their values, and a null product list is skipped.
 */
namespace Trelvan.SDK.Modules.Payment;

public static class PlatformPriceForMobileHelper
{
    /// <summary>Writes the store's prices into the products of the same id.</summary>
    public static void FillGooglePlayPrice(List<IAPClientSkuDetails> details, List<TrelvanGameItem>? items)
    {
        foreach (var detail in details)
        {
            foreach (var item in items?.Where(item => item.GetId() == detail.GetSku()) ?? [])
            {
                var prices = item.GetPurchase();
                prices.SetPlatformCurrencyPrice(detail.GetPrice());
                prices.SetPlatformPriceCurrencyCode(detail.GetPriceCurrencyCode());
                prices.SetIOSPriceCurrencyCode(detail.GetIOSPriceCurrencyCode());
                prices.SetGooglePlayPriceAmountMicros(detail.GetPriceAmountMicros());
                prices.SetPlatformOriginalCurrencyPrice(detail.GetOriginalPrice());
            }
        }
    }
}
