using System.Diagnostics;
using System.Globalization;

namespace Hushery.Desktop.Tests;

/// <summary>The sample form in a window of another process, worked with a real pointer and keyboard.</summary>
internal sealed class SampleWindow : IDisposable
{
    // Other tests may leave this one little of the machine.
    private static readonly TimeSpan longestWait = TimeSpan.FromMinutes(1);

    private readonly VirtualScreen screen = new(1000, 1400);
    private readonly Process program;
    private readonly string window;

    public SampleWindow(params string[] arguments)
    {
        program = Start(screen.Display, arguments);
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

    /// <summary>Opens another window before this one, which takes the focus, and closes it again.</summary>
    public void CoverForAWhile(Func<Picture, bool> isCovered, Action? meanwhile = null)
    {
        using var other = Start(screen.Display);
        WaitFor("the other window", isCovered);
        meanwhile?.Invoke();
        other.Kill();
        WaitFor("the other window's end", picture => !isCovered(picture));
    }

    /// <summary>Waits for something to show.</summary>
    public void WaitFor(string what, Func<Picture, bool> shows)
    {
        var clock = Stopwatch.StartNew();
        while (!shows(Read()))
        {
            Assert.False(program.HasExited, $"The program has ended while waiting for {what}.");
            Assert.True(clock.Elapsed < longestWait, $"Waited in vain for {what}.");
            Thread.Sleep(30);
        }
    }

    /// <summary>Presses and lets go at once, as touch pads do.</summary>
    public void Click(int x, int y, int times = 1) => Work([.. Move(x, y), "click", "--repeat", Text(times), "--delay", "0", "1"]);

    public void Press(int x, int y) => Work([.. Move(x, y), "mousedown", "1"]);

    public void Release() => Work("mouseup", "1");

    /// <summary>What the sample writes next: how often its button was clicked. Null after its end.</summary>
    public string? ReadCount() => program.StandardOutput.ReadLineAsync().WaitAsync(longestWait).GetAwaiter().GetResult();

    /// <summary>In one go, which a slow frame sees as a whole. Then the pointer leaves the place.</summary>
    public void Drag(int x, int fromY, int toY) => Work([.. Move(x, fromY), "mousedown", "1", .. Move(x, toY), "mouseup", "1", .. Move(0, 0)]);

    public void Type(string text) => Work("type", "--delay", "0", text);

    /// <summary>What the button in the title bar does. Tells how the program ends.</summary>
    public int Close()
    {
        CloseRequest.Send(screen.Display, nint.Parse(window, CultureInfo.InvariantCulture));
        Assert.True(program.WaitForExit(longestWait), "The program goes on without its window.");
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

    private string[] Move(int x, int y) => ["mousemove", "--window", window, Text(x), Text(y)];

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
