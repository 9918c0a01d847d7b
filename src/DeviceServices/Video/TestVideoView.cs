using System.Numerics;
using Hushery.Engine;

namespace Hushery.DeviceServices;

/// <summary>The test video's picture: the evening drifts by behind hopping currencies. It has no clock of its own.</summary>
internal sealed class TestVideoView : Component
{
    private const float Drift = 240, HopHeight = 56, HopsPerSecond = 1, HopLead = 0.16f;

    [Setting(Required = true)] public RectTransform Scenery { get; set; } = null!;
    [Setting(Required = true)] public RectTransform[] Hoppers { get; set; } = [];
    [Setting(Required = true)] public RectTransform Fill { get; set; } = null!;
    [Setting(Required = true)] public Label Left { get; set; } = null!;

    public void Show(float played)
    {
        var part = played / TestVideo.Seconds;
        Scenery.AnchoredPosition = new(0, part * Drift);
        for (var i = 0; i < Hoppers.Length; i++)
        {
            // They set off one after another, and all have landed by the end.
            var hops = Math.Clamp(played * HopsPerSecond - i * HopLead, 0, TestVideo.Seconds - 1);
            Hoppers[i].AnchoredPosition = Hoppers[i].AnchoredPosition with { Y = HopHeight * MathF.Abs(MathF.Sin(hops * MathF.PI)) };
        }
        Fill.AnchorMax = new Vector2(part, 1);
        Left.Text = $"{MathF.Ceiling(TestVideo.Seconds - played)} s";
    }
}
