/// <summary>An opened chapter: the balances, where to go on, and what is paid for already.</summary>
public class BuyChapterResultInfo : IHoldsTotals
{
    public int bkey;
    public int diamond;
    /// <summary>
    /// May be null even when the balances came, so check it before going on from its dialogid.
    /// </summary>
    public stepinfo? step_info;
    public string? pay_clothes;
    public string? pay_options;
    public string? pay_character;
    public string? pay_hair;
    public string? pay_outfit;
    public List<BookNpcInfo>? npc_detail;
    /// <summary>
    /// The same rows as in BookPropertyMap, so a change to their fields touches both.
    /// </summary>
    public List<BookPropertyItemInfo>? other_trait;
    public ReadingTaskInfo? reading_task_info;
    public List<EggDialog>? egg_dialog_list;
    public List<WatchAd>? watch_ad_list;
    public string? piggy_bank_point;
    public int piggy_bank_status;
    public int piggy_bank_countdown;

    /// <summary>
    /// Keys come first, then diamonds. Both are int, so swapping them would still compile. Clovers
    /// are left out and become null, which means not told, rather than 0: bkey 5 and diamond 20
    /// give Totals(5, 20, null).
    /// </summary>
    Totals IHoldsTotals.Totals => new(bkey, diamond);
}

public class stepinfo
{
    public int id;
    public int bookid;
    public int roleid;
    public string? role_name;
    public int clothid;
    public int chapterid;
    public int dialogid;
    public int isfav;
    public string? dialogid_step_option;
    public int character_id;
    public int outfit_id;
    public int hair_id;
}

public class BookNpcInfo
{
    public int npc_id;
    public string? npc_name;
    public int npc_sex;
}

public class EggDialog
{
    public int id;
    public int activity_id;
    /// <summary>
    /// Text here but a whole number in WatchAd and stepinfo, so the two can't be compared without
    /// converting.
    /// </summary>
    public string? dialog_id;
    public string? resource;
}

public class WatchAd
{
    public int dialog_id;
    public int finish_ad_count;
    public int total_ad_count;
    public string? key;
    public int type;
    public int status;
}

public class ReadingTaskInfo
{
    public int online_time;
    public int finish_level;
    public int receive_level;
}
