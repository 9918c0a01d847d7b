namespace Hushery.Engine;

/// <summary>
/// Positions of the items of a long list from their sizes, kept in blocks so that a changed size costs one block
/// and not the whole list. An item that was never measured counts the default size.
/// </summary>
public sealed class ItemPositions(float defaultSize)
{
    private const int BlockSize = 100;
    private const int LazyBlocks = 2;

    private float[] sizes = [];
    private Block[] blocks = [];
    private int dirtyBlocks;
    private bool startsAreStale;

    private struct Block
    {
        public float Start, Size;
        public bool Dirty;
    }

    private int BlockCount => (Count + BlockSize - 1) / BlockSize;

    public int Count { get; private set; }

    public float Total
    {
        get
        {
            Update();
            if (Count == 0)
                return 0;
            ref var last = ref blocks[BlockCount - 1];
            return last.Start + last.Size;
        }
    }

    /// <summary>Items that stay keep their sizes; new ones start unmeasured.</summary>
    public void SetCount(int count)
    {
        count = Math.Max(count, 0);
        if (count == Count)
            return;
        var kept = Math.Min(count, Count);
        if (count > sizes.Length)
        {
            Array.Resize(ref sizes, Math.Max(count, sizes.Length * 2));
            Array.Resize(ref blocks, (sizes.Length + BlockSize - 1) / BlockSize);
        }
        if (count > kept)
            Array.Fill(sizes, defaultSize, kept, count - kept);
        Count = count;
        dirtyBlocks = 0;
        for (var b = 0; b < BlockCount; b++)
        {
            if ((b + 1) * BlockSize > kept)
                blocks[b].Dirty = true;
            if (blocks[b].Dirty)
                dirtyBlocks++;
        }
        startsAreStale = true;
    }

    public void SetSize(int index, float size)
    {
        if ((uint)index >= (uint)Count)
            throw new ArgumentOutOfRangeException(nameof(index), index, $"The list has {Count} items.");
        if (sizes[index] == size)
            return;
        sizes[index] = size;
        ref var block = ref blocks[index / BlockSize];
        if (block.Dirty)
            return;
        block.Dirty = true;
        dirtyBlocks++;
    }

    /// <summary>The sum of the sizes before the item.</summary>
    public float StartOf(int index)
    {
        if ((uint)index >= (uint)Count)
            throw new ArgumentOutOfRangeException(nameof(index), index, $"The list has {Count} items.");
        Update();
        var start = blocks[index / BlockSize].Start;
        for (var i = index / BlockSize * BlockSize; i < index; i++)
            start += sizes[i];
        return start;
    }

    /// <summary>The item whose span holds the position. The end of the list belongs to its last item.</summary>
    public bool TryFind(float position, out int index, out float start)
    {
        (index, start) = (-1, 0);
        if (!(position >= 0 && position <= Total) || Count == 0)
            return false;

        int low = 0, high = BlockCount - 1;
        while (low < high)
        {
            var middle = (low + high + 1) / 2;
            if (blocks[middle].Start <= position)
                low = middle;
            else
                high = middle - 1;
        }
        start = blocks[low].Start;
        var last = Math.Min((low + 1) * BlockSize, Count) - 1;
        for (index = low * BlockSize; index < last && start + sizes[index] <= position; index++)
            start += sizes[index];
        return true;
    }

    /// <summary>Brings a few changed blocks up to date, so that the next question finds less to do.</summary>
    public void UpdateLazily() => UpdateBlocks(LazyBlocks);

    private void Update()
    {
        UpdateBlocks(int.MaxValue);
        if (!startsAreStale)
            return;
        startsAreStale = false;
        var start = 0f;
        for (var b = 0; b < BlockCount; b++)
        {
            blocks[b].Start = start;
            start += blocks[b].Size;
        }
    }

    private void UpdateBlocks(int most)
    {
        for (var b = 0; dirtyBlocks > 0 && most > 0; b++)
        {
            if (!blocks[b].Dirty)
                continue;
            var size = 0f;
            for (var i = b * BlockSize; i < Math.Min((b + 1) * BlockSize, Count); i++)
                size += sizes[i];
            blocks[b].Size = size;
            blocks[b].Dirty = false;
            startsAreStale = true;
            dirtyBlocks--;
            most--;
        }
    }
}
