using Hushery.Engine;

namespace Hushery.Desktop.Tests;

public class SampleTests
{
    // Samples use pictures and components of the game, which change without them.
    [Fact]
    public void EverySampleCanBeOpened()
    {
        // Templates find the types of assemblies that are loaded.
        Assert.NotNull(typeof(UGUI.CUIForm).Module);
        var files = Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Sample"), "*.xml");
        Assert.NotEmpty(files);
        Assert.Empty(files.SelectMany(file => Templates.Check(File.ReadAllText(file), file)));
    }
}
