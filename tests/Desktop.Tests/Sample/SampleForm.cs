using Hushery.Engine;

namespace Hushery.Desktop.Tests;

/// <summary>A form with a bit of everything that the window must show. Its button counts.</summary>
public sealed class SampleForm : Component
{
    private int clicks;

    [Setting(Required = true)] public Button Button { get; set; } = null!;
    [Setting(Required = true)] public Label Count { get; set; } = null!;

    public static void Open()
    {
        string file = Path.Combine(AppContext.BaseDirectory, "Sample", "SampleForm.xml");
        SceneObject.Copy(Templates.Load(File.ReadAllText(file), file), null);
    }

    protected override void OnWake() => Button.Clicked.Add(() => Count.Text = $"{++clicks}");
}
