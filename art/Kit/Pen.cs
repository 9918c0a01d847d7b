namespace Hushery.Art;

/// <summary>Draws on the picture that is being made.</summary>
internal static class Pen
{
    public static SKCanvas Canvas { get; set; } = null!;

    public static SKPaint Fill(SKColor colour) => new() { Color = colour, IsAntialias = true };

    public static SKPaint Stroke(SKColor colour, float width) =>
        new() { Color = colour, IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };

    public static void Outline(SKPaint paint, Action<SKPathBuilder> draw)
    {
        using var outline = new SKPathBuilder();
        draw(outline);
        using var path = outline.Detach();
        Canvas.DrawPath(path, paint);
    }

    /// <summary>Draws a path written as in SVG: "M 0 0 L 8 8 Q 16 8 16 0 Z".</summary>
    public static void Shape(SKPaint paint, string outline)
    {
        using var path = SKPath.ParseSvgPathData(outline) ?? throw new FormatException($"'{outline}' is no path.");
        Canvas.DrawPath(path, paint);
    }

    /// <summary>Colours that follow each other evenly from one point to another.</summary>
    public static SKPaint Gradient(SKPoint from, SKPoint to, params SKColor[] colours) =>
        new() { IsAntialias = true, IsDither = true, Shader = SKShader.CreateLinearGradient(from, to, colours, SKShaderTileMode.Clamp) };

    /// <summary>Draws with the origin moved, then scaled and turned clockwise about it.</summary>
    public static void At(float x, float y, Action draw, float scale = 1, float degrees = 0)
    {
        Canvas.Save();
        Canvas.Translate(x, y);
        Canvas.Scale(scale);
        Canvas.RotateDegrees(degrees);
        draw();
        Canvas.Restore();
    }

    public static void Round(float width, float height, float radius)
    {
        using var white = Fill(SKColors.White);
        Canvas.DrawRoundRect(0, 0, width, height, radius, radius, white);
    }

    public static void Glow(float x, float y, float radius, SKColor colour)
    {
        using var paint = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(
                new(x, y), radius, [colour, colour.WithAlpha((byte)(colour.Alpha * 0.35f)), colour.WithAlpha(0)], [0, 0.45f, 1], SKShaderTileMode.Clamp),
        };
        Canvas.DrawPaint(paint);
    }

    public static void Star(float x, float y, float size, SKColor colour)
    {
        using var paint = Fill(colour);
        Outline(paint, p =>
        {
            p.MoveTo(x, y - size);
            p.QuadTo(x, y, x + size, y);
            p.QuadTo(x, y, x, y + size);
            p.QuadTo(x, y, x - size, y);
            p.QuadTo(x, y, x, y - size);
        });
    }
}
