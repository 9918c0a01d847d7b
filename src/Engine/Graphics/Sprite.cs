using System.Numerics;

namespace Hushery.Engine;

/// <summary>A part of a texture, with a pivot and with borders that keep their size when it is stretched.</summary>
public sealed class Sprite : EngineObject
{
    /// <param name="texture">The picture that holds the sprite.</param>
    /// <param name="rect">In pixels of the texture, from its lower left.</param>
    /// <param name="pivot">In pixels from the rectangle's lower left.</param>
    /// <param name="pixelsPerUnit">How many pixels make one unit of the world.</param>
    /// <param name="border">In pixels: left, bottom, right, top.</param>
    public Sprite(Texture texture, Rect rect, Vector2 pivot, float pixelsPerUnit = 100, Vector4 border = default)
    {
        Texture = texture;
        Rect = rect;
        Pivot = pivot;
        PixelsPerUnit = pixelsPerUnit;
        Border = border;
        Name = texture.Name;
        OuterUv = ToUv(rect);
        InnerUv = ToUv(Rect.FromMinMax(rect.Min + new Vector2(border.X, border.Y), rect.Max - new Vector2(border.Z, border.W)));
        Uv =
        [
            new(OuterUv.XMin, OuterUv.YMax), new(OuterUv.XMax, OuterUv.YMax),
            new(OuterUv.XMax, OuterUv.YMin), new(OuterUv.XMin, OuterUv.YMin),
        ];
    }

    public Texture Texture { get; }
    public Rect Rect { get; }
    public Vector2 Pivot { get; }
    public float PixelsPerUnit { get; }
    public Vector4 Border { get; }

    /// <summary>The sprite's rectangle in texture coordinates.</summary>
    public Rect OuterUv { get; }

    /// <summary>The same without the borders.</summary>
    public Rect InnerUv { get; }

    /// <summary>Texture coordinates of its geometry: top left, top right, bottom right, bottom left.</summary>
    public Vector2[] Uv { get; }

    /// <summary>The whole texture, with its pivot in the centre.</summary>
    public static Sprite FromTexture(Texture texture) =>
        new(texture, new Rect(0, 0, texture.Width, texture.Height), new Vector2(texture.Width, texture.Height) / 2);

    /// <summary>Decodes a picture to a sprite of its full size; null and a log line when that is impossible.</summary>
    public static Sprite? Decode(byte[]? data) => Texture.Decode(data) is { } texture ? FromTexture(texture) : null;

    private Rect ToUv(Rect pixels) =>
        new(pixels.X / Texture.Width, pixels.Y / Texture.Height, pixels.Width / Texture.Width, pixels.Height / Texture.Height);
}
