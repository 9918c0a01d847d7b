using Hushery.Engine;
using static SDL.SDL3;

namespace Hushery.Desktop;

/// <summary>The system's handlers, with the clipboard that the window reaches.</summary>
internal sealed class WindowDeviceActions : SystemDeviceActions
{
    public override string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }
}
