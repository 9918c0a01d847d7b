/// <summary>
/// The listeners of one name. A walk sees those present when it starts, less those removed meanwhile.
/// </summary>
internal sealed class ListenerList
{
    // Replaced on every change, never written to: running walks keep the one they started with.
    private Entry[] entries = [];

    public bool IsEmpty => entries.Length == 0;

    public Walk InOrder => new(entries, backward: false);
    public Walk Backward => new(entries, backward: true);

    /// <summary>
    /// Appends without looking for duplicates; a caller that wants none asks Contains first.
    /// </summary>
    public void Add(Delegate listener) => entries = [.. entries, new Entry(listener)];

    public bool Contains(Delegate listener) => IndexOf(listener) >= 0;

    public void RemoveFirst(Delegate listener)
    {
        var index = IndexOf(listener);
        if (index < 0)
            return;

        // Running walks hold older arrays that still contain this entry, so only the flag reaches
        // them. The new array serves later walks.
        entries[index].Removed = true;
        entries = [.. entries.AsSpan(0, index), .. entries.AsSpan(index + 1)];
    }

    public void Clear()
    {
        foreach (var entry in entries)
            entry.Removed = true;
        entries = [];
    }

    /// <summary>
    /// Delegate equality compares target and method, so a new delegate made from the same method
    /// finds the old entry.
    /// </summary>
    private int IndexOf(Delegate listener) => Array.FindIndex(entries, entry => entry.Listener.Equals(listener));

    internal sealed class Entry(Delegate listener)
    {
        public readonly Delegate Listener = listener;
        public bool Removed;
    }

    public struct Walk
    {
        private readonly Entry[] entries;
        private readonly int step;
        private int index;

        internal Walk(Entry[] entries, bool backward)
        {
            this.entries = entries;
            step = backward ? -1 : 1;
            // Starts one step outside the array, as MoveNext steps before it reads. With three
            // entries a backward walk starts at 3 and first visits 2; a forward one starts at -1
            // and first visits 0.
            index = backward ? entries.Length : -1;
        }

        public readonly Delegate Current => entries[index].Listener;

        /// <summary>
        /// Lets foreach run on the walk itself, on a copy with its own position.
        /// </summary>
        public readonly Walk GetEnumerator() => this;

        public bool MoveNext()
        {
            // As an unsigned number -1 is huge, so one comparison covers both ends.
            do
                index += step;
            while ((uint)index < (uint)entries.Length && entries[index].Removed);
            return (uint)index < (uint)entries.Length;
        }
    }
}
