namespace Hushery.Art;

/// <summary>The shop's packs, from a handful to a chest.</summary>
internal static class Packs
{
    public const int Width = 200, Height = 176;

    public static readonly Action[] Diamonds = [FewGems, GemHeap, GemPurse, GemChest], Keys = [FewKeys, KeyPurse, KeyChest];

    /// <summary>A diamond by its middle.</summary>
    public static void Gem(float x, float y, float size, float degrees = 0) => Lay(x, y, size, degrees, Currencies.Diamond);

    /// <summary>A key by its middle. Unturned it stands on its bit.</summary>
    public static void Key(float x, float y, float size, float degrees = 0) => Lay(x, y, size, degrees + 45, Heaps.EdgedKey);

    private static void Lay(float x, float y, float size, float degrees, Action draw) =>
        Raised(2, () => At(x, y, () => At(-32, -32, draw), size / 64, degrees));

    private static void FewGems()
    {
        Shadow(100, 138, 56, 7);
        Gem(62, 118, 46, -32);
        Gem(140, 120, 40, 36);
        Gem(100, 100, 86);
        Sparkles(54, 62, 150, 78);
    }

    private static void GemHeap()
    {
        Shadow(100, 148, 76, 8);
        Gem(100, 62, 62);
        Gem(72, 94, 56, -18);
        Gem(130, 94, 56, 20);
        Gem(46, 128, 50, -34);
        Gem(156, 129, 48, 36);
        Gem(80, 128, 52, -8);
        Gem(121, 127, 56, 10);
        Sparkles(44, 64, 156, 50);
    }

    private static void GemPurse()
    {
        Purse("E0587A 96284E", () =>
        {
            Gem(100, 38, 48);
            Gem(74, 54, 42, -26);
            Gem(127, 54, 42, 26);
            Gem(100, 64, 40, 8);
        });
        Gem(46, 140, 42, -30);
        Gem(146, 138, 48, 22);
        Gem(172, 149, 28, 50);
        Sparkles(40, 70, 162, 44);
    }

    private static void GemChest()
    {
        Chest(2, () =>
        {
            Gem(0, -84, 36);
            Gem(-21, -71, 32, -22);
            Gem(22, -71, 32, 24);
            Gem(-36, -56, 27, -34);
            Gem(36, -56, 27, 30);
            Gem(-11, -58, 30, -6);
            Gem(13, -57, 28, 12);
        });
        Gem(34, 144, 42, -30);
        Gem(62, 155, 26, 20);
        Gem(164, 144, 44, 26);
    }

    private static void FewKeys()
    {
        Shadow(100, 152, 48, 6);
        Key(68, 94, 78, 38);
        Key(132, 94, 78, -38);
        Key(100, 104, 88);
        Line("M100 78 A22 22 0 0 1 100 34 A22 22 0 0 1 112 74", "F07A96 " + Rose, 6);
        Sparkles(48, 50, 158, 58);
    }

    private static void KeyPurse()
    {
        Purse("4FA8C4 2C6794", () =>
        {
            Key(74, 56, 58, -28);
            Key(127, 56, 58, 28);
            Key(100, 48, 64);
        });
        Key(146, 146, 54, 78);
        Sparkles(40, 84, 164, 60);
    }

    private static void KeyChest()
    {
        Chest(1, () =>
        {
            // Gold doesn't show against the chest's own light.
            Box(-41, -93, 82, 44, "1B2350/85 2C5C9A/70", 10);
            Key(-31, -60, 38, -36);
            Key(31, -60, 38, 36);
            Key(-15, -69, 40, -16);
            Key(16, -69, 40, 18);
            Key(0, -76, 44);
        });
        Key(42, 148, 52, -72);
        Key(158, 147, 54, 70);
    }

    private static void Purse(string cloth, Action contents)
    {
        Shadow(100, 158, 62, 7);
        Oval(100, 66, 45, 11, Night);
        contents();
        Flat("M72 90 C34 122 38 160 76 160 H124 C162 160 166 122 128 90Z", cloth);
        Flat("M54 64 Q76 80 100 77 Q124 80 146 64 Q142 82 128 94 H72 Q58 82 54 64Z", cloth);
        Line("M78 104 Q62 122 62 140", Cream + "/35", 4);
        Line("M122 104 Q134 122 134 142", Night + "/20", 4);
        Line("M71 92 Q100 102 129 92 M100 98 Q92 108 90 120 M100 98 Q110 106 112 117", "FFDF9A DE9438", 5);
        Disc(100, 98, 6, "FFDF9A DE9438");
    }

    // All ranks come out equally large.
    private static void Chest(int rank, Action treasure) =>
        At(100, 158, () => At(-64, -120, () => Chests.Holding(rank, treasure)), 1.36f / (0.92f + 0.09f * rank));

    private static void Sparkles(float x, float y, float otherX, float otherY)
    {
        Star(x, y, 10, Colour(White));
        Star(otherX, otherY, 7, Colour(White));
    }
}
