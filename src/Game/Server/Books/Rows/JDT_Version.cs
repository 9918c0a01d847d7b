/// <summary>The versions of one book's parts.</summary>
public class JDT_Version
{
    public int book_id;
    /// <summary>
    /// Zero still counts as a version to GetBookVersionInfo, which leaves out only negative ones,
    /// so an unset field gets sent.
    /// </summary>
    public int book_version;
    public int chapter_version;
    public int dialog_version;
    public int skin_version;
    public int clothes_price_version;
    public int model_price_version;
    public int role_model_version;
    public int create_time;
    public int update_time;
}
