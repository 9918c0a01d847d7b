/*
 * Puts the first book together: its number and colour, its roles, poster, scenes and pictures. The
 * drawings are handed to the Book as methods, not called here, so each takes no arguments and
 * keeps its measures and colours to itself.
 */
namespace Hushery.Art.Books;

/// <summary>The first book, in teal, storm blue and brass.</summary>
internal static class LowWater
{
    public static void Make()
    {
        var book = new Book(1, "0A1C2C");
        book.Roles(Islanders.Maren, Islanders.Dunn, Islanders.Tam);
        book.Poster(OrrinRock.Poster);
        book.Scene("kitchen", Kitchen.Scene);
        book.Scene("lamp-room", LampRoom.Scene);
        book.Scene("well-room", WellRoom.Scene);
        book.Scene("gallery", Gallery.Scene);
        book.Picture("mug", Kitchen.BrokenMug);
        book.Picture("wreck", Kittiwake.Wreck);
        book.Picture("wheelhouse", Kittiwake.Wheelhouse);
        book.Picture("tide-clock", WellRoom.TideClock);
        book.Picture("causeway", Causeway.Flooding);
        book.Picture("fair", Keepsakes.Fair);
        book.Picture("handle", WellRoom.Handle);
        book.Picture("two-suns", Gallery.TwoSuns);
        book.Picture("village", Causeway.Village);
        book.Picture("one-man", Causeway.OneMan);
        book.Picture("hand", Keepsakes.Hand);
    }
}
