using Hushery.Engine;

namespace Hushery.DeviceServices;

/// <summary>A page that was given to the <see cref="SystemSheet"/>. Once it has ended, nothing done here has any effect.</summary>
public sealed class SheetHandle
{
    private readonly Dictionary<string, string> texts = [];

    internal SheetHandle(SheetPage page) => Page = Checked(page);

    public SheetPage Page { get; private set; }

    /// <summary>Shown, or waiting for its turn.</summary>
    public bool IsOpen { get; private set; } = true;

    /// <summary>The copy of the page's template, while the page is shown.</summary>
    public SceneObject? Middle => IsOpen ? View?.Middle : null;

    internal SheetView? View { get; set; }

    /// <summary>For example <c>Change(page => page with { IsBusy = true })</c>. What stands in the fields stays.</summary>
    public void Change(Func<SheetPage, SheetPage> change)
    {
        if (!IsOpen)
            return;
        Page = Checked(change(Page));
        View?.Draw();
    }

    public string TextOf(string field) => texts.GetValueOrDefault(field, "");

    public void SetText(string field, string text)
    {
        if (!IsOpen || text == TextOf(field))
            return;
        NoteText(field, text);
        View?.Draw();
    }

    /// <summary>Ends the page and tells nobody.</summary>
    public void Close()
    {
        IsOpen = false;
        SystemSheet.Remove(this);
    }

    /// <summary>Ends the page as Escape does.</summary>
    public void Cancel()
    {
        if (!IsOpen)
            return;
        Close();
        Page.Cancelled?.Invoke();
    }

    internal void NoteText(string field, string text) => texts[field] = text;

    internal void Run(SheetAction? action)
    {
        if (action == null || !IsOpen || Page.IsBusy)
            return;
        if (!action.KeepsPage)
            Close();
        action.Run(this);
    }

    private static SheetPage Checked(SheetPage page) =>
        string.IsNullOrWhiteSpace(page.Caption) ? throw new ArgumentException($"The page '{page.Title}' needs a caption that says what it is.") : page;
}
