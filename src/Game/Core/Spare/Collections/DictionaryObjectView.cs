/*
 * Wraps a DictionaryView whose keys are stored as object, while callers see TKey. Calls are handed
 * on to Context, which boxes nothing itself but receives value-type keys already boxed, and
 * Enumerator casts the keys back on the way out.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

/// <summary>Like <see cref="DictionaryView{TKey, TValue}"/>, with keys kept as plain objects too.</summary>
public class DictionaryObjectView<TKey, TValue> : IEnumerable where TKey : notnull
{
    /// <summary>
    /// Derived classes can reach this directly; a key that is not a TKey would make the cast in
    /// Current fail.
    /// </summary>
    protected readonly DictionaryView<object, TValue> Context;

    public DictionaryObjectView() => Context = [];
    public DictionaryObjectView(int capacity) => Context = new(capacity);

    public int Count => Context.Count;

    public TValue this[TKey key]
    {
        get => Context[key];
        set => Context[key] = value;
    }

    public void Add(TKey key, TValue value) => Context.Add(key, value);
    public void Clear() => Context.Clear();
    public bool ContainsKey(TKey key) => Context.ContainsKey(key);
    public bool Remove(TKey key) => Context.Remove(key);
    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => Context.TryGetValue(key, out value);

    /// <summary>
    /// A foreach over this class binds to this method by name, not through the interface, and so
    /// gets typed pairs.
    /// </summary>
    public Enumerator GetEnumerator() => new(Context);

    IEnumerator IEnumerable.GetEnumerator() => throw new NotImplementedException();

    public struct Enumerator(DictionaryView<object, TValue> reference) : IDisposable
    {
        private DictionaryView<object, TValue>.Enumerator Iter = reference.GetEnumerator();

        public readonly KeyValuePair<TKey, TValue> Current => new((TKey)Iter.Current.Key, Iter.Current.Value);

        public bool MoveNext() => Iter.MoveNext();
        public void Reset() => Iter.Reset();
        public void Dispose() => Iter.Dispose();
    }
}
