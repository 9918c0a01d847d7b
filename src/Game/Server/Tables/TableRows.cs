/// <summary>All rows of a fixed table, in its order.</summary>
public abstract class TableRows<T> : IProtoMessage where T : IProtoMessage, new()
{
    public readonly List<T> items = [];

    public void ReadField(int number, ref ProtoReader reader)
    {
        if (number == 1)
            items.Add(reader.Message<T>());
    }
}
