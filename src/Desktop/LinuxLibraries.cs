using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Hushery.Engine;

namespace Hushery.Desktop;

/// <summary>The libraries of a Linux system, which the program needs beside its own.</summary>
internal static unsafe partial class LinuxLibraries
{
    private const string X11 = "libX11.so.6";

    private static readonly string[] needed = [X11, "libXext.so.6", "libGL.so.1"];

    // The drawing library asks for it.
    private static readonly Version oldestC = new(2, 35);

    /// <summary>The first that is missing, or null.</summary>
    public static string? Missing => Array.Find(needed, library => !NativeLibrary.TryLoad(library, out _));

    /// <summary>Runs before anything of the program's own libraries, which would only fail to load on an older system.</summary>
    public static void EnsureNewEnough()
    {
        var found = Marshal.PtrToStringUTF8(VersionOfC());
        if (Version.TryParse(found, out var version) && version < oldestC)
            throw new StartException($"This system is too old: its C library (glibc) is {found}, and Hushery needs {oldestC}, as in Debian 12 or Ubuntu 22.04.");
    }

    /// <summary>Goes on after an error of the X server, which would end the program on the spot, as one does for a missing graphics driver.</summary>
    public static void OutliveErrors()
    {
        if (NativeLibrary.TryLoad(X11, out _))
            HandleErrors(&LogError);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int LogError(nint display, ErrorEvent* error)
    {
        Log.Warning($"The X server refused request {error->Request}.{error->Minor} with error {error->Code}.");
        return 0;
    }

    [LibraryImport("libc", EntryPoint = "gnu_get_libc_version")]
    private static partial nint VersionOfC();

    [LibraryImport(X11, EntryPoint = "XSetErrorHandler")]
    private static partial nint HandleErrors(delegate* unmanaged[Cdecl]<nint, ErrorEvent*, int> handler);

    private readonly record struct ErrorEvent(int Type, nint Display, nint Resource, nint Serial, byte Code, byte Request, byte Minor);
}
