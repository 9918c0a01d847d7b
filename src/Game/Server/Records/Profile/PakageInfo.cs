/*
 * Wraps the list of props in an object of its own; the wrapper is marked ScriptVisible, its rows
 * are not.
 */
using Hushery.Engine;

/// <summary>The props in the backpack.</summary>
[ScriptVisible]
public class PakageInfo
{
    public List<PakageItemData>? prop_list;
}

public class PakageItemData
{
    public int id;
    public string? name;
    public string? resources;
    public int prop_id;
    public int prop_num;
    public int is_read;
    public int expire_time;
    public string? describe;
    public int prop_type;
    public string? discount;
}
