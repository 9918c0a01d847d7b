using System.Globalization;
using GameCore.UGUI;
using Hushery.Engine;
using UGUI;

/// <summary>What shop, top-up and offers do alike.</summary>
internal static class Storefront
{
    public const int Keys = 1, Diamonds = 2;

    private const int NoShopText = 300, FreeText = 1049;

    public static string Free => CTextManager.Instance.GetText(FreeText);

    public static Sprite? Picture(string name) => ResourceManager.Instance.GetUISprite("ChargeMoneyForm/" + name);

    public static string StorePrice(string? productId) =>
        TrelvanSDKManager.Instance.HasProductList() ? TrelvanSDKManager.Instance.GetItemPrice(productId) : "";

    /// <summary>Null, with a line in the log, for a text that is no number.</summary>
    public static decimal? ReadPrice(string? text, string? product)
    {
        if (decimal.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var price))
            return price;

        Log.Warning($"The price '{text}' of {product} is no number; the pack is left out.");
        return null;
    }

    /// <summary>Hours don't wrap at 24.</summary>
    public static string Clock(int seconds) => $"{seconds / 3600:d2}:{seconds / 60 % 60:d2}:{seconds % 60:d2}";

    public static void ClickTone(UITweenButton _) => AudioManager.Instance.PlayTones(AudioTones.dialog_click);

    /// <summary>Without products nothing can be sold: the player is told, and the answer closes the shop.</summary>
    public static void RequireProducts()
    {
        if (!TrelvanSDKManager.Instance.HasProductList())
            UIAlertMgr.Tell(CTextManager.Instance.GetText(NoShopText), closed: _ => CUIManager.Instance.CloseForm(UIFormName.ChargeMoneyForm));
    }
}
