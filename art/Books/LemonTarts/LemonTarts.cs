/*
 * Puts the second book together: Make creates it, then registers its roles, poster, scenes and
 * pictures, handing over the drawing methods themselves instead of calling them.
 */
namespace Hushery.Art.Books;

/// <summary>The second book, in lemon, peach and dawn blue.</summary>
internal static class LemonTarts
{
    public static void Make()
    {
        var book = new Book(2, "232A52");
        book.Roles(Townsfolk.Jun, Townsfolk.Odile);
        book.Poster(Quay.Poster);
        book.Scene("bakery", Bakery.Scene);
        book.Scene("quay", Quay.Scene);
        book.Picture("lemons", Bakery.Lemons);
        book.Picture("piano", FerryHall.Piano);
        book.Picture("hall", FerryHall.NightShift);
    }
}
