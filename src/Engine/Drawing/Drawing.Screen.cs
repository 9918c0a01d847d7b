using System.Numerics;

namespace Hushery.Engine;

public static partial class Drawing
{
    private static readonly PaintList Overlays = new(null);
    private static readonly Geometry WholePicture = CreateWholePicture();

    /// <summary>Copies an image over the whole of a texture, or of the screen, through a material.</summary>
    public static void Copy(Texture source, RenderTexture? target, Material? material = null)
    {
        var call = new DrawCall
        {
            Geometry = WholePicture,
            IndexCount = WholePicture.IndexCount,
            Matrix = Matrix4x4.Identity,
            Material = material ?? Graphic.DefaultMaterial,
            Texture = source,
            Replaces = true,
        };
        DrawList.Upload(renderer, call);
        renderer.SetTarget(target, AreaOf(target));
        renderer.Draw(call);
    }

    /// <summary>The screen as it is now, at a whole multiple of its size.</summary>
    public static Texture Capture(int multiple = 1)
    {
        var picture = RenderTexture.Temporary(Screen.Width * multiple, Screen.Height * multiple);
        // Texts are drawn anew at the picture's scale, else they would be as coarse or blurred as the window's.
        var windowScale = Screen.PixelScale;
        Screen.PixelScale = multiple;
        FinishScene();
        DrawScreen(picture);
        Screen.PixelScale = windowScale;
        var texture = new Texture(picture.Width, picture.Height);
        renderer.ReadPixels(picture, 0, 0, picture.Width, picture.Height, texture.Pixels);
        picture.Release();
        return texture;
    }

    /// <summary>Lays out and fills what waits, so that a picture taken now shows the scene as it is.</summary>
    internal static void FinishScene()
    {
        if (!LayoutQueue.IsRebuilding)
            LayoutQueue.Run();
        MeshQueue.Run();
    }

    private static void DrawScreen(RenderTexture? target)
    {
        // The window can't be read back, so effects on cameras need a texture to work on.
        var picture = target ?? (AnyEffects() ? RenderTexture.Temporary(Scaled(Screen.Width), Scaled(Screen.Height)) : null);
        renderer.SetTarget(picture, AreaOf(picture));
        renderer.Clear(Color.Black);
        var cameras = Camera.InOrder;
        for (var i = 0; i < cameras.Count; i++)
            cameras[i].Draw(renderer, picture);
        if (picture != target)
        {
            Copy(picture!, null);
            picture!.Release();
        }
        renderer.SetTarget(target, AreaOf(target));
        Overlays.Draw(renderer, AreaOf(target));
    }

    private static bool AnyEffects()
    {
        var cameras = Camera.InOrder;
        for (var i = 0; i < cameras.Count; i++)
            if (cameras[i].Target == null && cameras[i].HasEffects)
                return true;
        return false;
    }

    private static int Scaled(int length) => Math.Max(1, (int)MathF.Round(length * Screen.PixelScale));

    private static Rect AreaOf(RenderTexture? target) => new(0, 0, target?.Width ?? Screen.Width, target?.Height ?? Screen.Height);

    private static Geometry CreateWholePicture()
    {
        var geometry = new Geometry();
        geometry.Extend(4, 6);
        for (var i = 0; i < 4; i++)
        {
            var uv = new Vector2(i is 1 or 2 ? 1 : 0, i < 2 ? 1 : 0);
            geometry.Vertices[i] = new Vertex(new Vector3(uv * 2 - Vector2.One, 0), Color32.White, uv);
        }
        ((ReadOnlySpan<ushort>)[0, 1, 2, 2, 3, 0]).CopyTo(geometry.Indices);
        return geometry;
    }
}
