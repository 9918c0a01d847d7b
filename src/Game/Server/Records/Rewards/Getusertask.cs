/// <summary>The day's tasks, and the chests that their stars reach.</summary>
public class Getusertask
{
    public int box_status;
    public List<taskarr>? taskarr;
    public string? userstar;

    /// <summary>The chests that were reached.</summary>
    public List<int>? boxarr;
    public List<int>? open_boxarr;
}

public class taskarr
{
    public int id;
    public string? task_name;
    public int bkey_qty;
    public int diamond_qty;
    public int star_qty;
    public string? remark;

    /// <summary>How often it must be done.</summary>
    public int gold;
    public int finished_times;

    /// <summary>0 ready to collect, 1 not done, 2 collected.</summary>
    public int task_status;
}
