namespace Hushery.LocalServices;

/// <summary>Who wrote a comment or a live comment, as others see him.</summary>
/// <param name="Player">Null for a seeded text.</param>
/// <param name="Face">1 to 3.</param>
internal sealed record Author(int? Player, string Name, int Face)
{
    private const int LongestText = 200;

    public static Author Of(Player player) => new(player.Id, player.Nickname, player.Face);

    /// <summary>Whether a trimmed text may be posted. An emoji counts as one character.</summary>
    public static bool MayPost(string text) => text.EnumerateRunes().Count() is > 0 and <= LongestText;

    /// <summary>The call's text, trimmed. Refuses one that is empty or too long.</summary>
    public static string TextOf(ServiceCall call) =>
        call.Text("content").Trim() is var text && MayPost(text)
            ? text
            : throw new Refusal(400, $"Please write between 1 and {LongestText} characters.");
}
