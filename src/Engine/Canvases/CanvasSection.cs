namespace Hushery.Engine;

/// <summary>What a root canvas, or a nested one that sorts on its own, draws in one go.</summary>
internal sealed class CanvasSection(Canvas canvas)
{
    public Canvas Canvas { get; } = canvas;
    public DrawList List { get; } = new();
    public int GraphicCount { get; set; }
    public bool IsStale { get; set; } = true;
}
