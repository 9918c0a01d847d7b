namespace Hushery.Art;

/// <summary>Keys and diamonds as goods: on task rows and in the shop.</summary>
internal static class ShopGoods
{
    public static void Make() => Atlas("ChargeMoneyForm",
        new("icon_1", 64, 64, 0, Currencies.Diamond),
        new("icon_3", 64, 64, 0, Currencies.Key));
}
