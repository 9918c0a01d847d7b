using System.Collections;
using System.Globalization;

/// <summary>
/// Reads parsed JSON: a path of keys through nested maps. The walk ends at the first value that is no map,
/// and at a missing key or a null with the default.
/// </summary>
public static class JSONUtil
{
    public static bool readBool(IDictionary<string, object?> map, string key) =>
        map.TryGetValue(key, out var value) && Convert.ToBoolean(value, CultureInfo.InvariantCulture);

    public static string? readString(IDictionary<string, object?>? map, params string[] keys) => readString(null, map, keys);
    public static string? readString(string? absent, IDictionary<string, object?>? map, params string[] keys) =>
        Follow(map, keys) is { } value ? Convert.ToString(value, CultureInfo.InvariantCulture) : absent;

    public static int readInt(IDictionary<string, object?>? map, params string[] keys) => readInt(0, map, keys);
    public static int readInt(int absent, IDictionary<string, object?>? map, params string[] keys) =>
        Follow(map, keys) is { } value ? Convert.ToInt32(value, CultureInfo.InvariantCulture) : absent;

    public static float readFloat(IDictionary<string, object?>? map, params string[] keys) => readFloat(0, map, keys);
    public static float readFloat(float absent, IDictionary<string, object?>? map, params string[] keys) =>
        Follow(map, keys) is { } value ? Convert.ToSingle(value, CultureInfo.InvariantCulture) : absent;

    public static IList? readList(IDictionary<string, object?>? map, params string[] keys) => readList(null, map, keys);
    public static IList? readList(IList? absent, IDictionary<string, object?>? map, params string[] keys) =>
        Follow(map, keys) is { } value ? (IList)value : absent;

    public static bool readBoolean(IDictionary<string, object?>? map, params string[] keys) => readBoolean(false, map, keys);
    public static bool readBoolean(bool absent, IDictionary<string, object?>? map, params string[] keys)
    {
        // Here a null is passed over: the next key is looked up in the same map.
        foreach (var key in keys)
        {
            if (map == null || !map.TryGetValue(key, out var value))
                return absent;
            if (value is IDictionary<string, object?> inner)
                map = inner;
            else if (value != null)
                return (bool)value;
        }

        return absent;
    }

    public static IDictionary<string, object?>? readDictionary(IDictionary<string, object?>? map, params string[] keys) =>
        readDictionary(null, map, keys);

    /// <summary>The first value that is a map; every key is looked up in the top map.</summary>
    public static IDictionary<string, object?>? readDictionary(
        IDictionary<string, object?>? absent, IDictionary<string, object?>? map, params string[] keys)
    {
        foreach (var key in keys)
        {
            if (map == null || !map.TryGetValue(key, out var value))
                return absent;
            if (value is IDictionary<string, object?> found)
                return found;
        }

        return absent;
    }

    /// <summary>The element when it is a map.</summary>
    public static IDictionary<string, object?>? readDictionary(IList? list, int index) =>
        list is { Count: > 0 } ? list[index] as IDictionary<string, object?> : null;

    public static List<string>? readListString(IDictionary<string, object?> map, string key) =>
        ReadElements(map, key, element => Convert.ToString(element, CultureInfo.InvariantCulture) ?? "");

    public static List<int>? readListInt(IDictionary<string, object?> map, string key) =>
        ReadElements(map, key, element => Convert.ToInt32(element, CultureInfo.InvariantCulture));

    public static List<float>? readListFloat(IDictionary<string, object?> map, string key) =>
        ReadElements(map, key, element => Convert.ToSingle(element, CultureInfo.InvariantCulture));

    private static List<T>? ReadElements<T>(IDictionary<string, object?> map, string key, Func<object?, T> convert)
    {
        if (!map.TryGetValue(key, out var value))
            return null;
        if (value is not IList list)
            throw new InvalidCastException($"The value of '{key}' is no list.");
        return [.. list.Cast<object?>().Select(convert)];
    }

    private static object? Follow(IDictionary<string, object?>? map, string[] keys)
    {
        foreach (var key in keys)
        {
            if (map == null || !map.TryGetValue(key, out var value))
                return null;
            if (value is not IDictionary<string, object?> inner)
                return value;
            map = inner;
        }

        return null;
    }
}
