/// <summary>A list that its holder may only read.</summary>
public readonly struct ReadonlyContext<T>(List<T> reference)
{
    private readonly List<T>? Reference = reference;

    /// <summary>
    /// False for a default context, which skips the constructor; Count, the indexer and
    /// GetEnumerator then throw on the null list.
    /// </summary>
    public bool isValidReference => Reference != null;
    public int Count => Reference!.Count;
    public T this[int index] => Reference![index];

    public Enumerator GetEnumerator() => new(Reference!);

    public struct Enumerator(List<T> reference) : IDisposable
    {
        private List<T>? Reference = reference;
        private List<T>.Enumerator IterReference = reference.GetEnumerator();

        public readonly T Current => IterReference.Current;

        public bool MoveNext() => IterReference.MoveNext();

        /// <summary>
        /// Begins again on the list as it is now. After Dispose there is no list left, and this
        /// throws.
        /// </summary>
        public void Reset() => IterReference = Reference!.GetEnumerator();

        public void Dispose()
        {
            IterReference = default;
            Reference = null;
        }
    }
}

public static class ReadonlyContextExtension
{
    public static void AddRange<T>(this List<T> list, ReadonlyContext<T> context)
    {
        // The context must not wrap the target list itself: the first Add would change it, and the
        // next MoveNext would throw.
        foreach (var item in context)
            list.Add(item);
    }
}
