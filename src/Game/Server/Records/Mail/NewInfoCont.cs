/// <summary>A page of news.</summary>
public class NewInfoCont
{
    public int count;
    /// <summary>
    /// Comes with the reply and isn't worked out from newlist. Setting is_read on a row leaves it
    /// as it was, so whoever does that must change both.
    /// </summary>
    public int unread;
    public int pages_total;
    /// <summary>
    /// May be null or hold null rows; RowLists.FindFirst passes over them.
    /// </summary>
    public List<NewInfoList>? newlist;
}

public class NewInfoList
{
    public int newid;
    public string? title;
    public int send_type;
    public string? thumb;
    public string? thumb_details;
    public string? content;
    public string? author;
    public string? createtime;
    public int story_type;
    public string? story_value;
    public int articletype;
    public int is_read;
    public int is_bestests;
    public string? sign_name;
    public string? sign_url;
    public string? button_name;
    public int com_total;
}
