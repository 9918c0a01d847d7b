using System.Numerics;

namespace Hushery.Engine;

public static partial class Drawing
{
    /// <summary>Copies an image over the whole of a texture, or of the screen, through a material.</summary>
    public static void Copy(Texture source, RenderTexture? target, Material? material = null) => throw new NotImplementedException();

    /// <summary>The screen as it is now, at a whole multiple of its size.</summary>
    public static Texture Capture(int multiple = 1) => throw new NotImplementedException();

    private static void DrawScreen(RenderTexture? target) { }
}
