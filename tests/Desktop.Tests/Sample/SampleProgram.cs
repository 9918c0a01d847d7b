namespace Hushery.Desktop.Tests;

/// <summary>Shows the sample form in the program's own window: <c>dotnet Hushery.Desktop.Tests.dll</c>.</summary>
internal sealed class SampleProgram : DesktopProgram
{
    protected override void OpenFirstScene() => SampleForm.Open();

    private static int Main(string[] arguments) => new SampleProgram().Run(arguments);
}
