using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Hushery.Engine;
using Raylib_cs;
using SDL;
using static SDL.SDL3;

namespace Hushery.Desktop;

/// <summary>The system's window, and the graphics device that draws into it. It is hidden until the first picture.</summary>
internal sealed unsafe class Surface : IDisposable
{
    // Room for the frame that the desktop draws around the window, at an ordinary scale.
    private const int TitleBar = 40;

    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* context;

    public Surface(string title)
    {
        SDL_SetAppMetadata(title, null, title);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);
        var place = FitToDisplay();
        window = SDL_CreateWindow(title, place.w, place.h, SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE
            | SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        context = window == null ? null : SDL_GL_CreateContext(window);
        if (context == null)
            throw Display.Failure($"The window could not be opened: the graphics driver is missing or lacks OpenGL 3.3. ({SDL_GetError()})");
        SDL_SetWindowPosition(window, place.x, place.y);
        SetIcon();
        // The frames keep their own time.
        SDL_GL_SetSwapInterval(0);
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Rlgl.LoadExtensions((delegate* unmanaged[Cdecl]<byte*, nint>)&FindFunction);
        Rlgl.GlInit(place.w, place.h);
        Typing = new(window);
    }

    public TextFeed Typing { get; }

    /// <summary>In the display's real pixels.</summary>
    public (int Width, int Height) Size
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(window, &width, &height);
            return (width, height);
        }
    }

    /// <summary>Real pixels for each unit in which the system tells where the pointer is.</summary>
    public float PixelDensity => SDL_GetWindowPixelDensity(window);

    public bool IsFocused => Has(SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS);
    public bool IsMinimised => Has(SDL_WindowFlags.SDL_WINDOW_MINIMIZED);

    public void Reveal() => SDL_ShowWindow(window);

    /// <summary>Shows what was drawn.</summary>
    public void Present() => SDL_GL_SwapWindow(window);

    public void Dispose()
    {
        Rlgl.GlClose();
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
    }

    private bool Has(SDL_WindowFlags flag) => (SDL_GetWindowFlags(window) & flag) != 0;

    private void SetIcon()
    {
        var icon = SDL_LoadPNG(Path.Combine(AppContext.BaseDirectory, "content", "Icon.png"));
        if (icon == null)
            Log.Error($"The window has no icon: {SDL_GetError()}");
        SDL_SetWindowIcon(window, icon);
        SDL_DestroySurface(icon);
    }

    // As large as the logical screen at the display's scale, unless the part of the display that the desktop's bars leave is smaller.
    private static SDL_Rect FitToDisplay()
    {
        var display = SDL_GetPrimaryDisplay();
        SDL_Rect usable;
        if (!SDL_GetDisplayUsableBounds(display, &usable))
            return new() { w = Screen.Width, h = Screen.Height };
        var usual = SDL_GetDisplayContentScale(display);
        var bar = (int)(TitleBar * usual);
        var scale = Math.Min(usual, Math.Min((float)usable.w / Screen.Width, (float)(usable.h - bar) / Screen.Height));
        int width = (int)(Screen.Width * scale), height = (int)(Screen.Height * scale);
        return new() { x = usable.x + (usable.w - width) / 2, y = usable.y + bar + (usable.h - bar - height) / 2, w = width, h = height };
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static nint FindFunction(byte* name) => SDL_GL_GetProcAddress(name);
}
