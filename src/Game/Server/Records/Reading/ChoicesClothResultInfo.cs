/// <summary>The balances after clothes were chosen.</summary>
public class ChoicesClothResultInfo : IHoldsTotals
{
    public int user_key;
    public int user_diamond;

    Totals IHoldsTotals.Totals => new(user_key, user_diamond);
}
