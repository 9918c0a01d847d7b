/// <summary>The player's invitation code and the rewards for inviting.</summary>
public class InviteListInfo
{
    public InviteUserInfo? user_info;
    /// <summary>
    /// May be null, apart from user_info, which may be missing too.
    /// </summary>
    public List<InviteItemInfo>? inviteList;
}

public class InviteUserInfo
{
    public string? codes;
    public int exchange_invite;
    public int newuser_invite;
}

public class InviteItemInfo
{
    public int invite_id;
    public int type;
    /// <summary>
    /// An amount to be gained, not a balance. The balances after collecting come with
    /// ReceiveInviteResult.
    /// </summary>
    public int rewarddiamonds;
    public int rewardkey;
    public int rewardweek;
    public int param;
    public int icon;
    public int is_receive;
    public string? taskddescribe;
    public int sort;
}
