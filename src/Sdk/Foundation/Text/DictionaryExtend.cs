namespace Trelvan.SDK.Foundation;

public static class DictionaryExtend
{
    /// <summary>Copies every entry over, replacing the value of a key that is already there.</summary>
    public static void AddAll<TKey, TValue>(this IDictionary<TKey, TValue> target, IEnumerable<KeyValuePair<TKey, TValue>>? source)
    {
        if (source == null) return;
        foreach (var (key, value) in source) target[key] = value;
    }
}
