using Hushery.Engine;

namespace Hushery.Desktop;

/// <summary>Opens the window on a first scene and keeps it running.</summary>
internal static class DesktopProgram
{
    public static int Run(string[] arguments, Action openFirstScene)
    {
        ProgramOptions options;
        try
        {
            options = ProgramOptions.Parse(arguments);
        }
        catch (ArgumentException exception)
        {
            Console.Error.WriteLine(exception.Message);
            Console.Error.WriteLine(ProgramOptions.Usage);
            return 2;
        }
        if (!Display.IsThere())
        {
            Console.Error.WriteLine("There is no display to open a window on. Set DISPLAY, or start ./run, which brings a virtual one.");
            return 1;
        }

        MainThread.Bind();
        using var window = new Window("Hushery");
        openFirstScene();
        window.Run(options);
        return 0;
    }
}
