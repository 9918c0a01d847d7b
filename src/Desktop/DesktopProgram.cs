using System.Runtime.InteropServices;
using Hushery.Engine;
using SDL;
using static SDL.SDL3;

namespace Hushery.Desktop;

/// <summary>A program in a window: what it needs is made ready, then its first scene opens and runs until the end.</summary>
internal abstract unsafe class DesktopProgram
{
    /// <summary>Returns the process's exit code. Every failure to start is one message.</summary>
    public int Run(string[] arguments)
    {
        // Whoever plays needs no terminal, and closing one that was joined would end the game.
        if (arguments.Length > 0)
            StarterConsole.Join();
        try
        {
            var options = ProgramOptions.Parse(arguments);
            if (options.AsksForHelp)
            {
                ConsoleSink.Print(Console.Out, ProgramOptions.Usage);
                return 0;
            }
            using var display = new Display();
            // What the terminal or the system ends is saved like what the user closes.
            using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Quit);
            using var termination = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Quit);
            using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Quit);
            MainThread.Bind();
            Time.Clock = new SystemClock();
            Device.SystemLocale = display.Locale;
            Prepare(options);
            using var window = new Window("Hushery");
            OpenFirstScene();
            window.Run(options);
            return 0;
        }
        catch (StartException exception)
        {
            Tell(exception.Message);
            return exception.ExitCode;
        }
        finally
        {
            End();
        }
    }

    protected virtual void Prepare(ProgramOptions options) { }

    protected abstract void OpenFirstScene();

    protected virtual void End() { }

    private static void Tell(string message)
    {
        ConsoleSink.Print(Console.Error, message);
        // Nobody can read that after a double click on Windows.
        if (Console.OpenStandardError() == Stream.Null)
            SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, "Hushery", message, null);
    }

    private static void Quit(PosixSignalContext signal)
    {
        signal.Cancel = true;
        Loop.Quit();
    }
}

/// <summary>The program can't start; the message is for the user.</summary>
internal sealed class StartException(string message, int exitCode = 1) : Exception(message)
{
    public int ExitCode => exitCode;
}
