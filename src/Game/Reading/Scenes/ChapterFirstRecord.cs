using Hushery.Engine;

/// <summary>A place in a book, for scripts to keep.</summary>
[ScriptVisible]
public class ChapterFirstRecord
{
    public int BookID;
    public int ChapterID;
    public int DialogID;
}
