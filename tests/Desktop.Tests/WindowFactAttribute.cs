namespace Hushery.Desktop.Tests;

/// <summary>A test with a real window. Where that is impossible it is skipped, unless ./test asks for all of them.</summary>
public sealed class WindowFactAttribute : FactAttribute
{
    private static readonly string[] programs = ["Xvfb", "xdotool"];

    public WindowFactAttribute()
    {
        if (Environment.GetEnvironmentVariable("HUSHERY_WINDOW_TESTS") == "required")
            return;
        var folders = (Environment.GetEnvironmentVariable("PATH") ?? "").Split(Path.PathSeparator);
        if (Array.Find(programs, program => !folders.Any(folder => File.Exists(Path.Combine(folder, program)))) is { } missing)
            Skip = $"{missing} is not installed.";
    }
}
