/*
 * Turns a share request into a page of the system sheet, whose main button copies the file's path,
 * or the text when there is no file. With a file, the page waits for the decoding and then shows a
 * reduced copy of the picture. Copying keeps the page open, so cancelling is what ends it and what
 * leads to the preview's destruction.
 */
using Hushery.Engine;

namespace Hushery.DeviceServices;

/// <summary>Shows what would be shared, and offers to copy it. It pretends nothing, so it also serves with real servers.</summary>
internal sealed class ShareSheetStandIn : IShareSheet
{
    private const int PreviewHeight = 560;
    private const float SecondsToSlideAway = 1;

    public void Show(string chooserTitle, string type, string text, string? file)
    {
        var page = new SheetPage("Test share: nothing is sent", chooserTitle)
        {
            Text = text,
            CancelLabel = "Close",
            MainAction = new("Copy", sheet => Copy(sheet, file ?? text)) { KeepsPage = true },
        };
        // If the decoding yields no picture, the page still comes, with the file's name as its
        // row.
        if (file == null)
            SystemSheet.Show(page);
        else
            Texture.DecodeAsync(() => Files.ReadBytes(file), readable: true, (picture, _) => ShowWithPicture(page with { Rows = [new(Path.GetFileName(file), file)] }, picture));
    }

    private static void Copy(SheetHandle sheet, string text)
    {
        Device.Clipboard = text;
        sheet.Change(page => page with { MainAction = page.MainAction! with { Label = "Copied" } });
    }

    private static void ShowWithPicture(SheetPage page, Texture? picture)
    {
        var preview = picture == null ? null : Shrunk(picture);
        picture?.Destroy();
        // An ended page stays in view while it slides away, so destroying the preview at once
        // would take the picture off a visible card.
        SystemSheet.Show(page with { Picture = preview, Cancelled = () => LoomUtil.QueueOnMainThread(_ => preview?.Destroy(), null, SecondsToSlideAway) });
    }

    // Drawn from the full picture, its letters would crumble.
    private static Texture Shrunk(Texture picture)
    {
        // Source pixels per side of one preview pixel. A height of 1920 gives 1920 / 560 = 3 and a
        // preview 640 high; below 1120 the size stays. The cap at the width keeps the preview at
        // least one pixel wide.
        var step = Math.Clamp(picture.Height / PreviewHeight, 1, picture.Width);
        var preview = new Texture(picture.Width / step, picture.Height / step);
        for (var y = 0; y < preview.Height; y++)
        {
            for (var x = 0; x < preview.Width; x++)
                preview.SetPixel(x, y, Average(picture, x * step, y * step, step));
        }
        preview.Apply();
        return preview;
    }

    /// <summary>
    /// The preview's size was rounded down, so the square never leaves the picture; leftover pixels
    /// at the far edges are dropped. Alpha is ignored and the result is opaque.
    /// </summary>
    private static Color32 Average(Texture picture, int left, int bottom, int side)
    {
        int red = 0, green = 0, blue = 0, count = side * side;
        for (var y = bottom; y < bottom + side; y++)
        {
            foreach (var pixel in picture.Pixels.Slice(y * picture.Width + left, side))
                (red, green, blue) = (red + pixel.R, green + pixel.G, blue + pixel.B);
        }
        return new((byte)(red / count), (byte)(green / count), (byte)(blue / count), byte.MaxValue);
    }
}
