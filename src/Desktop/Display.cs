using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Hushery.Desktop;

/// <summary>The connection to the system's display, without which no window can be opened.</summary>
internal sealed class Display : IDisposable
{
    public Display()
    {
        if (OperatingSystem.IsLinux())
        {
            LinuxLibraries.EnsureNewEnough();
            LinuxLibraries.EnsureUnicode();
            // The window's library puts its own handler before this one.
            LinuxLibraries.OutliveErrors();
        }
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1"u8);
        // The fields show it. Not every system does.
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8);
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
        var missing = OperatingSystem.IsLinux() ? LinuxLibraries.Missing : null;
        return new(missing == null ? reason : $"The system library {missing} is missing. Install it with this system's package manager.");
    }

    /// <summary>The language and country that the user prefers, such as "id_ID", or "".</summary>
    public unsafe string Locale
    {
        get
        {
            using var preferred = SDL_GetPreferredLocales();
            return preferred is { Count: > 0 } ? $"{Marshal.PtrToStringUTF8((nint)preferred[0].language)}_{Marshal.PtrToStringUTF8((nint)preferred[0].country)}" : "";
        }
    }

    public void Dispose() => SDL_Quit();
}
