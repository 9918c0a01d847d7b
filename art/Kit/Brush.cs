/*
 * Paints shapes on the shared Canvas from path outlines and short tint strings. Flat and Line pass
 * through Draw, which parses the outline and lets Tinted turn the tint into a colour or gradient
 * fitted to its bounds; Oval, Disc and Ring build their outline with Ellipse first. Soft, Raised
 * and Under draw a whole group into a layer and filter it as one. What is left to chance comes
 * from one generator, so the order of calls shapes the picture.
 */
using System.Globalization;

namespace Hushery.Art;

/// <summary>
/// Shapes, shadows and light in few words. A tint is "F2B65A", or "F2B65A/40" for 40 percent of it.
/// Several, with spaces between, run down the shape; after a ">" they run from left to right.
/// </summary>
internal static class Brush
{
    /// <summary>
    /// The path is relative, so the program must run in the folder that holds "content".
    /// </summary>
    private static readonly SKTypeface Face = SKTypeface.FromFile("content/Fonts/Nunito_800ExtraBold.ttf");
    /// <summary>
    /// Any and OneOf both draw from this generator. One more call in the middle of a picture shifts
    /// what is scattered after it, until Seed starts a new row.
    /// </summary>
    private static Random chance = new(0);

    /// <summary>Makes what is scattered from here on the same in every run.</summary>
    public static void Seed(int seed) => chance = new(seed);

    public static float Any(float from, float to) => from + chance.NextSingle() * (to - from);

    /// <summary>
    /// Needs at least one tint, since an empty list has nothing at index 0.
    /// </summary>
    public static string OneOf(params string[] tints) => tints[chance.Next(tints.Length)];

    /// <summary>
    /// The black is only a start: a single tint replaces it, and under a gradient its full opacity
    /// keeps the gradient at full strength.
    /// </summary>
    public static void Flat(string outline, string tint) => Draw(outline, tint, Fill(SKColors.Black));

    public static void Line(string outline, string tint, float width) => Draw(outline, tint, Stroke(SKColors.Black, width));

    public static void Box(float x, float y, float width, float height, string tint, float radius = 0)
    {
        var box = SKRect.Create(x, y, width, height);
        using var paint = Tinted(Fill(SKColors.Black), tint, box);
        Canvas.DrawRoundRect(box, radius, radius, paint);
    }

    public static void Oval(float x, float y, float across, float down, string tint) => Flat(Ellipse(x, y, across, down), tint);

    public static void Disc(float x, float y, float radius, string tint) => Oval(x, y, radius, radius, tint);

    public static void Ring(float x, float y, float radius, string tint, float width) => Line(Ellipse(x, y, radius, radius), tint, width);

    /// <summary>
    /// Two half turns, because an arc that ends where it starts draws nothing. For x = 50 and
    /// across = 20 it begins at 30, goes 40 to the right and comes back.
    /// </summary>
    public static string Ellipse(float x, float y, float across, float down) =>
        $"M{x - across} {y} a{across} {down} 0 1 0 {2 * across} 0 a{across} {down} 0 1 0 {-2 * across} 0Z";

    public static void Halo(float x, float y, float radius, string tint) => Glow(x, y, radius, Read(tint));

    /// <summary>
    /// The blur grows with the height alone: a "down" of 10 gives 4, however wide the shadow is.
    /// </summary>
    public static void Shadow(float x, float y, float across, float down, string tint = "0A0A18/45") => Soft(down / 2.5f, () => Oval(x, y, across, down, tint));

    public static void Soft(float blur, Action draw) => Layer(new() { ImageFilter = SKImageFilter.CreateBlur(blur, blur) }, draw);

    /// <summary>Draws things with the shadow that they cast on what lies close behind them.</summary>
    public static void Raised(float height, Action draw) =>
        Layer(new() { ImageFilter = SKImageFilter.CreateDropShadow(height / 2, height, height * 0.7f, height * 0.7f, Read("0A0A18/42")) }, draw);

    /// <summary>Draws things as they look under a coloured light.</summary>
    public static void Under(string light, Action draw)
    {
        var colour = Read(light);
        // Four rows of five, for red, green, blue and alpha. Each colour is multiplied by the
        // light's own share: under F2B65A red keeps 242/255, about 0.95, and blue 90/255, about
        // 0.35. The last row leaves alpha alone, and a percentage in the light has no effect.
        float[] matrix = [colour.Red / 255f, 0, 0, 0, 0, 0, colour.Green / 255f, 0, 0, 0, 0, 0, colour.Blue / 255f, 0, 0, 0, 0, 0, 1, 0];
        Layer(new() { ColorFilter = SKColorFilter.CreateColorMatrix(matrix) }, draw);
    }

