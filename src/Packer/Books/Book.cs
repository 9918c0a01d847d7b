namespace Hushery.Packer;

/// <summary>A book as the client gets it, whatever it was written in.</summary>
/// <param name="Dialogues">The lines of each chapter, by its number.</param>
/// <param name="Assets">What goes into the book's own bundle root.</param>
internal sealed record Book(BookRows Rows, SortedDictionary<int, List<JDT_Dialog>> Dialogues, List<Asset> Assets)
{
    public int Id => Rows.book.id;
}
