/// <summary>The chests and what is in them.</summary>
public class Getboxlist
{
    public List<boxarr>? boxarr;
}

public class boxarr
{
    public int box_id;
    public int star_count;
    public int bkey_qty;
    public int diamond_qty;
}
