using Hushery.Engine;
using Raylib_cs;

namespace Hushery.Desktop;

/// <summary>The system's handlers, with the clipboard that the window reaches.</summary>
internal sealed class WindowDeviceActions : SystemDeviceActions
{
    public override string Clipboard
    {
        // Null while the clipboard is empty or holds no text.
        get => Raylib.GetClipboardText_() ?? "";
        set => Raylib.SetClipboardText(value);
    }
}
