using System.Diagnostics;
using System.Globalization;

namespace Hushery.Desktop.Tests;

/// <summary>The sample form in a window of another process, worked with a real pointer and keyboard.</summary>
internal sealed class SampleWindow : IDisposable
{
    // Several frames, so that none of them misses it.
    private static readonly TimeSpan held = TimeSpan.FromMilliseconds(250);

    private readonly VirtualScreen screen = new(1000, 1400);
    private readonly Process program;
    private readonly string window;

    public SampleWindow()
    {
        program = Start(screen.Display);
        window = Work("search", "--sync", "--onlyvisible", "--name", "Hushery").Trim();
        // There is no window manager to do it.
        Work("windowmove", "--sync", window, "0", "0");
        Work("windowfocus", "--sync", window);
    }

    /// <summary>Starts the sample with arguments of the program's own.</summary>
    public static Process Start(string display, params string[] arguments)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(SampleProgram).Assembly.Location, .. arguments])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        start.Environment["DISPLAY"] = display;
        return Process.Start(start)!;
    }

    public Picture Read() => screen.Read();

    /// <summary>Waits for something to show.</summary>
    public void WaitFor(string what, Func<Picture, bool> shows)
    {
        var clock = Stopwatch.StartNew();
        while (!shows(Read()))
        {
            Assert.False(program.HasExited, $"The program has ended while waiting for {what}.");
            Assert.True(clock.Elapsed < TimeSpan.FromSeconds(20), $"Waited in vain for {what}.");
            Thread.Sleep(30);
        }
    }

    public void Click(int x, int y)
    {
        MoveTo(x, y);
        Work("mousedown", "1");
        Thread.Sleep(held);
        Work("mouseup", "1");
    }

    public void Drag(int x, int fromY, int toY)
    {
        MoveTo(x, fromY);
        Work("mousedown", "1");
        for (var step = 1; step <= 8; step++)
        {
            Thread.Sleep(held / 4);
            MoveTo(x, fromY + (toY - fromY) * step / 8);
        }
        Thread.Sleep(held);
        Work("mouseup", "1");
    }

    public void Type(string text) => Work("type", "--delay", "60", text);

    /// <summary>What the button in the title bar does. Tells how the program ends.</summary>
    public int Close()
    {
        CloseRequest.Send(screen.Display, nint.Parse(window, CultureInfo.InvariantCulture));
        Assert.True(program.WaitForExit(TimeSpan.FromSeconds(5)), "The program goes on without its window.");
        return program.ExitCode;
    }

    public void Resize(int width, int height) => Work("windowsize", "--sync", window, Text(width), Text(height));

    public void Dispose()
    {
        if (!program.HasExited)
            program.Kill();
        program.WaitForExit();
        program.Dispose();
        screen.Dispose();
    }

    private void MoveTo(int x, int y) => Work("mousemove", "--window", window, Text(x), Text(y));

    private string Work(params string[] arguments)
    {
        var start = new ProcessStartInfo("xdotool", arguments) { RedirectStandardOutput = true };
        start.Environment["DISPLAY"] = screen.Display;
        using var tool = Process.Start(start)!;
        var answer = tool.StandardOutput.ReadToEnd();
        tool.WaitForExit();
        Assert.Equal(0, tool.ExitCode);
        return answer;
    }

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
