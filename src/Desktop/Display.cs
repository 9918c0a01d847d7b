using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Hushery.Desktop;

/// <summary>The connection to the system's display, without which no window can be opened.</summary>
internal sealed class Display : IDisposable
{
    private static readonly string[] libraries = ["libX11.so.6", "libXext.so.6", "libGL.so.1"];

    public Display()
    {
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1"u8);
        // Desktops would switch their effects off, as for a game that fills the screen.
        SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0"u8);
        // The click that brings the window to the front is a click on what it hits, too.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);
        // With this extension a quick click arrives twice where the window manager looks at it first.
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2"u8, "0"u8);
        // Without a desktop the last driver would take the machine's console for itself.
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO) || SDL_GetCurrentVideoDriver() == "kmsdrm")
            throw Failure("There is no display to open a window on. Set DISPLAY, or start ./run, which brings a virtual one.");
    }

    /// <summary>What to tell the user: a missing library, which nothing else names, or else the reason given.</summary>
    public static StartException Failure(string reason)
    {
        var missing = OperatingSystem.IsLinux() ? Array.Find(libraries, library => !NativeLibrary.TryLoad(library, out _)) : null;
        return new(missing == null ? reason : $"The system library {missing} is missing. Install it with this system's package manager.");
    }

    public void Dispose() => SDL_Quit();
}
