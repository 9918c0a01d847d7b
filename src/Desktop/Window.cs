using System.Diagnostics;
using Hushery.Engine;
using Raylib_cs;

namespace Hushery.Desktop;

/// <summary>The program's window. It shows the logical screen and steps the engine 60 times a second.</summary>
internal sealed class Window : IDisposable
{
    private const int FramesToRenew = 15;

    // These frames load the program's first screen. The window shows with it, and what moves on it begins then, not half over.
    private const int LoadingFrames = 3;

    private readonly InputFeed input = new();
    private readonly RaylibSoundDevice? sound = RaylibSoundDevice.Open();
    private readonly RaylibRenderer renderer = new(Hushery.Engine.Shader.SourceFolder);

    public Window(string title)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow | ConfigFlags.HiddenWindow);
        Raylib.InitWindow(Screen.Width, Screen.Height, title);
        if (!Raylib.IsWindowReady())
            throw new StartException("The window could not be opened: the graphics driver lacks OpenGL 3.3.");
        // Escape belongs to the client.
        Raylib.SetExitKey(KeyboardKey.Null);
        FitToMonitor();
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
        Raylib.CloseWindow();
    }

    /// <summary>Runs until the program ends or the wanted number of frames is drawn.</summary>
    public void Run(ProgramOptions options)
    {
        var pacer = new Pacer();
        var times = new FrameTimes();
        var before = Stopwatch.GetTimestamp() - Stopwatch.Frequency / Loop.TargetRate;
        for (var frame = 1; !Loop.HasQuit; frame++)
        {
            var start = Stopwatch.GetTimestamp();
            if (frame == options.Frames)
                Loop.Quit();
            if (frame == LoadingFrames)
                Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
            // Nobody tells when another window has covered this one. And only a drawn frame can be saved.
            if (frame == LoadingFrames || frame % FramesToRenew == 0 || options.Picture != null)
                renderer.Renew();
            Step(frame <= LoadingFrames ? 1f / Loop.TargetRate : (float)Stopwatch.GetElapsedTime(before, start).TotalSeconds);
            if (Loop.HasQuit && options.Picture != null)
                WindowPicture.Write(options.Picture);
            if (renderer.HasNewPicture)
                renderer.Show();
            else
                Raylib.PollInputEvents();
            TakeInput();
            before = start;

            if (options.Frames != null)
                times.Add(Stopwatch.GetElapsedTime(start));
            pacer.FinishFrame(Loop.TargetRate);
            // The library forgets a button that goes down and up between two looks, so it looks more often than once a frame.
            while (pacer.Sleep())
            {
                Raylib.PollInputEvents();
                TakeInput();
            }
        }
        if (options.Frames != null)
            Console.WriteLine(times);
    }

    // Must follow each look of the library's: the next one forgets what this one saw, the wish to close included.
    private void TakeInput()
    {
        if (Raylib.WindowShouldClose())
            Loop.Quit();
        input.Run(renderer.Letterbox);
    }

    private void Step(float seconds)
    {
        // Some systems give a minimised window no size.
        if (!Raylib.IsWindowMinimized())
            renderer.Letterbox = Letterbox.Fit(Raylib.GetScreenWidth(), Raylib.GetScreenHeight(), Screen.Width, Screen.Height);
        Screen.PixelScale = renderer.Letterbox.Scale;
        Loop.SetFocus(Raylib.IsWindowFocused());
        Loop.SetMinimised(Raylib.IsWindowMinimized());

        Loop.Step(seconds);
        sound?.Update();
    }

    private static void FitToMonitor()
    {
        int monitor = Raylib.GetCurrentMonitor(), monitorHeight = Raylib.GetMonitorHeight(monitor);
        if (monitorHeight <= 0 || monitorHeight >= Screen.Height)
            return;
        // Leaves room for the title bar and the desktop's own bars.
        int height = monitorHeight * 9 / 10, width = Screen.Width * height / Screen.Height;
        Raylib.SetWindowSize(width, height);
        var corner = Raylib.GetMonitorPosition(monitor);
        Raylib.SetWindowPosition((int)corner.X + (Raylib.GetMonitorWidth(monitor) - width) / 2, (int)corner.Y + (monitorHeight - height) / 2);
    }
}
