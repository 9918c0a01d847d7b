/*
 * Reads the drawn pixels back from the graphics device and saves them as a PNG file, raising a
 * StartException when that fails.
 */
using Raylib_cs;
using SDL;
using static SDL.SDL3;

namespace Hushery.Desktop;

/// <summary>Saves what the window shows. Must be called before the frame ends.</summary>
internal static unsafe class WindowPicture
{
    public static void Write(string file, (int Width, int Height) size)
    {
        var pixels = Rlgl.ReadScreenPixels(size.Width, size.Height);
        // The surface borrows the pixels without copying them, so it is destroyed before they are
        // freed.
        var surface = SDL_CreateSurfaceFrom(size.Width, size.Height, SDL_PIXELFORMAT_RGBA32, (nint)pixels, size.Width * 4);
        var written = SDL_SavePNG(surface, file);
        SDL_DestroySurface(surface);
        Raylib.MemFree(pixels);
        if (!written)
            throw new StartException($"The picture could not be written: {SDL_GetError()}");
    }
}
