using Hushery.Engine;
using UGUI;

namespace Hushery.Desktop.Tests;

/// <summary>
/// Shows a sample form in the program's own window: <c>dotnet Hushery.Desktop.Tests.dll [ListsForm]</c>, then the
/// program's own arguments.
/// </summary>
internal sealed class SampleProgram(string form) : DesktopProgram
{
    protected override void OpenFirstScene()
    {
        // Its use also loads the game's components, which the form may name.
        _ = CUIManager.Instance;
        var file = Path.Combine(AppContext.BaseDirectory, "Sample", form + ".xml");
        SceneObject.Copy(Templates.Load(File.ReadAllText(file), file), null);
    }

    private static int Main(string[] arguments) => arguments is [var form, .. var others] && !form.StartsWith('-')
        ? new SampleProgram(form).Run(others)
        : new SampleProgram(nameof(SampleForm)).Run(arguments);
}
