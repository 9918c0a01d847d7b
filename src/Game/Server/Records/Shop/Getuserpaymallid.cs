/// <summary>The products that the player has bought before.</summary>
public class Getuserpaymallid
{
    public List<int>? ids;

    /// <summary>1 opens the form of the first top-up.</summary>
    public int first_recharge_tips;
}
