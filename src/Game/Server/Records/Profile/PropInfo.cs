using Hushery.Engine;

/// <summary>The player's props of one kind.</summary>
[ScriptVisible]
public class PropInfo
{
    public List<PropInfoItem>? discount_list;
}

[ScriptVisible]
public class PropInfoItem
{
    public int prop_num;
    public string? discount;
    public string? discount_string;
}
