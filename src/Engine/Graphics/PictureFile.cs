using System.Buffers;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Hushery.Engine;

/// <summary>Decodes and encodes pictures. Files hold the top row first, the engine the bottom one.</summary>
internal static class PictureFile
{
    // A sheet of 4096 x 4096. A file of a few kilobytes can tell of many more.
    private const int MostPixels = 1 << 24;

    /// <summary>A picture's size, without decoding it; null and a log line for what is none.</summary>
    public static (int Width, int Height)? Measure(byte[]? data)
    {
        using var codec = Open(data);
        return codec == null ? null : (codec.Info.Width, codec.Info.Height);
    }

    public static (int Width, int Height, Color32[] Pixels)? Decode(byte[]? data)
    {
        using var codec = Open(data);
        if (codec == null)
            return null;
        var pixels = new Color32[codec.Info.Width * codec.Info.Height];
        return Decode(codec, pixels) ? (codec.Info.Width, codec.Info.Height, pixels) : null;
    }

    /// <summary>Decodes a file that was measured, row by row from the bottom. False and a log line for a damaged one.</summary>
    public static bool Decode(byte[] data, Span<Color32> pixels)
    {
        using var codec = Open(data);
        return codec != null && Decode(codec, pixels);
    }

    /// <summary>Decodes a file into memory that serves the next one: taking fresh memory can take longer than the decoding.</summary>
    public static bool CanDecode(byte[] data)
    {
        using var codec = Open(data);
        if (codec == null)
            return false;
        var size = codec.Info.Width * codec.Info.Height;
        var pixels = ArrayPool<Color32>.Shared.Rent(size);
        var isWhole = Decode(codec, pixels.AsSpan(0, size));
        ArrayPool<Color32>.Shared.Return(pixels);
        return isWhole;
    }

    private static bool Decode(SKCodec codec, Span<Color32> pixels)
    {
        int width = codec.Info.Width, height = codec.Info.Height;
        // Unpremultiplied: the decoder's usual way loses the colours of transparent pixels.
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul, SKColorSpace.CreateSrgb());
        SKCodecResult result;
        unsafe
        {
            fixed (Color32* target = pixels)
                result = codec.GetPixels(info, (nint)target);
        }
        if (result != SKCodecResult.Success)
        {
            Log.Warning($"A picture of {width} x {height} pixels is damaged: {result}.");
            return false;
        }
        FlipRows(pixels, width, height);
        return true;
    }

    public static byte[] EncodePng(ReadOnlySpan<Color32> pixels, int width, int height) => Encode(pixels, width, height, SKEncodedImageFormat.Png, 100);

    public static byte[] EncodeJpeg(ReadOnlySpan<Color32> pixels, int width, int height, int quality) =>
        Encode(pixels, width, height, SKEncodedImageFormat.Jpeg, Math.Clamp(quality, 1, 100));

    private static SKCodec? Open(byte[]? data)
    {
        if (data is not { Length: > 0 })
        {
            Log.Warning("A picture without data can't be decoded.");
            return null;
        }
        // The codec keeps hold of the copy by itself.
        using var copy = SKData.CreateCopy(data);
        var codec = SKCodec.Create(copy);
        if (codec == null)
        {
            Log.Warning($"{data.Length} bytes are no picture of a known kind.");
            return null;
        }
        int width = codec.Info.Width, height = codec.Info.Height;
        if (width is > 0 and <= Texture.LargestSide && height is > 0 and <= Texture.LargestSide && width * height <= MostPixels)
            return codec;
        Log.Warning($"A picture of {width} x {height} pixels is too large: it may have {MostPixels}.");
        codec.Dispose();
        return null;
    }

    private static byte[] Encode(ReadOnlySpan<Color32> pixels, int width, int height, SKEncodedImageFormat format, int quality)
    {
        var rows = pixels.ToArray();
        FlipRows(rows, width, height);
        // JPEG has no alpha: the colours go out as they are, not blended with black.
        var alpha = format == SKEncodedImageFormat.Jpeg ? SKAlphaType.Opaque : SKAlphaType.Unpremul;
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, alpha);
        using var image = SKImage.FromPixelCopy(info, MemoryMarshal.AsBytes(rows.AsSpan()));
        using var data = image.Encode(format, quality);
        return data.ToArray();
    }

    private static void FlipRows(Span<Color32> pixels, int width, int height)
    {
        var spare = new Color32[width];
        for (var row = 0; row < height / 2; row++)
        {
            var upper = pixels.Slice(row * width, width);
            var lower = pixels.Slice((height - 1 - row) * width, width);
            upper.CopyTo(spare);
            lower.CopyTo(upper);
            spare.CopyTo(lower);
        }
    }
}
