using Hushery.Desktop;

ProgramOptions options;
try
{
    options = ProgramOptions.Parse(args);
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

using var window = new Window("Hushery");
window.Run(options);
return 0;
