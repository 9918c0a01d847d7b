/// <summary>The top-ups offered to a player who lacks something.</summary>
public class Getrecommandmall
{
    public List<mallarrInfo>? data_list;
}

public class mallarrInfo
{
    public int id;
    public int type;
    public string? price;
    public int key_count;
    public int diamond_count;
    public int total_count;
    public string? product_id;
    public string? discount_desc;
    public string? icon_id;
    public int count;
    public int is_double;
}
