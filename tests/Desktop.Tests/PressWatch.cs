/*
 * Grabs the left button on the window over an X connection of its own, so that a press freezes the
 * pointer until a background thread hands it on. The constructor sets the grab and starts the
 * thread. Dispose stops the thread and closes the connection, which ends the grab too.
 */
using System.Runtime.InteropServices;

namespace Hushery.Desktop.Tests;

/// <summary>Looks at each press before the window gets it, as window managers do. Virtual screens have none.</summary>
internal sealed partial class PressWatch : IDisposable
{
    private const int LeftButton = 1, AnyModifier = 1 << 15, ButtonPresses = 1 << 2, Waits = 0, GoesOn = 1, Replay = 2, EventWords = 24;

    private readonly nint display;
    private readonly Thread thread;
    private volatile bool isOver;

    public PressWatch(string displayName, nint window)
    {
        display = XOpenDisplay(displayName);
        _ = XGrabButton(display, LeftButton, AnyModifier, window, 0, ButtonPresses, Waits, GoesOn, 0, 0);
        // Waits until the server has handled the grab, so that a click right after the constructor
        // is already caught.
        _ = XSync(display, 0);
        thread = new Thread(PassOn);
        thread.Start();
    }

    public void Dispose()
    {
        isOver = true;
        // The thread must be done with the connection before it is closed.
        thread.Join();
        _ = XCloseDisplay(display);
    }

    private void PassOn()
    {
        var press = new nint[EventWords];
        while (!isOver)
        {
            // Polls, since XNextEvent would block and not see isOver. XPending also flushes, which
            // sends the XAllowEvents of the round before.
            if (XPending(display) == 0)
            {
                Thread.Sleep(5);
                continue;
            }
            _ = XNextEvent(display, press);
            // Replay thaws the pointer and lets the press go on to the window as if nothing had
            // grabbed it.
            _ = XAllowEvents(display, Replay, 0);
        }
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string name);

    [LibraryImport("libX11.so.6")]
    private static partial int XGrabButton(
        nint display, uint button, uint modifiers, nint window, int ownerEvents, uint mask, int pointerMode, int keyboardMode, nint confinedTo, nint cursor);

    [LibraryImport("libX11.so.6")]
    private static partial int XSync(nint display, int discards);

    [LibraryImport("libX11.so.6")]
    private static partial int XPending(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XNextEvent(nint display, nint[] next);

    [LibraryImport("libX11.so.6")]
    private static partial int XAllowEvents(nint display, int mode, nint time);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);
}
