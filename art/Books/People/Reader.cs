/*
 * Describes the reader's looks once, as a shared Person whose clothes and hair are drawn anew at
 * every use; the box set as Behind shows as hair beside the cheeks.
 */
namespace Hushery.Art.Books;

/// <summary>Stands for whoever reads, in every book.</summary>
internal static class Reader
{
    public static readonly Person Person = new("8A72C4 4A3A78", "E2AC82", "C4875F", "3A2838", () => Wardrobe.Hoodie("C8385A", "E25C7A"), () =>
    {
        Flat("M-21 3 C-30 -22 -14 -35 2 -33 C22 -36 29 -16 21 3 Q18 -6 14 -15 Q4 -8 -8 -12 L-5 -16 Q-12 -10 -17 -9Z", "4C3446 33222F");
        Line("M-15 -22 Q-7 -29 4 -28", "FFFFFF/16", 2);
    })
    { Behind = () => Box(-23, -16, 46, 31, "33222F", 12) };
}
