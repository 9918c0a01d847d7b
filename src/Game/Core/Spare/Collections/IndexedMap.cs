/*
 * Keeps the values in a list in the order they came, and a dictionary from each key to its value's
 * place in that list. Add and Clear change both, because the dictionary's numbers are right only
 * while the two grow and empty together. Lookups by key go through the dictionary to the list, and
 * GetValueByIndex goes straight to the list.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Framework;

/// <summary>A map that keeps the order of insertion and the first value of each key. Entries can't be taken out.</summary>
public class IndexedMap<TKey, TValue> : IDictionary<TKey, TValue> where TKey : notnull
{
    private readonly List<TValue> m_List = [];
    private readonly Dictionary<TKey, int> m_Dictionary = [];

    public TValue this[TKey key]
    {
        // A missing key reads as the type's default, such as null or 0; TryGetValue tells it from
        // a stored default.
        get => TryGetValue(key, out var value) ? value : default!;
        set => Add(key, value);
    }

    public int Count => m_Dictionary.Count;
    public bool IsReadOnly => false;
    public ICollection<TKey> Keys => m_Dictionary.Keys;
    public ICollection<TValue> Values => throw new NotImplementedException();

    public void Add(TKey key, TValue value)
    {
        // The list's length before adding is the new value's index: the third key gets 2. For a
        // known key TryAdd fails, and the list must not grow either.
        if (m_Dictionary.TryAdd(key, m_List.Count))
            m_List.Add(value);
    }

    public bool ContainsKey(TKey key) => m_Dictionary.ContainsKey(key);

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value)
    {
        var found = m_Dictionary.TryGetValue(key, out var index);
        value = found ? m_List[index] : default;
        return found;
    }

    public TValue GetValueByIndex(int index) => m_List[index];

    public void Clear()
    {
        m_List.Clear();
        m_Dictionary.Clear();
    }

    public void Add(KeyValuePair<TKey, TValue> item) => throw new NotImplementedException();
    public bool Contains(KeyValuePair<TKey, TValue> item) => throw new NotImplementedException();
    public void CopyTo(KeyValuePair<TKey, TValue>[] array, int arrayIndex) => throw new NotImplementedException();
    public bool Remove(TKey key) => throw new NotImplementedException();
    public bool Remove(KeyValuePair<TKey, TValue> item) => throw new NotImplementedException();
    public IEnumerator<KeyValuePair<TKey, TValue>> GetEnumerator() => throw new NotImplementedException();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
