using Raylib_cs;

namespace Hushery.Desktop;

/// <summary>Saves what the window shows. Must be called before the frame ends.</summary>
internal static unsafe class WindowPicture
{
    public static void Write(string file)
    {
        var image = Raylib.LoadImageFromScreen();
        var size = 0;
        using var type = ".png".ToAnsiBuffer();
        var bytes = (byte*)Raylib.ExportImageToMemory(image, type.AsPointer(), &size);
        try
        {
            using var output = File.Create(file);
            output.Write(new ReadOnlySpan<byte>(bytes, size));
        }
        finally
        {
            Raylib.MemFree(bytes);
            Raylib.UnloadImage(image);
        }
    }
}
