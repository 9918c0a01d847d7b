/// <summary>The ornaments that a profile can wear.</summary>
public class ProfileConfigInfo
{
    public List<ProfileItemInfo>? ornamentarr;
}

public class ProfileItemInfo
{
    public int id;
    public int type;
    public int res;
    public int param;
    public int sort;
    public string? remark;
}
