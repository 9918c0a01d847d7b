using Hushery.Engine;

/// <summary>The pictures of reactions. They come in numbered sets.</summary>
internal static class Emoji
{
    private const int UsualSet = 999;

    /// <summary>Set 0 is the usual one, and number 0 the first.</summary>
    public static Sprite? Picture(int set, float number) =>
        ResourceManager.Instance.GetUISprite(FormattableString.Invariant($"MetaGames/face_{(set == 0 ? UsualSet : set)}_0{(number == 0 ? 1 : number)}"));
}
