/*
 * Holds the state of one book in public fields, with the values that a new object starts from.
 * Nothing here derives one field from another: a change to ClothesList or ChapterPayList leaves
 * the text beside it as it was, so code that uses both forms has to set both.
 */
using Hushery.Engine;

/// <summary>How far the player has come in a book, and as whom.</summary>
[ScriptVisible]
public class BookData
{
    public int BookID;
    public string BookName = "Player";
    public int ChapterID = 1;
    public int DialogueID = 1;
    public string PlayerName = "PLAYER";
    public int PlayerDetailsID = 1;
    public int PlayerClothes = 1;
    public bool IsPhoneCallMode;
    public int MaxChapterID;
    public int PhoneRoleID;

    /// <summary>The ids of the list below with commas between.</summary>
    public string ClothesStr = "";
    public List<int> ClothesList = [];

    /// <inheritdoc cref="ClothesStr"/>
    public string ChapterPayStr = "";
    public List<int> ChapterPayList = [];
    public int NpcId;
    public string? NpcName;
    public int NpcDetailId;
    public bool IsBubbleMode;
    public int chaptersCount;
    public int character_id;
    public int outfit_id;
    public int hair_id;

    /// <summary>
    /// Prints a selection only: the lists, their texts, MaxChapterID and the outfit ids, for
    /// instance, are missing. A null NpcName shows as nothing.
    /// </summary>
    public override string ToString() =>
        $"\r\nBookID : {BookID}  BookName : {BookName}  ChapterID : {ChapterID}  DialogueID : {DialogueID}  PlayerName : {PlayerName}"
        + $"  PlayerDetailsID : {PlayerDetailsID}  PlayerClothes : {PlayerClothes}  IsPhoneCallMode : {IsPhoneCallMode}"
        + $"\r\nNpcDetailId:{NpcDetailId} NpcId:{NpcId} NpcName:{NpcName}\r\n";
}
