namespace Hushery.Engine;

internal static class PixelReader
{
    public static void Read(RenderTexture? source, Rect area, Texture into, int toX, int toY) => throw new NotImplementedException();
}
