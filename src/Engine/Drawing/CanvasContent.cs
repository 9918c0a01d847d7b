namespace Hushery.Engine;

/// <summary>What a root canvas draws.</summary>
internal sealed class CanvasContent
{
    public List<Graphic> Graphics { get; } = [];

    public CanvasContent Refresh() => this;
}
