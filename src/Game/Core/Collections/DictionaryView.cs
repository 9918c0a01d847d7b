/*
 * Wraps a dictionary of plain objects and casts each value to TValue on the way out, in the
 * indexer, TryGetValue and the enumerator alike. Derived classes reach the same dictionary through
 * Context and may store other types there; such an entry stays unnoticed until it is read.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

/// <summary>Typed keys over values kept as plain objects. A value of another type fails when it is read.</summary>
public class DictionaryView<TKey, TValue> : IEnumerable where TKey : notnull
{
    protected readonly Dictionary<TKey, object?> Context;

    public DictionaryView() => Context = [];
    public DictionaryView(int capacity) => Context = new(capacity);

    public int Count => Context.Count;
    public Dictionary<TKey, object?>.KeyCollection Keys => Context.Keys;

    public TValue this[TKey key]
    {
        // An absent key throws KeyNotFoundException here; TryGetValue is the way to ask without
        // that.
        get => (TValue)Context[key]!;
        set => Context[key] = value;
    }

    public void Add(TKey key, TValue value) => Context.Add(key, value);
    public void Clear() => Context.Clear();
    public bool ContainsKey(TKey key) => Context.ContainsKey(key);
    public bool Remove(TKey key) => Context.Remove(key);

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value)
    {
        var found = Context.TryGetValue(key, out var stored);
        // The default covers only an absent key. A stored value of another type throws here too,
        // rather than returning false.
        value = found ? (TValue)stored! : default;
        return found;
    }

    public Enumerator GetEnumerator() => new(Context);

    IEnumerator IEnumerable.GetEnumerator() => throw new NotImplementedException();

    public struct Enumerator(Dictionary<TKey, object?> reference) : IDisposable
    {
        private Dictionary<TKey, object?>? Reference = reference;
        private Dictionary<TKey, object?>.Enumerator Iter = reference.GetEnumerator();

        public readonly KeyValuePair<TKey, TValue> Current => new(Iter.Current.Key, (TValue)Iter.Current.Value!);

        public bool MoveNext() => Iter.MoveNext();

        /// <summary>
        /// Needs the dictionary reference, so it works only before Dispose, which drops it.
        /// </summary>
        public void Reset() => Iter = Reference!.GetEnumerator();

        public void Dispose()
        {
            Iter = default;
            Reference = null;
        }
    }
}
