/// <summary>A page of the mailbox.</summary>
public class EmailListCont
{
    public int sysarr_count;
    public int pages_total;
    public int unreadcount;
    /// <summary>
    /// A list here, while ReadEmaillListCont has a single value under the same name.
    /// </summary>
    public List<EmailItemInfo>? sysarr;
}

/// <summary>
/// Also the base of ReadEmaillList, so a field added or renamed here changes both the rows of the
/// mailbox and an opened message.
/// </summary>
public class EmailItemInfo
{
    public int msgid;
    public string? title;
    public string? content;
    public string? createtime;
    public int status;
    public int msg_type;
    public int isprice;
    public int price_bkey;
    public int price_diamond;
    public int price_ticket;
    public int price_status;
    public string? email_pic;
    public string? email_url;
    public string? sign_url;
}
