/*
 * Checks that textures survive encoding and decoding, and that data which is no usable picture is
 * refused with one log line. Claim forges the size in a PNG header to reach the limits without
 * building huge pictures.
 */
using System.Buffers.Binary;
using System.IO.Hashing;

namespace Hushery.Engine.Tests;

public class TextureTests : IDisposable
{
    public void Dispose() => ProcessState.ClearAll();

    [Fact]
    public void PicturesKeepTheirPixelsAndTheirBottomRowFirst()
    {
        var texture = new Texture(2, 2);
        // The colours of nearly transparent pixels get lost when anything on the way multiplies them.
        Color32[] pixels = [new(200, 100, 50, 3), new(0, 0, 255), new(1, 2, 3, 128), new(255, 255, 255, 0)];
        texture.SetPixels(pixels);
        Assert.Equal(pixels, Texture.Decode(texture.EncodePng())!.GetPixels());

        // A file's first row is the top one.
        var topRed = Convert.FromBase64String("iVBORw0KGgoAAAANSUhEUgAAAAEAAAACCAIAAAAW4yFwAAAADUlEQVR4nGP4zwAC/wEIAAH/2ZC7NQAAAABJRU5ErkJggg==");
        // The pixels start at the bottom, so blue comes first and the file's red top row last.
        Assert.Equal([new Color32(0, 0, 255), new Color32(255, 0, 0)], Texture.Decode(topRed)!.GetPixels());

        texture.SetPixels([new(250, 0, 0), new(250, 0, 0), new(250, 0, 0), new(250, 0, 0)]);
        // JPEG is lossy, so the red of 250 only has to come back close.
        Assert.InRange(Texture.Decode(texture.EncodeJpeg(90))!.GetPixel(1, 1).R, 240, 255);
    }

    [Fact]
    public void WhatIsNoPictureGivesNoneAndALine()
    {
        using var log = new LogCapture();
        var png = new Texture(300, 300).EncodePng();
        (byte[]? Data, string Reason)[] refused =
        [
            (null, "without data"), ([], "without data"), ([1, 2, 3], "no picture"), (png[..(png.Length / 2)], "damaged"),
            (Claim(png, 16384, 16384), "too large"), (Claim(png, 4097, 4096), "too large"), (Claim(png, 4096, 4096), "damaged"),
        ];
        foreach (var (data, reason) in refused)
        {
            Assert.Null(Texture.Decode(data));
            Assert.Contains(reason, log.Texts()[^1]);
        }
        Assert.Equal(refused.Length, log.Lines.Count);
    }

    [Fact]
    public void OneThatProvesDamagedWhenItIsDrawnIsNamedAndStaysEmpty()
    {
        using var log = new LogCapture();
        var png = new Texture(300, 300).EncodePng();
        // Open accepts the cut file, and the damage shows only at the first upload. The name is
        // set before that so the log line can carry it, and the second upload must add no further
        // line.
        var cut = Texture.Open(png[..(png.Length / 2)])!;
        cut.Name = "Sky";
        cut.Upload(Drawing.Renderer);
        cut.Upload(Drawing.Renderer);
        Assert.Single(log.Texts(), text => text.Contains("'Sky'"));
    }

    /// <summary>The PNG with another size in its header.</summary>
    private static byte[] Claim(byte[] png, int width, int height)
    {
        var claiming = png.ToArray();
        BinaryPrimitives.WriteInt32BigEndian(claiming.AsSpan(16), width);
        BinaryPrimitives.WriteInt32BigEndian(claiming.AsSpan(20), height);
        // The checksum covers the 17 bytes of chunk type and header data from offset 12. It has to
        // match the new size, or the header could be refused as damaged before its size counts.
        BinaryPrimitives.WriteUInt32BigEndian(claiming.AsSpan(29), Crc32.HashToUInt32(claiming.AsSpan(12, 17)));
        return claiming;
    }
}
