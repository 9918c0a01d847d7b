using System.Runtime.InteropServices;
using System.Text;

namespace Hushery.Art;

/// <summary>Writes pictures. Names begin at the project's root.</summary>
internal static class Pictures
{
    public static void Save(string name, int width, int height, float scale, Action draw)
    {
        var file = Encode(name.EndsWith(".jpg") ? SKEncodedImageFormat.Jpeg : SKEncodedImageFormat.Png, width, height, scale, draw);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(name))!);
        File.WriteAllBytes(name, file);
    }

    /// <summary>An icon of a Windows program: the same picture in several sizes, each drawn for itself.</summary>
    public static void SaveIcon(string name, int size, Action draw)
    {
        int[] sizes = [16, 32, 48, 256];
        var pictures = Array.ConvertAll(sizes, side => Encode(SKEncodedImageFormat.Png, side, side, (float)side / size, draw));
        using var file = new BinaryWriter(File.Create(name));
        file.Write([0, 0, 1, 0, (byte)sizes.Length, 0]);
        var start = 6 + 16 * sizes.Length;
        for (var i = 0; i < sizes.Length; i++)
        {
            // 256 is written as 0. One plane of 32 bits.
            file.Write([(byte)sizes[i], (byte)sizes[i], 0, 0, 1, 0, 32, 0]);
            file.Write(pictures[i].Length);
            file.Write(start);
            start += pictures[i].Length;
        }
        foreach (var picture in pictures)
            file.Write(picture);
    }

    private static byte[] Encode(SKEncodedImageFormat format, int width, int height, float scale, Action draw)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        Canvas = surface.Canvas;
        Canvas.Clear(SKColors.Transparent);
        Canvas.Scale(scale);
        draw();
        using var pixels = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        surface.ReadPixels(pixels.Info, pixels.GetPixels(), pixels.RowBytes, 0, 0);
        ColourWhatIsClear(pixels.GetPixelSpan(), width, height);
        using var data = pixels.Encode(format, format == SKEncodedImageFormat.Jpeg ? 88 : 100);
        return data.ToArray();
    }

    /// <summary>The parts side by side at twice their size on the screen, with a list of where they are.</summary>
    public static void Sheet(string name, params Part[] parts)
    {
        const int gap = 2;
        var widest = Math.Max(600, parts.Max(part => part.Width) + 2 * gap);
        var places = new List<SKPoint>();
        float x = gap, y = gap, row = 0;
        foreach (var part in parts)
        {
            if (x + part.Width > widest)
                (x, y, row) = (gap, y + row + gap, 0);
            places.Add(new(x, y));
            (x, row) = (x + part.Width + gap, Math.Max(row, part.Height));
        }
        var height = (int)(y + row + gap);
        Save(name + ".png", widest * 2, height * 2, 2, () =>
        {
            for (var i = 0; i < parts.Length; i++)
            {
                Canvas.Save();
                Canvas.Translate(places[i]);
                Canvas.ClipRect(new(0, 0, parts[i].Width, parts[i].Height));
                parts[i].Draw();
                Canvas.Restore();
            }
        });

        var list = new StringBuilder("<Atlas>\n");
        for (var i = 0; i < parts.Length; i++)
        {
            var (part, at) = (parts[i], places[i]);
            list.Append($"  <Sprite name=\"{part.Name}\" rect=\"{at.X * 2} {(height - at.Y - part.Height) * 2} {part.Width * 2} {part.Height * 2}\"");
            if (part.Border > 0)
                list.Append(string.Format(" border=\"{0} {0} {0} {0}\"", part.Border * 2));
            list.Append(" pixelsPerUnit=\"200\"/>\n");
        }
        File.WriteAllText(name + ".atlas.xml", list + "</Atlas>\n");
    }

    /// <summary>A built-in sheet whose parts code asks for as "name/part".</summary>
    public static void Atlas(string name, params Part[] parts)
    {
        Sheet($"content/UI/Atlas/Sheets/{name}", parts);
        var sprites = parts.Select(part => $"    <spriteSheet>UI/Atlas/Sheets/{name}#{part.Name}</spriteSheet>\n");
        File.WriteAllText($"content/UI/Atlas/{name}.xml", $"<Object name=\"{name}\">\n  <AbAtlas>\n{string.Concat(sprites)}  </AbAtlas>\n</Object>\n");
    }

    // Clear pixels take the colour of their neighbours: black ones would show as a dark rim wherever the picture is scaled.
    private static void ColourWhatIsClear(Span<byte> pixels, int width, int height)
    {
        var colours = MemoryMarshal.Cast<byte, uint>(pixels);
        var done = new bool[colours.Length];
        var coloured = new Queue<int>();
        for (var i = 0; i < colours.Length; i++)
            if (done[i] = colours[i] >> 24 != 0)
                coloured.Enqueue(i);
        while (coloured.TryDequeue(out var i))
        {
            int x = i % width, y = i / width;
            foreach (var (next, inside) in new[] { (i - 1, x > 0), (i + 1, x < width - 1), (i - width, y > 0), (i + width, y < height - 1) })
            {
                if (!inside || done[next])
                    continue;
                done[next] = true;
                colours[next] = colours[i] & 0xFFFFFF;
                coloured.Enqueue(next);
            }
        }
    }
}
