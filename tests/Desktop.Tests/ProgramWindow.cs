using System.Diagnostics;
using System.Globalization;

namespace Hushery.Desktop.Tests;

/// <summary>A program's window on a screen of its own, worked with a real pointer and keyboard.</summary>
internal abstract class ProgramWindow : IDisposable
{
    private readonly VirtualScreen screen;
    private string window = "";

    /// <param name="start">Starts the program on the display of that name.</param>
    protected ProgramWindow(int screenWidth, int screenHeight, Func<string, Process> start)
    {
        screen = new(screenWidth, screenHeight);
        Program = start(Display);
        try
        {
            Await("the window", _ => (window = Ask("search", "--onlyvisible", "--name", "Hushery").Answer) != "");
            // There is no window manager to do it.
            Work("windowmove", "--sync", window, "0", "0");
            TakeFocus();
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    protected Process Program { get; }

    protected string Display => screen.Display;

    public Picture Read() => screen.Read();

    /// <summary>Waits for something to show, or to happen in the program, and until a new screen takes clicks.</summary>
    public void WaitFor(string what, Func<Picture, bool> shows)
    {
        Await(what, shows);
        Thread.Sleep(800);
    }

    /// <summary>Tells whether it shows or happens within that time.</summary>
    public bool Comes(Func<Picture, bool> shows, TimeSpan within)
    {
        for (var clock = Stopwatch.StartNew(); clock.Elapsed < within; Thread.Sleep(30))
        {
            if (shows(Read()))
                return true;
            if (Program.HasExited)
                Assert.Fail($"The program has ended with code {Program.ExitCode}. {Program.StandardError.ReadToEnd()}");
        }
        return false;
    }

    /// <summary>Waits until nothing in the area has moved for so long, and tells what is there then.</summary>
    public Picture WaitForRest(Area area, double seconds = 0.6)
    {
        var (last, clock) = (Read(), Stopwatch.StartNew());
        Await("the picture to stand still", picture =>
        {
            if (area.Differs(last, picture))
                (last, clock) = (picture, Stopwatch.StartNew());
            return clock.Elapsed.TotalSeconds > seconds;
        });
        return last;
    }

    /// <summary>Presses and lets go at once, as touch pads do.</summary>
    public void Click(int x, int y, int times = 1) => Work([.. Move(x, y), "click", "--repeat", Text(times), "--delay", "0", "1"]);

    public void Press(int x, int y) => Work([.. Move(x, y), "mousedown", "1"]);

    public void Release() => Work("mouseup", "1");

    /// <summary>In one go, which a slow frame sees as a whole. Then the pointer leaves the place.</summary>
    public void Drag(int x, int fromY, int toY) => Work([.. Move(x, fromY), "mousedown", "1", .. Move(x, toY), "mouseup", "1", .. Move(0, 0)]);

    public void Type(string text) => Work("type", "--delay", "0", text);

    public void Strike(string key) => Work("key", key);

    public PressWatch WatchPresses() => new(Display, nint.Parse(window, CultureInfo.InvariantCulture));

    /// <summary>What the button in the title bar does. Tells how the program ends.</summary>
    public int Close()
    {
        CloseRequest.Send(Display, nint.Parse(window, CultureInfo.InvariantCulture));
        return AwaitEnd();
    }

    /// <summary>Tells how the program ends by itself.</summary>
    public int AwaitEnd()
    {
        Assert.True(Program.WaitForExit(Patience.Time), "The program goes on.");
        return Program.ExitCode;
    }

    public void Resize(int width, int height) => Work("windowsize", "--sync", window, Text(width), Text(height));

    public void Dispose()
    {
        if (!Program.HasExited)
            Program.Kill();
        Program.WaitForExit();
        Program.Dispose();
        screen.Dispose();
    }

    protected void TakeFocus() => Work("windowfocus", "--sync", window);

    private void Await(string what, Func<Picture, bool> shows) => Assert.True(Comes(shows, Patience.Time), $"Waited in vain for {what}.");

    private string[] Move(int x, int y) => ["mousemove", "--window", window, Text(x), Text(y)];

    private void Work(params string[] arguments) => Assert.Equal(0, Ask(arguments).ExitCode);

    private (string Answer, int ExitCode) Ask(params string[] arguments)
    {
        var start = new ProcessStartInfo("xdotool", arguments) { RedirectStandardOutput = true };
        start.Environment["DISPLAY"] = Display;
        using var tool = Process.Start(start)!;
        var answer = tool.StandardOutput.ReadToEnd().Trim();
        tool.WaitForExit();
        return (answer, tool.ExitCode);
    }

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
