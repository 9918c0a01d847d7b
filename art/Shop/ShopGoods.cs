namespace Hushery.Art;

/// <summary>Keys and diamonds as goods: on task rows, in the shop and on the top-up.</summary>
internal static class ShopGoods
{
    private const string Blue = "62B9EE";

    public static void Make() => Atlas("ChargeMoneyForm",
    [
        new("bg_picture1", 622, 336, 0, () => Stage("1B2350 2C5C9A 62B9EE", "C9EDFF", "24407C")),
        new("bg_picture2", 622, 336, 0, () => Stage("3A1F4E 96284E F2A05A", "FFDF9A", "5E2450")),
        .. Packs.Diamonds.Select((draw, i) => new Part($"bg_icon{i + 1}_03", Packs.Width, Packs.Height, 0, draw)),
        .. Packs.Keys.Select((draw, i) => new Part($"bg_icon_{i + 1}_03", Packs.Width, Packs.Height, 0, draw)),
        new("icon_1", 64, 64, 0, Currencies.Diamond),
        new("icon_3", 64, 64, 0, Currencies.Key),
        new("icon_dimonType", 64, 64, 0, Currencies.Diamond),
        new("icon_keyType", 64, 64, 0, Heaps.EdgedKey),
        new("bg_iap_dimon", 304, 176, 0, () => Wash(Blue)),
        new("bg_iap_key", 304, 176, 0, () => Wash("F2905A")),
        .. Packs.Diamonds.Select((draw, i) => Small($"dimon{i + 1}", draw)),
        .. Packs.Keys.Select((draw, i) => Small($"key{i + 1}", draw)),
    ]);

    /// <summary>Coloured light on the left end of a cell.</summary>
    public static void Wash(string tint) => Within("M32 0 H304 V176 H32 A32 32 0 0 1 0 144 V32 A32 32 0 0 1 32 0Z", () =>
    {
        Box(0, 0, 304, 176, $">{Night}/55 {Night}/25 {Night}/0");
        Halo(104, 104, 170, tint + "/70");
        Star(26, 44, 6, Colour(Cream, 0.7));
        Star(184, 30, 5, Colour(Cream, 0.5));
    });

    private static Part Small(string name, Action draw) => new(name, 84, 76, 0, () => At(0, 0, draw, 0.42f));

    // The head of the top-up's card: an evening sky over hills.
    private static void Stage(string sky, string light, string hills) => Within("M0 336 V32 A32 32 0 0 1 32 0 H590 A32 32 0 0 1 622 32 V336Z", () =>
    {
        Box(0, 0, 622, 336, sky);
        Seed(4);
        Scatter(46, 0, 0, 622, 220, () => Disc(0, 0, Any(0.7f, 1.8f), $"{Cream}/{(int)Any(30, 90)}"));
        Halo(311, 220, 270, light + "/55");
        Flat("M0 236 Q70 196 150 244 T320 270 T480 236 T622 222 V336 H0Z", hills + "/45");
        Flat("M0 280 Q90 246 190 284 T420 286 T622 262 V336 H0Z", hills + "/80");
        Flat("M0 336 V322 Q311 250 622 322 V336Z", $"{hills} {Night}");
    });
}
