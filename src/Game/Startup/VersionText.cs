using System.Globalization;

/// <summary>Compares versions by their first three numbers.</summary>
public static class VersionText
{
    /// <summary>False also when one of them doesn't have three numbers.</summary>
    public static bool IsHigher(string? version, string? than) =>
        TryRead(version, out var left) && TryRead(than, out var right) && left.CompareTo(right) > 0;

    private static bool TryRead(string? version, out (int Major, int Minor, int Patch) numbers)
    {
        numbers = default;
        var fields = (version ?? "").Split('.');
        return fields.Length >= 3
            && TryReadNumber(fields[0], out numbers.Major) && TryReadNumber(fields[1], out numbers.Minor) && TryReadNumber(fields[2], out numbers.Patch);
    }

    private static bool TryReadNumber(string field, out int number) =>
        int.TryParse(field, NumberStyles.None, CultureInfo.InvariantCulture, out number);
}
