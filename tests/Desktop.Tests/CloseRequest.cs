/*
 * Sends the window a WM_DELETE_WINDOW message over a short-lived X connection of its own, which
 * leaves the program to end itself.
 */
using System.Runtime.InteropServices;

namespace Hushery.Desktop.Tests;

/// <summary>Asks a window to close, as a window manager does. Virtual screens have none.</summary>
internal static partial class CloseRequest
{
    private const int ClientMessage = 33, BitsOfData = 32, EventWords = 24;

    public static void Send(string displayName, nint window)
    {
        var display = XOpenDisplay(displayName);
        // Laid out as Xlib's XEvent on a 64-bit system: type in word 0, window in 4, message type
        // in 5, format in 6, data from 7 on. Xlib takes the whole union, hence 24 words.
        var request = new nint[EventWords];
        (request[0], request[4], request[5], request[6]) = (ClientMessage, window, XInternAtom(display, "WM_PROTOCOLS", 0), BitsOfData);
        request[7] = XInternAtom(display, "WM_DELETE_WINDOW", 0);
        _ = XSendEvent(display, window, 0, 0, request);
        // Closing also flushes, without which the buffered event might never leave.
        _ = XCloseDisplay(display);
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string name);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XInternAtom(nint display, string name, int onlyIfExists);

    [LibraryImport("libX11.so.6")]
    private static partial int XSendEvent(nint display, nint window, int propagates, nint mask, nint[] request);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);
}
