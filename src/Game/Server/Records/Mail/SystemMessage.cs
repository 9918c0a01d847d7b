/*
 * Holds one notice in plain fields; numbers that the JSON leaves out read as 0, and texts as null.
 */
using Hushery.Engine;

/// <summary>A notice to all players.</summary>
[ScriptVisible]
public class SystemMessage
{
    public int id;
    public int type;
    public string? title;
    public string? sub_title;
    public string? content;
    public string? link;
    public string? link_button;
    public int from;
    public int update_time;
}
