namespace Hushery.DeviceServices;

/// <summary>A list as native code has it.</summary>
public sealed class NativeList
{
    private readonly List<object?> items;

    public NativeList() => items = [];

    public NativeList(IEnumerable<object?> items) => this.items = [.. items];

    public IReadOnlyList<object?> Items => items;

    public int Size() => items.Count;

    public object? Get(int index) => items[index];

    public void Add(object? item) => items.Add(item);
}
