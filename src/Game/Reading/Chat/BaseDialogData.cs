using Hushery.Engine;

/// <summary>One step of a chapter, as the reading views and the scripts pass it around. Changing it leaves the chapter's line alone.</summary>
[HotPatchable]
public class BaseDialogData
{
    internal const int MostOptions = 4;

    public int dialogID;
    public int chapterID;
    public string? sceneID;
    public int role_id;
    public int icon;
    public int phiz_id;
    public int icon_bg;

    /// <summary>26 narration, 27 another person, 28 the reader, 36 a voice on the phone.</summary>
    public int dialog_type;
    public string? tips;
    public int BGMID;
    public float Scenes_X;
    public string? dialog;

    /// <summary>1 a choice, 101 a picture, 102 a sound.</summary>
    public int trigger;
    public int next;

    // Each option's text, its price in diamonds, and the step that it leads to. A picture's name stands in the first text.
    public int selection_num;
    public string? selection_1, selection_2, selection_3, selection_4;
    public int requirement1, requirement2, requirement3, requirement4;
    public int next_1, next_2, next_3, next_4;

    public int is_tingle;
    public int Orientation;
    public int ConsequenceID;
    public float sceneAlpha;

    // No line has these: only scripts set them.
    public int hidden_egg1, hidden_egg2, hidden_egg3, hidden_egg4;
    public int sceneActionX, sceneActionY;
    public string? Personalist1, Personalist2, Personalist3, Personalist4;
    public int TutorialEgg;
    public float propertyCheck;
    public string? sceneColor;
    public int bubbleType;
    public int[]? SceneParticalsArray;

    public BaseDialogData() { }

    public BaseDialogData(JDT_Dialog data)
    {
        (dialogID, chapterID, next) = (data.dialogid, data.chapterid, data.next);
        (dialog_type, trigger, dialog, tips) = (data.dialog_type, data.trigger, data.dialog, data.tips);
        (role_id, icon, phiz_id, icon_bg, Orientation) = (data.role_id, data.icon, data.phiz_id, data.icon_bg, data.orientation);
        (sceneID, Scenes_X, sceneAlpha, BGMID, is_tingle) = (data.sceneid, data.scenes_x, data.scenealpha, data.bgmid, data.is_tingle);
        (selection_num, ConsequenceID) = (data.selection_num, data.consequenceid);
        (selection_1, requirement1, next_1) = (data.selection_1, data.requirement1, data.next_1);
        (selection_2, requirement2, next_2) = (data.selection_2, data.requirement2, data.next_2);
        (selection_3, requirement3, next_3) = (data.selection_3, data.requirement3, data.next_3);
        (selection_4, requirement4, next_4) = (data.selection_4, data.requirement4, data.next_4);
    }

    internal bool OffersOptions => trigger == 1 && selection_num >= 1;

    public void ShowDialog() => EventDispatcher.Dispatch(nameof(UIEventMethodName.BookReadingForm_ShowDialogueType), this, "");

    /// <summary>There to be replaced.</summary>
    public void StopDialog() { }

    public int[] GetSelectionsNext() => [next_1, next_2, next_3, next_4];

    public string?[] GetSelectionsText() => [selection_1, selection_2, selection_3, selection_4];

    public int[] GetSelectionsCost() => [requirement1, requirement2, requirement3, requirement4];

    public int[] GetSelectionsHiddenEgg() => [hidden_egg1, hidden_egg2, hidden_egg3, hidden_egg4];

    public string GetPersonalist(int vIndex) => vIndex switch { 0 => Personalist1, 1 => Personalist2, 2 => Personalist3, 3 => Personalist4, _ => null } ?? "";
}
