/*
 * Copies a rectangle of a render texture, or of the screen when the source is null, to a place in
 * a texture.
 */
namespace Hushery.Engine;

/// <summary>Copies pixels from the device to a readable texture.</summary>
internal static class PixelReader
{
    public static void Read(RenderTexture? source, Rect area, Texture into, int toX, int toY)
    {
        int x = (int)area.X, y = (int)area.Y, width = (int)area.Width, height = (int)area.Height;
        if (source == null)
        {
            // The window can't be read back, so the whole screen is drawn anew at scale 1 and the
            // rectangle cut from it.
            into.SetPixels(toX, toY, width, height, Drawing.Capture().GetPixels(x, y, width, height));
            return;
        }
        // An area may end exactly at the edge: x 60 and width 40 fit a width of 100.
        if (x < 0 || y < 0 || x + width > source.Width || y + height > source.Height)
            throw new ArgumentOutOfRangeException(nameof(area), $"{width} x {height} pixels at ({x}, {y}) leave the render texture of {source.Width} x {source.Height}.");
        var pixels = new Color32[width * height];
        Drawing.Renderer.ReadPixels(source, x, y, width, height, pixels);
        into.SetPixels(toX, toY, width, height, pixels);
    }
}
