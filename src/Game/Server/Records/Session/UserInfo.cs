using Newtonsoft.Json;

/// <summary>The player as the server knows them.</summary>
public class UserInfo : IHoldsTotals
{
    /// <summary>When the free key runs out; 0 or less when there is none.</summary>
    public int end_time;
    public int is_receive;

    /// <summary>The server's Unix time in seconds.</summary>
    public string? current_time;

    /// <summary>1 while the package for new players is offered, 2 once it was shown.</summary>
    [JsonProperty("new_package_status")] public int newpackage_status;
    [JsonProperty("pay_bkey_total")] public string? paybkeytotal;
    [JsonProperty("pay_diamond_total")] public string? paydiamondtotal;
    public string? phoneimei;
    public int diamond;
    public int bkey;
    public int leaf;

    /// <summary>0 normal, 1 under investigation, 2 banned.</summary>
    public int status;
    public string? language;
    [JsonProperty("last_login_time")] public string? lastLoginTime;
    public string? reg_area;
    public string? email;
    public string? nickname;
    public string? invite_code;

    /// <summary>0 for a new player.</summary>
    [JsonProperty("is_old")] public int firstplay;
    public int writer_guide;
    [JsonProperty("source")] public int type;

    /// <summary>Above 0 for a player who has paid.</summary>
    public float pay_total;
    public int avatar;
    public int avatar_frame;
    public int comment_frame;
    public int barrage_frame;
    public int activity_login;

    /// <summary>0 while the player may still be asked to rate the app.</summary>
    public int is_store_score;
    public string? attention_media_award;
    public string? third_party_award;
    public string? third_party_num;
    public string? se_move_finish;
    public int questionnaire_novice;
    public string? uid;
    public int is_vip;

    /// <summary>Above 0 when a free key may be asked for.</summary>
    public int free_key;
    public int is_novice;

    Totals IHoldsTotals.Totals => new(bkey, diamond, leaf);
}
