using Hushery.Engine;

namespace Hushery.DeviceServices;

/// <summary>What the <see cref="SystemSheet"/> shows, from top to bottom. What is left empty takes no room.</summary>
/// <param name="Caption">Says what the page really is, such as "Test store: nothing is charged".</param>
public sealed record SheetPage(string Caption, string Title)
{
    public string Text { get; init; } = "";

    /// <summary>Shown small. It stays the caller's.</summary>
    public Texture? Picture { get; init; }

    /// <summary>A template for the page's middle. It keeps its height and gets the sheet's width.</summary>
    public string Template { get; init; } = "";

    public IReadOnlyList<SheetRow> Rows { get; init; } = [];

    /// <summary>Keeps the list scrolled to its end when rows come, as in a conversation.</summary>
    public bool ShowsLastRow { get; init; }

    public IReadOnlyList<SheetField> Fields { get; init; } = [];

    public string Message { get; init; } = "";

    /// <summary>The blue button.</summary>
    public SheetAction? MainAction { get; init; }

    /// <summary>The grey button, which does what Escape does; "" for none.</summary>
    public string CancelLabel { get; init; } = "Cancel";

    /// <summary>Up to three, in a line below the buttons.</summary>
    public IReadOnlyList<SheetAction> SmallActions { get; init; } = [];

    /// <summary>Only cancelling works meanwhile.</summary>
    public bool IsBusy { get; init; }

    /// <summary>The page's turn has come. That may be inside <see cref="SystemSheet.Show"/>.</summary>
    public Action<SheetHandle>? Shown { get; init; }

    /// <summary>The page has ended, and neither by an action nor by <see cref="SheetHandle.Close"/>.</summary>
    public Action? Cancelled { get; init; }
}
