/// <summary>What advertisements can still bring today.</summary>
public class ActiveInfo
{
    public int shopadcount;
    /// <summary>
    /// The steps are five named members and not a list, and any of them may be null.
    /// </summary>
    public activeadcountInfo? activeadcount;
    public int countdown;
}

public class activeadcountInfo
{
    public OneInfo? one;
    public TwoInfo? two;
    public ThreeInfo? three;
    public FourInfo? four;
    public FiveInfo? five;
}

/// <summary>
/// Has no number of its own: the step is known only by the member that holds it. ADSInfo has the
/// same three fields and adds that Number.
/// </summary>
public class activeadcountInfoBasse
{
    /// <summary>1 once collected.</summary>
    public int is_receive;
    public int bkey;
    public int diamond;
}

public class OneInfo : activeadcountInfoBasse;

public class TwoInfo : activeadcountInfoBasse;

public class ThreeInfo : activeadcountInfoBasse;

public class FourInfo : activeadcountInfoBasse;

public class FiveInfo : activeadcountInfoBasse;
