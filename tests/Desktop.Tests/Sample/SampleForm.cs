using Hushery.Engine;

namespace Hushery.Desktop.Tests;

/// <summary>A form with a bit of everything that the window must show. Its button counts.</summary>
public sealed class SampleForm : Component
{
    private static readonly string[] chapters =
        ["The Harbour 港口", "The Letter 信", "The Lighthouse 灯塔", "The Storm 风暴", "The Stranger 陌生人", "The Answer 回信", "The Crossing 渡海", "The Island 岛"];

    private int clicks;

    [Setting(Required = true)] public Button Button { get; set; } = null!;
    [Setting(Required = true)] public Label Count { get; set; } = null!;

    [Setting(Required = true)] public SceneObject Row { get; set; } = null!;

    public static void Open()
    {
        string file = Path.Combine(AppContext.BaseDirectory, "Sample", "SampleForm.xml");
        SceneObject.Copy(Templates.Load(File.ReadAllText(file), file), null);
    }

    protected override void OnWake()
    {
        Button.Clicked.Add(() => Count.Text = $"{++clicks}");
        for (int i = 0; i < chapters.Length; i++)
        {
            SceneObject row = i == 0 ? Row : SceneObject.Copy(Row, Row.Transform.Parent);
            row.GetBelow<Label>()!.Text = $"{i + 1}  {chapters[i]}";
        }
    }
}
