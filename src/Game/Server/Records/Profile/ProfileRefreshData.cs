/// <summary>The personality after a paid refresh, and the balances.</summary>
public class ProfileRefreshData : ProfileDetailInfo
{
    public int diamond;
    public int bkey;
}
