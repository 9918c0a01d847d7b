using Hushery.Engine;

/// <summary>The traits that the player's choices gave in a book.</summary>
[ScriptVisible]
public class BookPropertyMap
{
    public List<BookPropertyItemInfo>? trait2_arr;
}

public class BookPropertyItemInfo
{
    public int stamp_key;
    public int stamp_val;
}
