using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Hushery.Desktop;

/// <summary>The machine's graphics device, once a window is open.</summary>
internal static unsafe class GraphicsDevice
{
    private const int Renderer = 0x1F01;

    /// <summary>Its name as the driver tells it, or "".</summary>
    public static string Name
    {
        get
        {
            var getString = (delegate* unmanaged<int, nint>)SDL_GL_GetProcAddress("glGetString"u8);
            return getString == null ? "" : Marshal.PtrToStringUTF8(getString(Renderer)) ?? "";
        }
    }
}