    public static void Within(string outline, Action draw)
    {
        using var path = Parse(outline);
        Canvas.Save();
        Canvas.ClipPath(path, antialias: true);
        draw();
        Canvas.Restore();
    }

    /// <summary>Draws once as it is and once mirrored about x = 0.</summary>
    public static void BothSides(Action draw)
    {
        draw();
        Mirrored(draw);
    }

    public static void Mirrored(Action draw)
    {
        // Scaling by -1 a second time undoes the first, so the callback must leave the canvas as
        // it found it.
        Canvas.Scale(-1, 1);
        draw();
        Canvas.Scale(-1, 1);
    }

    /// <summary>Draws a number of times, turned evenly about the origin.</summary>
    public static void Around(int count, Action draw)
    {
        // 360f keeps the fractions for counts such as 7; a count of 0 draws nothing.
        for (var i = 0; i < count; i++)
            At(0, 0, draw, degrees: 360f * i / count);
    }

    /// <summary>Draws at chance places within a box.</summary>
    public static void Scatter(int count, float x, float y, float width, float height, Action draw)
    {
        // Each place uses up two chance numbers, x before y, and then those that the callback
        // takes.
        for (var i = 0; i < count; i++)
            At(Any(x, x + width), Any(y, y + height), draw);
    }

    public static void Words(string text, float x, float y, float size, string tint)
    {
        using var font = new SKFont(Face, size) { Subpixel = true };
        using var paint = Fill(Read(tint));
        Canvas.DrawText(text, x, y, SKTextAlign.Center, font, paint);
    }

    /// <summary>Darkens the corners of a picture that is 750 wide.</summary>
    public static void Vignette(float height, string tint)
    {
        var colour = Read(tint);
        // The gradient is made in a unit square and stretched to 750 by the height. It is clear up
        // to 0.55 * 0.74, about 0.41 from the centre; a corner, at 0.71, gets about 90 percent of
        // the tint.
        using var paint = new SKPaint
        {
            IsDither = true,
            Shader = SKShader.CreateRadialGradient(default, 0.74f, [colour.WithAlpha(0), colour], [0.55f, 1], SKShaderTileMode.Clamp,
                SKMatrix.CreateScaleTranslation(750, height, 375, height / 2)),
        };
        Canvas.DrawPaint(paint);
    }

    private static void Layer(SKPaint paint, Action draw)
    {
        // The paint is needed only to open the layer. Its filter acts at Restore, when all that
        // was drawn is laid down as one picture.
        using (paint)
            Canvas.SaveLayer(paint);
        draw();
        Canvas.Restore();
    }

    private static void Draw(string outline, string tint, SKPaint paint)
    {
        using var path = Parse(outline);
        // Tight bounds follow the curve itself and not its control points, so a gradient starts
        // and ends at the visible shape.
        using (paint)
            Canvas.DrawPath(path, Tinted(paint, tint, path.TightBounds));
    }

    /// <summary>
    /// A broken outline stops the run with its text in the message, instead of leaving a gap in the
    /// picture.
    /// </summary>
    private static SKPath Parse(string outline) => SKPath.ParseSvgPathData(outline) ?? throw new FormatException($"'{outline}' is no path.");

    private static SKPaint Tinted(SKPaint paint, string tint, SKRect box)
    {
        // Colours must be parted by exactly one space, as an empty piece can't be read.
        var colours = Array.ConvertAll(tint.TrimStart('>').Split(' '), Read);
        // Both gradients start at the upper left corner of the box; the mark only chooses the
        // corner where they end.
        SKPoint end = tint[0] == '>' ? new(box.Right, box.Top) : new(box.Left, box.Bottom);
        if (colours.Length == 1)
            paint.Color = colours[0];
        else
            (paint.Shader, paint.IsDither) = (SKShader.CreateLinearGradient(box.Location, end, colours, SKShaderTileMode.Clamp), true);
        return paint;
    }

    /// <summary>
    /// The number starts at index 7, after six digits and the slash: "F2B65A/40" gives an alpha of
    /// 0.4.
    /// </summary>
    private static SKColor Read(string tint) => Colour(tint[..6], tint.Length > 6 ? double.Parse(tint[7..], CultureInfo.InvariantCulture) / 100 : 1);
}
