/// <summary>The state of the shop's free reward.</summary>
public class MallAwardStatus
{
    public int finish;
    public int diamond;
    public int key;
    public int last_receive_time;
    public int countdown;
    public ItemInfo[]? item_list;
}

public class ItemInfo
{
    public int id;
    public int num;
    public string? name;
}
