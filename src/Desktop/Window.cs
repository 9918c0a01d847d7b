using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Hushery.Engine;
using SDL;
using static SDL.SDL3;

namespace Hushery.Desktop;

/// <summary>The program's window. It shows the logical screen and steps the engine 60 times a second.</summary>
internal sealed unsafe class Window : IDisposable
{
    // These frames load the program's first screen. The window shows with it, and what moves on it begins then, not half over.
    private const int LoadingFrames = 3;

    // Set while it takes events: no frame is under way then.
    private static Window? waiting;

    private readonly InputFeed input = new();
    private readonly RaylibSoundDevice? sound = RaylibSoundDevice.Open();
    private readonly Surface surface;
    private readonly RaylibRenderer renderer = new(Hushery.Engine.Shader.SourceFolder);
    private long steppedAt;

    public Window(string title)
    {
        surface = new Surface(title);
        FitPicture();
        Device.Actions = new WindowDeviceActions();
        if (Device.Facts.GraphicsDevice.Length == 0)
            Device.Facts = Device.Facts with { GraphicsDevice = GraphicsDevice.Name };
        Drawing.Renderer = renderer;
        if (sound != null)
            Hushery.Engine.Sound.Device = sound;
    }

    public void Dispose()
    {
        sound?.Dispose();
        surface.Dispose();
    }

    /// <summary>Runs until the program ends or the wanted number of frames is drawn.</summary>
    public void Run(ProgramOptions options)
    {
        var pacer = new Pacer();
        var times = new FrameTimes();
        if (OperatingSystem.IsWindows())
            SDL_AddEventWatch(&StepMeanwhile, 0);
        for (var frame = 1; !Loop.HasQuit; frame++)
        {
            var start = Stopwatch.GetTimestamp();
            if (frame == options.Frames)
                Loop.Quit();
            if (frame == LoadingFrames)
                surface.Reveal();
            if (frame == LoadingFrames || options.Picture != null)
                Drawing.MarkChanged();
            // Only a drawn frame can be saved.
            if (options.Picture != null)
                Drawing.FramesPerPicture = 1;
            TakeEvents();
            Step(isLoading: frame <= LoadingFrames);
            if (Loop.HasQuit && options.Picture != null)
                WindowPicture.Write(options.Picture, surface.Size);
            if (renderer.TakePicture())
                surface.Present();

            if (options.Frames != null)
                times.Add(Stopwatch.GetElapsedTime(start));
            pacer.FinishFrame(Loop.TargetRate);
        }
        if (options.Frames != null)
            ConsoleSink.Print(Console.Out, times.ToString());
    }

    // While the user moves the window or drags its border, Windows keeps the loop in TakeEvents and only asks for pictures.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool StepMeanwhile(nint _, SDL_Event* e)
    {
        if (e->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && e->window.data1 != 0 && waiting is { } window)
        {
            waiting = null;
            Drawing.MarkChanged();
            window.Step();
            if (window.renderer.TakePicture())
                window.surface.Present();
            waiting = window;
        }
        return true;
    }

    private void TakeEvents()
    {
        surface.Typing.BeginFrame(renderer.Letterbox, surface.PixelDensity);
        waiting = this;
        SDL_Event e;
        while (SDL_PollEvent(&e))
        {
            if (e.Type == SDL_EventType.SDL_EVENT_QUIT)
                Loop.Quit();
            else if (e.Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED)
                Drawing.MarkChanged();
            else
            {
                surface.Typing.Take(e);
                input.Take(e, renderer.Letterbox, surface.PixelDensity);
            }
        }
        waiting = null;
        input.FinishFrame();
    }

    private void FitPicture()
    {
        renderer.Letterbox = Letterbox.Fit(surface.Size, Screen.Width, Screen.Height);
        Screen.PixelScale = renderer.Letterbox.Scale;
    }

    private void Step(bool isLoading = false)
    {
        var now = Stopwatch.GetTimestamp();
        var seconds = isLoading ? 1f / Loop.TargetRate : (float)Stopwatch.GetElapsedTime(steppedAt, now).TotalSeconds;
        steppedAt = now;
        // Some systems give a minimised window no size.
        if (!surface.IsMinimised)
            FitPicture();
        Loop.SetFocus(surface.IsFocused);
        Loop.SetMinimised(surface.IsMinimised);

        Loop.Step(seconds);
        sound?.Update();
    }
}
