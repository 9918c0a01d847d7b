/// <summary>The balances after an advertisement paid out.</summary>
public class GetAdsRewardResultInfo
{
    public int bkey;
    public int diamond;
}
