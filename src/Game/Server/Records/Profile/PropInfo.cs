/// <summary>The player's props of one kind.</summary>
public class PropInfo
{
    public List<PropInfoItem>? discount_list;
}

public class PropInfoItem
{
    public int prop_num;
    public string? discount;
    public string? discount_string;
}
