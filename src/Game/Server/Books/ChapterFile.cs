/// <summary>The text of a chapter's file, and the lines in it.</summary>
internal sealed record ChapterFile(string Text, List<JDT_Dialog>? Lines)
{
    /// <summary>Any thread may call it.</summary>
    public static ChapterFile Read(string file)
    {
        var text = GZipUtils.DecompressFromFile(file);
        return new(text, JsonHelper.JsonToObject<List<JDT_Dialog>>(text));
    }
}
