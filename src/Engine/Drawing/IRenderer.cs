namespace Hushery.Engine;

/// <summary>
/// The graphics device as the engine sees it. The engine uploads what changed, then sets a target and draws ranges into
/// it. All but <see cref="BeginFrame"/> and <see cref="EndFrame"/> may also be called between frames.
/// </summary>
public interface IRenderer
{
    /// <summary>Begins a new picture. The last one stays until then: a frame in which nothing changed isn't drawn.</summary>
    void BeginFrame();
    void EndFrame();

    /// <summary>
    /// Takes rows of a texture. All rows come with the first call and whenever the size has changed. The renderer keeps
    /// what it makes in <see cref="Texture.Device"/>.
    /// </summary>
    void Upload(Texture texture, ReadOnlySpan<Color32> pixels, int firstRow, int rows);

    /// <summary>Takes the whole content, which replaces what was there.</summary>
    void Upload(Geometry geometry);

    /// <summary>
    /// Draws from now on into a part of a texture, or of the window for null; for the window the part is given in logical
    /// pixels. A texture that is new to the renderer gets its colour and depth buffers here.
    /// </summary>
    void SetTarget(RenderTexture? target, Rect area);

    /// <summary>Clears the depth of the target's area, and its colour when one is given.</summary>
    void Clear(Color? color);

    void Draw(in DrawCall call);

    /// <summary>Reads a texture from the row and column on, rows from the bottom.</summary>
    void ReadPixels(RenderTexture source, int x, int y, int width, int height, Span<Color32> pixels);
}
