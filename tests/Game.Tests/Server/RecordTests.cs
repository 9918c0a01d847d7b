/*
 * Checks values that data records derive from their own fields: tag bits, split name lists and a
 * product lookup. Records are filled directly or from JSON, and no server or game loop is
 * involved.
 */
namespace Hushery.Game.Tests.Server;

public sealed class RecordTests
{
    /// <summary>
    /// Each number sets the bit at its value modulo 64, and what is no number is skipped. So "1,
    /// 3,x" gives 2 + 8 = 10, 64 and 65 land on bits 0 and 1 and give 3, and -1 lands on the sign
    /// bit.
    /// </summary>
    [Theory]
    [InlineData("1, 3,x", 10)]
    [InlineData("64,65", 3)]
    [InlineData("-1", long.MinValue)]
    [InlineData(null, 0)]
    public void TagsBecomeBitsOnce(string? tags, long flags)
    {
        var book = new BookNotUserInfo { search_type = tags };
        Assert.Equal((flags, flags), (book.tagFlags, new BusquedaBookInfo { tag = tags }.tagFlags));
        // The flags are worked out at the first read and kept, so a later change of the tags has
        // no effect.
        book.search_type = "9";
        Assert.Equal(flags, book.tagFlags);
    }

    [Fact]
    public void DerivedValuesStayOutOfJson()
    {
        var book = JsonHelper.JsonToObject<JDT_Book>("""{"bookcharactername":"Ann,,Bo","type1":null,"strCharacterNames":["old"]}""")!;
        book.Init();
        // The list sent in the JSON is ignored, and an empty name keeps its place so that later
        // positions don't shift.
        Assert.Equal(["Ann", "", "Bo"], book.strCharacterNames!);
        Assert.Empty(book.Type1Array!);
        Assert.DoesNotMatch("strCharacterNames|Array|tagFlags", JsonHelper.ObjectToJson(new object[] { book, new JDT_Dialog(), new BookNotUserInfo() }));
    }

    [Fact]
    public void ProductIsLookedForAmongTheDiamondsFirst()
    {
        var shop = JsonHelper.JsonToObject<ShopListCont>("""
            {"package_list":[{"id":1,"product_id":5},{"id":2,"product_id":"6"}],"diamond_list":[null,{"product_id":""},{"id":3,"product_id":"5"}]}
            """)!;
        // Product 5 is in both lists and the diamond entry, 3, wins. Ids match whether written as
        // number or text, null entries are passed over, and an empty id finds nothing even though
        // an entry has one.
        Assert.Equal([3, 2, null, null], new[] { "5", "6", "7", "" }.Select(id => shop.GetTypeByProduct_id(id)?.id));
    }
}
