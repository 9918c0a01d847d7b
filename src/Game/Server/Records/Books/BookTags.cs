using System.Globalization;

/// <summary>A book's tags come as numbers with commas between.</summary>
internal static class BookTags
{
    /// <summary>Sets bit n modulo 64 for each number n, and passes over what is no number.</summary>
    public static long Flags(string? tags)
    {
        var flags = 0L;
        foreach (var piece in (tags ?? "").Split(','))
        {
            if (int.TryParse(piece, CultureInfo.InvariantCulture, out var tag))
                flags |= 1L << (tag & 63);
        }

        return flags;
    }
}
