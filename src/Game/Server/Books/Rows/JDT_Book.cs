/*
 * Carries one book's row from the JSON, plus two lists split from its comma texts. The lists are
 * null until Init has run; JsonDTManager.GetJDTBookDetailInfo calls it, but code that walks the
 * table's own list must do so itself.
 */
using Hushery.Engine;
using Newtonsoft.Json;

/// <summary>A book of the library.</summary>
[ScriptVisible]
public class JDT_Book
{
    public int id;
    public string bookname = "";
    public string booktypename = "";
    public string type1 = "";
    public string search_type = "";
    public string warning_type = "";
    public int chaptercount;
    public int chapteropen;
    public string bookcharactername = "";
    public string version = "";
    public int chapterrelease;
    public int rolescale;
    public int isNew;
    public int releaseday;
    public int gender;
    public int read_count;
    public string discription = "";
    public int book_tips_status;
    public string? book_tips_title;
    public string? book_tips_content;

    [JsonIgnore] public List<string>? strCharacterNames;
    [JsonIgnore] public List<string>? Type1Array;

    /// <summary>Splits the comma lists, the first time only.</summary>
    public void Init()
    {
        // A text changed after this is not split again unless the list is set to null first.
        strCharacterNames ??= [.. CommaList.Split(bookcharactername)];
        Type1Array ??= [.. CommaList.Split(type1)];
    }
}
