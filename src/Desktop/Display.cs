using System.Runtime.InteropServices;

namespace Hushery.Desktop;

/// <summary>Tells whether a window can be opened at all.</summary>
internal static partial class Display
{
    private static readonly string[] Libraries = ["libX11.so.6", "libGL.so.1"];

    /// <summary>Why no window can be opened, or null. The graphics library would end the process with a segmentation fault.</summary>
    public static string? FindObstacle()
    {
        if (!OperatingSystem.IsLinux())
            return null;
        if (Array.Find(Libraries, library => !NativeLibrary.TryLoad(library, out _)) is { } missing)
            return $"The system library {missing} is missing. Install it with this system's package manager.";
        var display = XOpenDisplay(null);
        if (display == 0)
            return "There is no display to open a window on. Set DISPLAY, or start ./run, which brings a virtual one.";
        _ = XCloseDisplay(display);
        return null;
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string? name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);
}
