namespace Hushery.Art.Books;

/// <summary>Saves one book's pictures where the game looks for them. All are drawn 750 units wide.</summary>
/// <param name="Dark">The book's darkest hue, for corners and for the ground below texts.</param>
internal sealed record Book(int Id, string Dark)
{
    /// <summary>Draws 750 by 500.</summary>
    public void Picture(string name, Action draw) => Paint($"books/{Id}/bundle/UI/PhoneCallImage/icon{name}.jpg", 1125, 750, draw, 38);

    /// <summary>Draws 750 by 1334.</summary>
    public void Scene(string name, Action draw) => Paint($"images/book_scene/{Id}_{name}.jpg", 1125, 2001, draw, 55);

    /// <summary>Cover, detail and loading picture from a drawing of 750 by 1334 whose subject lies between 200 and 800.</summary>
    public void Poster(Action draw)
    {
        Paint($"images/book_cover/{Id}.jpg", 1029, 900, () => At(0, -190, draw), 0);
        Paint($"images/book_description/{Id}.jpg", 1500, 2000, () => At(0, -200, () => Calmed(draw, 740)), 25);
        Paint($"images/book_loading/{Id}.jpg", 1125, 2001, () => Calmed(draw, 820), 25);
    }

    /// <summary>The reader is role 1; the others follow in the story's order.</summary>
    public void Roles(params Person[] others)
    {
        Person[] all = [Reader.Person, .. others];
        for (var i = 0; i < all.Length; i++)
            Portrait.Save($"sample/books/{Id}/bundle", i + 1, all[i]);
    }

    private void Calmed(Action draw, float from)
    {
        draw();
        Box(0, from, 750, 1334 - from, $"{Dark}/0 {Dark}/72 {Dark}/94 {Dark}");
    }

    private void Paint(string file, int width, int height, Action draw, int corners) => Save("sample/" + file, width, height, width / 750f, () =>
    {
        Seed(Id);
        Canvas.Clear(Colour(Dark));
        draw();
        Vignette(height * 750f / width, $"{Dark}/{corners}");
    });
}
