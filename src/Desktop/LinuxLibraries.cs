using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Hushery.Engine;
using static SDL.SDL3;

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

    /// <summary>
    /// Input methods bring their words in the locale's signs. Where it is missing or older than Unicode, most get lost, and
    /// an unfinished word would end the program.
    /// </summary>
    public static void EnsureUnicode()
    {
        const int characters = 1, encoding = 14;
        // Only looked at: in the system's locale X11 would also write the window's title in another way.
        var locale = NewLocale(characters, "", 0);
        if (locale == 0 || Marshal.PtrToStringUTF8(LocaleInfo(encoding, locale)) != "UTF-8")
            SDL_setenv_unsafe("LC_ALL"u8, "C.UTF-8"u8, 1);
        if (locale != 0)
            FreeLocale(locale);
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

    [LibraryImport("libc", EntryPoint = "newlocale", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint NewLocale(int categories, string name, nint basis);

    [LibraryImport("libc", EntryPoint = "nl_langinfo_l")]
    private static partial nint LocaleInfo(int item, nint locale);

    [LibraryImport("libc", EntryPoint = "freelocale")]
    private static partial void FreeLocale(nint locale);

    [LibraryImport(X11, EntryPoint = "XSetErrorHandler")]
    private static partial nint HandleErrors(delegate* unmanaged[Cdecl]<nint, ErrorEvent*, int> handler);

    private readonly record struct ErrorEvent(int Type, nint Display, nint Resource, nint Serial, byte Code, byte Request, byte Minor);
}
