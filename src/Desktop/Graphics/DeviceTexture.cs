/*
 * Puts the engine's textures on the graphics device, either as plain pixels or as targets to draw
 * into. A texture with pixels first asks SpareTextures for an id of its size, and Free hands the
 * id back there. Smooth textures with pixels also get smaller copies, which are given up at the
 * first change of rows. DeviceTarget builds on an empty texture and adds a framebuffer with a
 * depth buffer.
 */
using Hushery.Engine;
using Raylib_cs;
using Rl = Raylib_cs.Rlgl;
using Texture = Hushery.Engine.Texture;

namespace Hushery.Desktop;

/// <summary>A texture's pixels on the graphics device.</summary>
internal unsafe class DeviceTexture : DeviceResource
{
    private protected const PixelFormat Format = PixelFormat.UncompressedR8G8B8A8;

    private bool hasSmallerCopies;

    public DeviceTexture(Texture texture, void* pixels)
    {
        Width = texture.Width;
        Height = texture.Height;
        // Without pixels there is nothing to write over a spare's old picture, so a new texture is
        // loaded. 0 means that no spare was found.
        Id = pixels == null ? 0 : SpareTextures.Take(Width, Height);
        if (Id != 0)
            Rl.UpdateTexture(Id, 0, 0, Width, Height, Format, pixels);
        else
            Id = Rl.LoadTexture(pixels, Width, Height, Format, 1);
        if (Id == 0)
            Log.Error($"The graphics device has no room for the texture '{texture.Name}' of {Width} x {Height}.");
        // These settings stay with the id, so a spare may still have those of its last owner.
        var wrap = texture.Repeats ? Rl.TEXTURE_WRAP_REPEAT : Rl.TEXTURE_WRAP_CLAMP;
        var filter = texture.Smooth ? Rl.TEXTURE_FILTER_LINEAR : Rl.TEXTURE_FILTER_NEAREST;
        Rl.TextureParameters(Id, Rl.TEXTURE_WRAP_S, wrap);
        Rl.TextureParameters(Id, Rl.TEXTURE_WRAP_T, wrap);
        Rl.TextureParameters(Id, Rl.TEXTURE_MAG_FILTER, filter);
        Rl.TextureParameters(Id, Rl.TEXTURE_MIN_FILTER, filter);
        if (pixels != null && texture.Smooth)
            ShrinkWell();
    }

    public uint Id { get; }
    public int Width { get; }
    public int Height { get; }

    public void SetRows(void* pixels, int first, int count)
    {
        // The pointer must stand at the first changed row, not at the start of the picture.
        Rl.UpdateTexture(Id, 0, first, Width, count, Format, pixels);
        // Smaller copies would have to be made again with every change.
        if (hasSmallerCopies)
            Rl.TextureParameters(Id, Rl.TEXTURE_MIN_FILTER, Rl.TEXTURE_FILTER_LINEAR);
        hasSmallerCopies = false;
    }

    /// <summary>
    /// The id may be given to another texture after this, so this object must not be used any more.
    /// </summary>
    public override void Free() => SpareTextures.Keep(Id, Width, Height);

    // Covers are shown at a fraction of their size; without smaller copies they would flicker and look coarse.
    private void ShrinkWell()
    {
        int copies;
        Rl.GenTextureMipmaps(Id, Width, Height, Format, &copies);
        // The count includes the full size: 256 x 128 has 9 levels, and 1 means that there are no
        // smaller ones.
        hasSmallerCopies = copies > 1;
        if (!hasSmallerCopies)
            return;
        // The bias that follows is in hundredths of a level, so -50 chooses copies half a level
        // larger.
        Rl.TextureParameters(Id, Rl.TEXTURE_MIN_FILTER, Rl.TEXTURE_FILTER_MIP_LINEAR);
        // Rather a little sharp than a little soft.
        Rl.TextureParameters(Id, Rl.TEXTURE_MIPMAP_BIAS_RATIO, -50);
    }
}

/// <summary>A texture that can be drawn into.</summary>
internal sealed unsafe class DeviceTarget : DeviceTexture
{
    public DeviceTarget(RenderTexture texture) : base(texture, null)
    {
        Framebuffer = Rl.LoadFramebuffer();
        Rl.FramebufferAttach(Framebuffer, Id, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        // True asks for a renderbuffer rather than a texture, which the attachment type in the
        // next call must match.
        var depth = Rl.LoadTextureDepth(Width, Height, true);
        Rl.FramebufferAttach(Framebuffer, depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
        if (!Rl.FramebufferComplete(Framebuffer))
            Log.Error($"The graphics device can't draw into a texture of {Width} x {Height}.");
    }

    public uint Framebuffer { get; }

    public void Read(int x, int y, int width, int height, Span<Color32> pixels)
    {
        // The whole texture is fetched and the rectangle cut out row by row. At a width of 100, x
        // = 10, y = 2 and row 1 start at pixel 310. The rectangle must lie inside the texture.
        var all = Rl.ReadTexturePixels(Id, Width, Height, Format);
        var source = new ReadOnlySpan<Color32>(all, Width * Height);
        for (var row = 0; row < height; row++)
            source.Slice((y + row) * Width + x, width).CopyTo(pixels[(row * width)..]);
        // The library allocated this memory, so the garbage collector won't free it.
        Raylib.MemFree(all);
    }

    public override void Free()
    {
        // Its depth buffer goes with it.
        Rl.UnloadFramebuffer(Framebuffer);
        // The colour texture outlives its framebuffer and goes to the spares like a plain one.
        base.Free();
    }
}
