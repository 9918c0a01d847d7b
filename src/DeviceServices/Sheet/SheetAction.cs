namespace Hushery.DeviceServices;

/// <summary>Something to press on a page. The page has ended by the time it runs.</summary>
public sealed record SheetAction(string Label, Action<SheetHandle> Run)
{
    /// <summary>Leaves the page open instead, for the action to change or close.</summary>
    public bool KeepsPage { get; init; }
}
