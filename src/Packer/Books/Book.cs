namespace Hushery.Packer;

/// <summary>A book as the client gets it, whatever it was written in.</summary>
/// <param name="Dialogues">The dialogue file of each released chapter, by its number.</param>
/// <param name="Assets">What goes into the book's own bundle root.</param>
internal sealed record Book(JDT_Book Row, List<JDT_Chapter> Chapters, SortedDictionary<int, byte[]> Dialogues, List<Asset> Assets)
{
    public int Id => Row.id;
}
