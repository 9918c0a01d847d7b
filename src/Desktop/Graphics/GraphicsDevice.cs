using System.Runtime.InteropServices;
using Raylib_cs;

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
            // The library holds the driver's function but has no call of its own for it.
            if (!NativeLibrary.TryLoad(Raylib.NativeLibName, typeof(Raylib).Assembly, null, out var library)
                || !NativeLibrary.TryGetExport(library, "glad_glGetString", out var function))
                return "";
            var getString = *(delegate* unmanaged<int, nint>*)function;
            return getString == null ? "" : Marshal.PtrToStringUTF8(getString(Renderer)) ?? "";
        }
    }
}
