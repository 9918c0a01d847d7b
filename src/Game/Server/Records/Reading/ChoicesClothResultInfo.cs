/// <summary>The balances after clothes were chosen.</summary>
public class ChoicesClothResultInfo
{
    public int user_key;
    public int user_diamond;
}
