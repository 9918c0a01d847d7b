/*
 * Dresses the form when it wakes: a button that counts its clicks, a cover whose shader is made on
 * the spot, and a row for each chapter, copied from the first. Each row gets a numbered title and
 * two pictures with different shaders.
 */
using System.Numerics;
using Hushery.Engine;

namespace Hushery.Desktop.Tests;

/// <summary>A form with a bit of everything that the window must show. Its button counts.</summary>
public sealed class SampleForm : Component
{
    private static readonly string[] chapters =
        ["The Harbour 港口", "The Letter 信", "The Lighthouse 灯塔", "The Storm 风暴", "The Stranger 陌生人", "The Answer 回信", "The Crossing 渡海", "The Island 岛"];

    // Two in each row, so that all are in sight and one that the device refuses is noticed.
    private static readonly string[] shaders =
        ["UI/Default", "Custom/UISimpleBlurEffect", "UI/Default_Grey", "Custom/GaussianBlur", "Ostrel Shaders/UI/TextShader", "UI/Glitch", "Framework/UGUI/Obj3D2UI", "Game/UI/Effect/Wave"];

    private int clicks;

    [Setting(Required = true)] public Button Button { get; set; } = null!;
    [Setting(Required = true)] public Label Count { get; set; } = null!;
    [Setting(Required = true)] public Image Cover { get; set; } = null!;
    [Setting(Required = true)] public SceneObject Row { get; set; } = null!;

    protected override void OnWake()
    {
        // The count goes to the label and to standard output alike, so whoever started the program
        // can follow it. The first click gives 1.
        Button.Clicked.Add(() => Console.WriteLine(Count.Text = $"{++clicks}"));
        Cover.Material = new Material(new Shader("Sample/Missing", "missing"));
        for (var i = 0; i < chapters.Length; i++)
        {
            var row = i == 0 ? Row : SceneObject.Copy(Row, Row.Transform.Parent);
            // Goes through the shaders in pairs and starts over: row 1 takes 2 and 3, row 4 takes
            // 0 and 1 again. The number of shaders must stay even, or the second index could run
            // past the end.
            row.Transform.FindChild("Picture")!.SceneObject.Get<Image>()!.Material = PictureMaterial(shaders[i * 2 % shaders.Length]);
            row.Transform.FindChild("Effect")!.SceneObject.Get<Image>()!.Material = PictureMaterial(shaders[i * 2 % shaders.Length + 1]);
            row.GetBelow<Label>()!.Text = $"{i + 1}  {chapters[i]}";
        }
    }

    private static Material PictureMaterial(string shader)
    {
        var material = new Material(Shader.Find(shader)!);
        // The same values are set whichever shader was asked for, so callers need no case for
        // each.
        material.SetVector("_ScanLineJitter", new Vector4(0.03f, 0.4f, 0, 0));
        material.SetVector("_ColorDrift", new Vector4(0.03f, 0, 0, 0));
        material.SetVector("_startPos", new Vector4(0.5f, 0.5f, 0, 0));
        material.SetFloat("_distanceFactor", 60);
        material.SetFloat("_totalFactor", 1);
        material.SetFloat("_waveWidth", 1);
        return material;
    }
}
