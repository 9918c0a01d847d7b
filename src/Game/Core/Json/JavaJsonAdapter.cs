/*
 * Looks a member up by key and converts it through its culture-independent text, so a number and
 * the same number in quotes read alike. Absent members give the default; text that is no number
 * throws.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;

/// <summary>Reads a JSON object's members with defaults for absent ones.</summary>
public static class JavaJsonAdapter
{
    /// <summary>
    /// A member holding JSON null is present, so it reads as empty text and not as the default.
    /// </summary>
    public static string optString(JObject data, string key, string absent = "") => data[key] is { } value ? TextOf(value) : absent;

    public static long optLong(JObject data, string key) =>
        data[key] is { } value ? long.Parse(TextOf(value), CultureInfo.InvariantCulture) : 0;

    public static int optInt(JObject data, string key) =>
        data[key] is { } value ? int.Parse(TextOf(value), CultureInfo.InvariantCulture) : 0;

    /// <summary>
    /// Only a JSON true counts: 1 and "true" give false.
    /// </summary>
    public static bool optBoolean(JObject data, string key) => data[key] is JValue { Value: true };

    private static string TextOf(JToken value) =>
        value is JValue plain ? plain.ToString(CultureInfo.InvariantCulture) : value.ToString();
}
