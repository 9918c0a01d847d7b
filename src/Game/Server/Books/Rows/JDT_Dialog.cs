/*
 * Carries one line of a chapter as read from the JSON, plus a list split from one of its comma
 * texts. JsonDTManager calls Init on each line when a chapter is taken in, and again when
 * GetDialogItem looks one up.
 */
using Hushery.Engine;
using Newtonsoft.Json;

/// <summary>A line of a chapter. Choice n reads <c>selection_n</c>, costs <c>requirementn</c> diamonds and leads to <c>next_n</c>.</summary>
[ScriptVisible]
public class JDT_Dialog
{
    public int bookid;
    public int chapterid;
    public int dialogid;
    public int role_id;
    public int dialog_type;
    public int trigger;
    public int next;
    public int selection_num;
    public int modelid;
    public int requirement1;
    public int requirement2;
    public int requirement3;
    public int requirement4;
    public int next_1;
    public int next_2;
    public int next_3;
    public int next_4;
    public string selection_1 = "";
    public string selection_2 = "";
    public string selection_3 = "";
    public string selection_4 = "";
    public string sceneid = "";
    public int scenealpha;
    public int icon;
    public int phiz_id;
    public int icon_bg;
    public int is_tingle;
    public int orientation;
    public int phonecall;
    public string tips = "";
    public int bgmid;
    public string sfx = "";
    public string sceneparticals = "";
    public int scenes_x;
    public int barrage;
    public string dialog = "";
    public int consequenceid;
    public string extra_skin = "";
    public int require_ad1;
    public int require_ad2;
    public int require_ad3;
    public string extra_sound = "";
    public string dialog_sound = "";

    [JsonIgnore] public List<string> sceneparticalsArray = [];

    /// <summary>Splits <see cref="sceneparticals"/> anew.</summary>
    public void Init()
    {
        // The same list is emptied and refilled, so a changed text is taken up by the next call,
        // and whoever kept the list sees it change. "a,,b" gives three entries, the middle one
        // empty; a null or empty text gives none.
        sceneparticalsArray.Clear();
        sceneparticalsArray.AddRange(CommaList.Split(sceneparticals));
    }
}
