using Hushery.Engine;

/// <summary>A broadcast that repeats within a window of server time, in Unix seconds.</summary>
[ScriptVisible]
public class LoopBroadcastItemInfo
{
    public int id;
    public string? msg;
    public int begin;
    public int end;

    /// <summary>Seconds between two showings.</summary>
    public int gap;

    /// <summary>When the client last showed it.</summary>
    public int curShowTime;

    /// <summary>1 from the game master.</summary>
    public int type;
    public string? color;
}
