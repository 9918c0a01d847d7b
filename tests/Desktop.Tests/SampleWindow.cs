using System.Diagnostics;

namespace Hushery.Desktop.Tests;

/// <summary>A sample form in a window of another process.</summary>
/// <param name="arguments">The program's own.</param>
internal sealed class SampleWindow(params string[] arguments) : ProgramWindow(1000, 1400, display => Start(display, arguments))
{
    /// <summary>Starts the sample with arguments of the program's own.</summary>
    public static Process Start(string display, params string[] arguments) => Process.Start(Prepare(display, arguments))!;

    /// <summary>Starts it where the system has no graphics driver.</summary>
    public static Process StartWithoutDriver(string display)
    {
        var start = Prepare(display);
        start.Environment["LIBGL_DRIVERS_PATH"] = "/nowhere";
        return Process.Start(start)!;
    }

    /// <summary>Opens another window before this one, which takes the focus, and closes it again.</summary>
    public void CoverForAWhile(Func<Picture, bool> isCovered, Action? meanwhile = null)
    {
        using var other = Start(Display);
        WaitFor("the other window", isCovered);
        meanwhile?.Invoke();
        other.Kill();
        WaitFor("the other window's end", picture => !isCovered(picture));
        TakeFocus();
    }

    /// <summary>What the sample writes next: how often its button was clicked. Null after its end.</summary>
    public string? ReadCount() => Program.StandardOutput.ReadLineAsync().WaitAsync(Patience.Time).GetAwaiter().GetResult();

    private static ProcessStartInfo Prepare(string display, params string[] arguments)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(SampleProgram).Assembly.Location, .. arguments])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        start.Environment["DISPLAY"] = display;
        return start;
    }
}
