namespace Hushery.Desktop.Tests;

/// <summary>Shows the sample form in the program's own window: <c>dotnet Hushery.Desktop.Tests.dll</c>.</summary>
internal static class SampleProgram
{
    private static int Main(string[] arguments) => DesktopProgram.Run(arguments, SampleForm.Open);
}
