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
        Assert.Equal([new Color32(0, 0, 255), new Color32(255, 0, 0)], Texture.Decode(topRed)!.GetPixels());

        texture.SetPixels([new(250, 0, 0), new(250, 0, 0), new(250, 0, 0), new(250, 0, 0)]);
        Assert.InRange(Texture.Decode(texture.EncodeJpeg(90))!.GetPixel(1, 1).R, 240, 255);
    }

    [Fact]
    public void WhatIsNoPictureGivesNoneAndALine()
    {
        using var log = new LogCapture();
        var png = new Texture(300, 300).EncodePng();
        byte[]?[] damaged = [null, [], [1, 2, 3], png[..(png.Length / 2)]];
        foreach (var data in damaged)
            Assert.Null(Texture.Decode(data));
        Assert.Equal(damaged.Length, log.Lines.Count);
    }
}
