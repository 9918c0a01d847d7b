/// <summary>The counts of the four reactions on a line.</summary>
public class EmojiMsgListInfo
{
    public int bookid;
    public int dialogid;
    public int phiz1;
    public int phiz2;
    public int phiz3;
    public int phiz4;
}
