/*
 * Holds two lists whose rows take their fields from WriterIndexBass, and apart from them a record
 * of balances. The row types add nothing, so a field added to the base reaches both lists.
 */
using Hushery.Engine;

/// <summary>The front page of the books that players wrote.</summary>
public class WriterIndexInfo
{
    public List<newBookInfo>? newList;
    public List<HotBookInfo>? hotList;
}

public class WriterIndexBass
{
    public int id;
    public string? title;
    public string? cover_image;
    public string? tag;
    /// <summary>
    /// Text here and in BusquedaBookInfo, but a whole number in WriterBookList, so convert before
    /// comparing the two.
    /// </summary>
    public string? writer_id;
    public string? read_count;
}

public class newBookInfo : WriterIndexBass;

public class HotBookInfo : WriterIndexBass;

/// <summary>
/// Has balances but is no IHoldsTotals, so they aren't taken as the reply is read.
/// </summary>
[ScriptVisible]
public class WriterUserInfo
{
    public int diamond;
    public int bkey;
}
