/// <summary>What the server has switched on for this player.</summary>
public class SwitchStatus
{
    public int ad_activity_status;
    public int ad_finish_chapter_status;

    /// <summary>1 when the shop has its free cell.</summary>
    public int ad_mall_status;
    public int novice_survey_switch;
    public Novice_Discount_PrivilegeInfo? novice_discount_privilege;
}

/// <summary>What new players get cheaper.</summary>
public class Novice_Discount_PrivilegeInfo
{
    public int privilege_switch;
    public int discount;
    public int countdown;
}
