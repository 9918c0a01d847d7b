/// <summary>The player's personality, as told by their choices.</summary>
public class ProfileData
{
    public int type;
    public ProfileBaseInfo? select;
    /// <summary>
    /// The traits are nested here, so they may be missing as a whole.
    /// </summary>
    public ProfileDetailInfo? info;
    public int guide_id;
}

public class ProfileBaseInfo
{
    public int Select1;
    public int Select2;
    public string? RefreshInterpretation;
}

/// <summary>
/// Also the base of ProfileRefreshData, where these fields stand beside the balances instead of
/// under info. A new field here joins both replies.
/// </summary>
public class ProfileDetailInfo
{
    public int option_num;
    public int mature;
    public int rigorous;
    public int reasonable;
    public int curious;
    public int tsundere;
    public string? trait_type;
    public string? trait_value;
    public int refresh_count;
}
