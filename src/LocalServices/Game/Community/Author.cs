namespace Hushery.LocalServices;

/// <summary>Who wrote a comment or a live comment, as others see him.</summary>
/// <param name="Player">Null for a seeded text.</param>
/// <param name="Face">1 to 3.</param>
internal sealed record Author(int? Player, string Name, int Face)
{
    /// <summary>As long as the client's fields allow.</summary>
    public const int LongestComment = 200, LongestLiveComment = 60;

    public static Author Of(Player player) => new(player.Id, player.Nickname, player.Face);

    /// <summary>Whether a trimmed text may be posted: one line, in which an emoji counts as one character.</summary>
    public static bool MayPost(string text, int longest) =>
        text.EnumerateRunes().Count() is > 0 and var length && length <= longest && !text.Any(char.IsControl);

    /// <summary>The call's text, trimmed. Refuses one that may not be posted.</summary>
    public static string TextOf(ServiceCall call, int longest) =>
        call.Text("content").Trim() is var text && MayPost(text, longest)
            ? text
            : throw new Refusal(400, $"Please write one line of 1 to {longest} characters.");
}
