/// <summary>The shop's free reward, collected.</summary>
public class MallAward
{
    public int finish;
    public int diamond;
    public int key;
    public int last_receive_time;
    public int countdown;
    public ReceiveMallAwardResultInfo? user_info;
    public MallAwardItemInfo[]? item_list;
}

public class MallAwardItemInfo
{
    public int id;
    public int num;
    public string? name;
    public ItemInfo[]? item_list;
}

public class ReceiveMallAwardResultInfo
{
    public int bkey;
    public int diamond;
    public int leaf;
}
