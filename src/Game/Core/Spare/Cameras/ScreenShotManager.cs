using System.Collections;
using System.Globalization;
using Framework;
using Hushery.Engine;

/// <summary>Saves pictures of the screen where the device keeps its photos.</summary>
public class ScreenShotManager : CMonoSingleton<ScreenShotManager>
{
    private const int RightMargin = 10;
    private const int BottomMargin = 8;

    public void CaptureScreenshot(string? name)
    {
        if (string.IsNullOrEmpty(name))
            name = $"Screenshot_{GetCurTime()}.jpg";
        StartRoutine(Capture(name));
    }

    /// <summary>Year to second, without padding or separators.</summary>
    public string GetCurTime()
    {
        var now = DateTimeOffset.FromUnixTimeMilliseconds(Time.UnixMilliseconds).LocalDateTime;
        return string.Create(CultureInfo.InvariantCulture, $"{now.Year}{now.Month}{now.Day}{now.Hour}{now.Minute}{now.Second}");
    }

    /// <summary>Lays the watermark over the lower right corner of the background and gives that back.</summary>
    public Texture AddWatermark(Texture background, Texture watermark)
    {
        var left = background.Width - watermark.Width - RightMargin;
        for (var y = 0; y < watermark.Height; y++)
            for (var x = 0; x < watermark.Width; x++)
            {
                Color over = watermark.GetPixel(x, y);
                background.SetPixel(left + x, BottomMargin + y, Color.Lerp(background.GetPixel(left + x, BottomMargin + y), over, over.A));
            }

        background.Apply();
        return background;
    }

    public void ScanFile(string[] path, string[] mimeType) { }

    private IEnumerator Capture(string fileName)
    {
        var picture = new Texture(Screen.Width, Screen.Height);
        yield return WaitEndOfFrame.Instance;
        picture.ReadPixels(new Rect(0, 0, Screen.Width, Screen.Height), 0, 0);
        yield return null;

        var path = $"{StorageRoot()}/DCIM/Camera/{fileName}";
        Files.WriteBytes(path, picture.EncodeJpeg());
        picture.Destroy();
        ScanFile([path], ["image/jpeg"]);
    }

    // On a device the app's own folder lies below the shared storage.
    private static string StorageRoot()
    {
        var data = GameUtility.WritablePath;
        var own = data.IndexOf("Android", StringComparison.Ordinal);
        return own < 0 ? Device.Facts.SharedStorageRoot : data[..own];
    }
}
