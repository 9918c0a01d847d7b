/*
 * Saves the third book's portraits, poster, scenes and pictures through one Book, which holds the
 * id and dark hue.
 */
namespace Hushery.Art.Books;

/// <summary>The third book, in plum and ghostly green.</summary>
internal static class FlatNine
{
    public static void Make()
    {
        var book = new Book(3, "1A0E2A");
        // Order matters: after the reader as 1, these become roles 2 to 5.
        book.Roles(Residents.Okafor, Residents.Dev, Residents.Pruitt, Residents.Sill);
        book.Poster(LarchHouse.Poster);
        book.Scene("hall", Hallway.Scene);
        book.Scene("attic", Attic.Scene);
        book.Picture("bells", LarchHouse.Doorbells);
        book.Picture("room", Attic.WalledUpRoom);
        book.Picture("lease", Lease.Picture);
    }
}
