using Hushery.Engine;

namespace Hushery.Desktop.Tests;

/// <summary>One, two and three colours from left to right; from top to bottom no outline, copies and the shader, in two sizes.</summary>
public sealed class TextEffects : Component
{
    [Setting(Required = true)] public Label Text { get; set; } = null!;

    protected override void OnWake()
    {
        foreach (var size in (int[])[54, 32])
            for (var outline = 0; outline < 3; outline++)
                foreach (var gradient in Enum.GetValues<TextEffect.GradientType>())
                    Add(size, outline, gradient);
        Text.SceneObject.Destroy();
    }

    private void Add(int size, int outline, TextEffect.GradientType gradient)
    {
        var label = SceneObject.Copy(Text.SceneObject, Transform).Get<Label>()!;
        label.Size = size;
        var effect = label.SceneObject.Get<TextEffect>()!;
        effect.SetGradientType(gradient);
        effect.SetEnableOutline(outline > 0);
        effect.SetOutLineWidth(size / 14);
        effect.SetShaderOutLine(outline == 2);
        effect.Refresh();
    }
}
