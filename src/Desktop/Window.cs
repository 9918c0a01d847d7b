using System.Diagnostics;
using Raylib_cs;

namespace Hushery.Desktop;

/// <summary>The program's window. It shows the logical screen and steps the engine 60 times a second.</summary>
internal sealed class Window : IDisposable
{
    private const int Width = 750, Height = 1334, Rate = 60;

    public Window(string title)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow);
        Raylib.InitWindow(Width, Height, title);
        if (!Raylib.IsWindowReady())
            throw new InvalidOperationException("The window could not be opened: the graphics driver lacks OpenGL 3.3.");
        Raylib.SetExitKey(KeyboardKey.Null);
        FitToMonitor();
    }

    public void Dispose() => Raylib.CloseWindow();

    /// <summary>Runs until the window is closed or the wanted number of frames is drawn.</summary>
    public void Run(ProgramOptions options)
    {
        var pacer = new Pacer();
        var times = new FrameTimes();
        bool last = false;
        for (int frame = 1; !last; frame++)
        {
            last = frame == options.Frames || Raylib.WindowShouldClose();
            long start = Stopwatch.GetTimestamp();

            Raylib.BeginDrawing();
            Raylib.ClearBackground(Color.Black);
            if (last && options.Picture != null)
                WritePicture(options.Picture);
            Raylib.EndDrawing();

            if (options.Frames != null)
                times.Add(Stopwatch.GetElapsedTime(start));
            pacer.Wait(Rate);
        }
        if (options.Frames != null)
            Console.WriteLine(times);
    }

    private static void FitToMonitor()
    {
        int monitorHeight = Raylib.GetMonitorHeight(Raylib.GetCurrentMonitor());
        if (monitorHeight <= 0 || monitorHeight >= Height)
            return;
        // Leaves room for the title bar and the desktop's own bars.
        int height = monitorHeight * 9 / 10;
        Raylib.SetWindowSize(Width * height / Height, height);
    }

    private static unsafe void WritePicture(string file)
    {
        Image image = Raylib.LoadImageFromScreen();
        int size = 0;
        using var type = ".png".ToAnsiBuffer();
        byte* bytes = (byte*)Raylib.ExportImageToMemory(image, type.AsPointer(), &size);
        try
        {
            using var output = File.Create(file);
            output.Write(new ReadOnlySpan<byte>(bytes, size));
        }
        finally
        {
            Raylib.MemFree(bytes);
            Raylib.UnloadImage(image);
        }
    }
}
