/*
 * Joins logins into one text and splits a part back into its fields. Write keeps a fixed order,
 * with the player as a fifth part only when there is one. Separators within a field are escaped
 * before joining, so a reader can split at "^" first, then hand a part to Fields or a lone field
 * to Unescape.
 */
using System.Globalization;

/// <summary>The text in which logins are saved: parts with "^" between, of fields with "_" between.</summary>
internal static class SavedLogin
{
    private const char Escaped = '\u0001';

    public static string Write(ThirdLoginData logins, string token, HwUserInfo? player)
    {
        List<string> parts =
        [
            Part(logins.FaceBookLoginInfo),
            Part(logins.GoogleLoginInfo),
            logins.LastLoginChannel.ToString(CultureInfo.InvariantCulture),
            Escape(token),
        ];
        if (player != null)
            parts.Add(Join(player.playerId, player.playerLevel.ToString(CultureInfo.InvariantCulture), player.displayName, player.gameAuthSign, player.ts));
        return string.Join('^', parts);
    }

    public static string[] Fields(string part) => Array.ConvertAll(part.Split('_'), Unescape);

    /// <summary>Also reads a field that was saved as it is.</summary>
    public static string Unescape(string field) => field.StartsWith(Escaped) ? Uri.UnescapeDataString(field[1..]) : field;

    /// <summary>
    /// The empty part for a missing login keeps those after it in their places.
    /// </summary>
    private static string Part(LoginDataInfo? login) =>
        login == null ? "" : Join(login.UserId, login.Token, login.Email, login.UserName, login.UserImageUrl);

    private static string Join(params string?[] fields) => string.Join('_', fields.Select(Escape));

    /// <summary>
    /// EscapeDataString leaves "_" alone, hence the extra Replace: "a_b" becomes the mark and
    /// "a%5Fb". A field that holds the mark itself is escaped too, so Unescape can't mistake it.
    /// Null is saved as empty.
    /// </summary>
    private static string Escape(string? field) =>
        field.AsSpan().ContainsAny('_', '^', Escaped) ? Escaped + Uri.EscapeDataString(field!).Replace("_", "%5F") : field ?? "";
}
