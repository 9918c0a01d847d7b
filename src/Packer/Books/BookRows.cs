/*
 * Gathers one book's rows by kind and numbers them together; a list added here needs its own line
 * in SetBookId.
 */
namespace Hushery.Packer;

/// <summary>One book's share of the table archive, under the archive's keys.</summary>
internal sealed class BookRows
{
    public JDT_Book book = new();
    public List<JDT_Chapter> chapter = [];
    public List<JDT_Skin> skin = [];
    public List<JDT_ClothesPrice> clothes_price = [];
    public List<JDT_ModelPrice> model_price = [];
    public List<JDT_RoleModel> role_model = [];

    /// <summary>
    /// Reaches only rows that are already in the lists; one added later keeps its own number.
    /// </summary>
    public void SetBookId(int id)
    {
        book.id = id;
        chapter.ForEach(row => row.bookid = id);
        skin.ForEach(row => row.book_id = id);
        clothes_price.ForEach(row => row.bookid = id);
        model_price.ForEach(row => row.book_id = id);
        role_model.ForEach(row => row.book_id = id);
    }
}
