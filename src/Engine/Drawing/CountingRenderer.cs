namespace Hushery.Engine;

/// <summary>Draws nothing and counts what it was asked for.</summary>
public class CountingRenderer : IRenderer
{
    public int Frames { get; private set; }

    /// <summary>Since the last frame began.</summary>
    public int DrawCalls { get; private set; }

    /// <summary>Since the last frame began.</summary>
    public int GeometryUploads { get; private set; }

    /// <summary>Since the last frame began.</summary>
    public int TextureUploads { get; private set; }

    public virtual void BeginFrame()
    {
        Frames++;
        DrawCalls = GeometryUploads = TextureUploads = 0;
    }

    public virtual void EndFrame() { }

    public virtual void Upload(Texture texture, ReadOnlySpan<Color32> pixels, int firstRow, int rows) => TextureUploads++;

    public virtual void Upload(Geometry geometry) => GeometryUploads++;

    public virtual void SetTarget(RenderTexture? target, Rect area) { }

    public virtual void Clear(Color? color) { }

    public virtual void Draw(in DrawCall call) => DrawCalls++;

    public virtual void ReadPixels(RenderTexture source, int x, int y, int width, int height, Span<Color32> pixels) => pixels.Clear();
}
