/*
 * Reads each table on first access and then keeps its rows. A failed read leaves null, so the next
 * access tries again. Callers share the list, and a change to it shows everywhere.
 */
using Hushery.Engine;

/// <summary>The fixed tables under their short names, for scripts.</summary>
[ScriptVisible]
public class TableMgr
{
    public List<t_Banned_Words>? Banned_Words => field ??= XlsxData.Deserialize<t_Banned_Words_List>("t_Banned_Words")?.items;
    public List<t_Localization>? Localization => field ??= XlsxData.Deserialize<t_Localization_List>("t_Localization")?.items;
    public List<t_MetaGameDetails>? MetaGameDetails => field ??= XlsxData.Deserialize<t_MetaGameDetails_List>("t_MetaGameDetails")?.items;
    public List<t_PlayerNames>? PlayerNames => field ??= XlsxData.Deserialize<t_PlayerNames_List>("t_PlayerNames")?.items;
}
