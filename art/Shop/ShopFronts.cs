namespace Hushery.Art;

/// <summary>What the templates of shop, top-up and offers show by themselves.</summary>
internal static class ShopFronts
{
    private const string Gold = "FFDF9A F2B65A DE9438";

    public static void Make()
    {
        Sheet("content/UI/Resident/UI/Shop/Market",
            new("stall", 686, 248, 0, Stall),
            new("freeWash", 304, 176, 0, () => ShopGoods.Wash("E0587A")),
            new("screen", 200, 176, 0, Screen),
            new("lit", 90, 90, 44, DailyRewards.LitButton),
            new("idle", 90, 90, 44, DailyRewards.IdleButton));
        Sheet("content/UI/Resident/UI/Shop/Treasures",
            new("gems", 300, 264, 0, () => At(0, 0, Packs.Diamonds[2], 1.5f)),
            new("keys", 300, 264, 0, () => At(0, 0, Packs.Keys[1], 1.5f)),
            new("rays", 224, 224, 0, DailyRewards.Rays),
            new("seal", 128, 128, 0, Seal));
        Sheet("content/UI/Resident/UI/Shop/Gift", new Part("gift", 686, 384, 0, Gift));
    }

    private static string Card(int height) =>
        $"M32 0 H654 A32 32 0 0 1 686 32 V{height - 32} A32 32 0 0 1 654 {height} H32 A32 32 0 0 1 0 {height - 32} V32 A32 32 0 0 1 32 0Z";

    // A lit stall in a sleeping town. The left half stays dark, for words.
    private static void Stall() => Within(Card(248), () =>
    {
        Box(0, 0, 686, 248, "2E2458 4A3A78 8A4A80");
        Seed(11);
        Scatter(50, 0, 0, 686, 150, () => Disc(0, 0, Any(0.6f, 1.5f), $"{Cream}/{(int)Any(20, 70)}"));
        for (float x = -8; x < 686; x += 46)
            House(x, Any(206, 226));
        Halo(526, 150, 240, Amber + "/60");
        At(526, 0, Booth);
        Lamps();
    });

    private static void House(float x, float eaves)
    {
        Flat($"M{x} 248 V{eaves} l24 -13 l24 13 V248Z", "2E2250");
        if (Any(0, 1) > 0.3f)
            Box(x + Any(10, 30), eaves + 6, 7, 10, Amber + "/85", 2);
    }

    private static void Booth()
    {
        Box(-116, 80, 232, 130, "5E2450 C8684A FFC878");
        Halo(0, 170, 110, "FFF1C4/80");
        BothSides(() => Box(112, 70, 9, 178, ">C47A4A 8A4A30"));
        Line("M84 96 V116 M-84 96 V112", Cream + "/70", 1.5f);
        Packs.Key(84, 134, 38);
        Packs.Gem(-84, 124, 28);
        At(-64, 102, Packs.Diamonds[3], 0.64f);
        At(-122, 152, Packs.Diamonds[1], 0.34f);
        At(54, 148, Packs.Keys[1], 0.35f);
        Box(-122, 208, 244, 40, "8A4A30 4E2838");
        for (var x = -82; x < 120; x += 41)
            Line($"M{x} 214 V248", Night + "/30", 2);
        Raised(3, () => Box(-134, 202, 268, 12, "E8A868 B06A40", 6));
        Raised(5, Awning);
    }

    private static void Awning()
    {
        const int stripes = 7;
        const float top = 30, bottom = 40;
        for (var i = 0; i < stripes; i++)
        {
            var (place, isRose) = (i - stripes / 2f, i % 2 == 0);
            Flat($"M{place * top} 28 h{top} L{(place + 1) * bottom} 74 h{-bottom}Z", isRose ? "A82C50 E0587A" : "D9C8D8 " + Cream);
            Flat($"M{place * bottom} 73.5 h{bottom} v6 a20 18 0 0 1 {-bottom} 0Z", isRose ? Rose + " A82C50" : "F0E2E0 D9C8D8");
        }
        Box(-111, 22, 222, 9, Gold, 4.5f);
    }

    private static void Lamps()
    {
        Line("M0 10 Q208 54 416 26", Night + "/80", 2);
        for (var t = 0.07f; t < 0.95f; t += 0.12f)
        {
            var (x, y) = (416 * t, 15 + 88 * t - 72 * t * t);
            Halo(x, y, 22, Amber + "/60");
            Oval(x, y, 4, 5.5f, "FFF1C4 " + Amber);
        }
    }

    // A small screen with a play sign; the award's own picture stands before its lower right corner.
    private static void Screen()
    {
        Shadow(96, 146, 58, 7);
        At(92, 86, () =>
        {
            Raised(4, () => Box(-60, -46, 120, 92, Cream + " D9C8D8", 20));
            Box(-52, -38, 104, 76, "8E78D8 4A3A78", 13);
            Flat("M-52 12 V-25 Q-52 -38 -39 -38 H14Z", White + "/16");
            Flat("M-11 -17 L18 0 L-11 17Z", Cream);
            Line("M-11 -17 L18 0 L-11 17Z", Cream, 6);
        }, degrees: -7);
        Star(166, 52, 9, Colour(White));
    }

    private static void Seal() => At(64, 62, () =>
    {
        Raised(4, () =>
        {
            Around(14, () => Disc(0, -45, 11, Rose));
            Disc(0, 0, 48, Rose);
        });
        Ring(0, 0, 42, "FFDF9A", 2.5f);
    });

    // An opened present. The right half stays dark, for words.
    private static void Gift() => Within(Card(384), () =>
    {
        Box(0, 0, 686, 384, ">B8345C 642C68 3C2E6A");
        At(-106, -90, DailyRewards.Rays, 2.5f);
        Halo(174, 190, 190, "FFDF9A/55");
        Seed(7);
        Scatter(26, 12, 12, 320, 300, () => At(0, 0, () => Box(-4, -2, 8, 4, OneOf(Amber, Cream, "7FCBF5", "F07A96") + "/85", 2), degrees: Any(0, 180)));
        At(174, 340, Present);
        Star(52, 170, 13, Colour(White));
        Star(296, 196, 9, Colour(White));
    });

    private static void Present()
    {
        Shadow(0, 0, 112, 11);
        Packs.Key(52, -152, 88, 26);
        Packs.Gem(-54, -138, 66, -24);
        Packs.Gem(-4, -158, 84, -4);
        Packs.Gem(26, -124, 52, 18);
        Box(-88, -124, 176, 124, Cream + " D9C8E4", 12);
        Box(-88, -124, 176, 12, Violet + "/14", 6);
        Box(-17, -124, 34, 124, Gold);
        At(-6, -240, Lid, degrees: -13);
        Packs.Gem(-104, -20, 54, -28);
        Packs.Key(92, -14, 66, 76);
    }

    private static void Lid() => Raised(5, () =>
    {
        BothSides(() =>
        {
            Flat("M0 -14 C20 -70 76 -62 62 -28 Q52 -12 0 -14Z", Gold);
            Flat("M12 -20 C28 -46 52 -46 46 -30 Q38 -21 12 -20Z", "B0702C");
        });
        Box(-100, -16, 200, 36, White + " " + Mist, 10);
        Box(-18, -16, 36, 36, Gold);
        Box(-14, -32, 28, 22, Gold, 9);
    });
}
