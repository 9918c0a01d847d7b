using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Trelvan.SDK.Foundation;

public static class JObjectExtend
{
    public static bool IsNull(this JObject value, string key) => value[key] is not { Type: not JTokenType.Null };

    public static string ToSimpleString(this JObject value) => value.ToString(Formatting.None);

    /// <summary>A number, or a text that holds one; 0 when there is none.</summary>
    public static int GetInt(this JObject value, string key)
    {
        try
        {
            return (int)value[key]!;
        }
        catch (Exception e)
        {
            LogUnreadable(key, e);
            return 0;
        }
    }

    public static string[]? GetStringArray(this JObject value, string key) => GetArray(value, key, x => (string?)x ?? "");

    public static int[]? GetIntArray(this JObject value, string key) => GetArray(value, key, x => (int)x);

    /// <summary>The member as text. Raises when it is missing, so that an incomplete reply counts as unreadable.</summary>
    internal static string Require(this JToken value, string key) =>
        (string?)value.Member(key) ?? throw new FormatException($"The member '{key}' is null.");

    /// <summary>A member that must be there, though it may be null.</summary>
    internal static JToken Member(this JToken value, string key) => value[key] ?? throw new FormatException($"The member '{key}' is missing.");

    private static T[]? GetArray<T>(JObject value, string key, Func<JToken, T> convert)
    {
        var items = new List<T>();
        try
        {
            foreach (var item in (JArray)value[key]!) items.Add(convert(item));
        }
        catch (Exception e)
        {
            LogUnreadable(key, e);
        }
        return items.Count == 0 ? null : [.. items];
    }

    // The failure's message would quote the value.
    private static void LogUnreadable(string key, Exception e) =>
        UniformLogger.Info("JObjectExtend", $"'{key}' can't be read: {e.GetType().Name}");
}
