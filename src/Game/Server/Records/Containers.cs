// What the data of several calls are wrapped in.

public class Getimpinfo<T>
{
    /// <summary>
    /// T has no constraint, so for a value type the question mark adds nothing: with int, missing
    /// data read as 0 and not as null.
    /// </summary>
    public T? userinfo;
}

public class VersionCont<T>
{
    public T? apparr;
}

public class BookList<T>
{
    public List<T>? bookarr;
}

/// <summary>
/// Takes one object under bookarr, where BookList takes an array under the same name. Choose by the
/// shape of the JSON, or reading it fails.
/// </summary>
public class BookDetailCont<T>
{
    public T? bookarr;
}

public class BookChapterCont<T>
{
    public T? chapterarr;
}

public class BookCostChapterListCont<T>
{
    public List<T>? costarr;
}

public class BookOptionCostCont<T>
{
    public List<T>? costarr;
}

public class ChapterCommentCont<T>
{
    public List<T>? msgarr;
    public int msgarr_count;
    public int pages_total;
}

public class TicketCont<T>
{
    public List<T>? ticketarr;
}

public class ReadEmaillListCont<T>
{
    public T? sysarr;
}

public class Getvipcard<T>
{
    public int is_buy;
    public int day;
    public int is_receive;
    public T? vipinfo;
}
