using System.Runtime.InteropServices;

namespace Hushery.Desktop;

/// <summary>Tells whether a window can be opened at all.</summary>
internal static partial class Display
{
    // Without a display the graphics library ends the process with a segmentation fault.
    public static bool IsThere()
    {
        if (!OperatingSystem.IsLinux())
            return true;
        try
        {
            var display = XOpenDisplay(null);
            if (display == 0)
                return false;
            _ = XCloseDisplay(display);
            return true;
        }
        catch (DllNotFoundException)
        {
            return false;
        }
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string? name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);
}
