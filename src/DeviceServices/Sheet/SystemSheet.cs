using Hushery.Engine;

namespace Hushery.DeviceServices;

/// <summary>
/// The one place where a stand-in asks the player: a card above all of the app, with one page at a time. Main thread only.
/// </summary>
public static class SystemSheet
{
    private const string Template = "Device/Sheet";

    private static readonly List<SheetHandle> pages = [];
    private static SheetView? view;

    static SystemSheet() => ProcessState.Register(() =>
    {
        pages.Clear();
        view = null;
    });

    /// <summary>Whether a page is open, so that another would have to wait.</summary>
    public static bool IsUp => pages.Count > 0;

    /// <summary>Whether any of the sheet is on the screen: it slides away after its last page has ended.</summary>
    public static bool IsVisible => View != null;

    /// <summary>The page whose turn it is.</summary>
    public static SheetHandle? Current => IsUp ? pages[0] : null;

    internal static SheetView? View => view.Exists() && view.IsActive ? view : null;

    /// <summary>Shows the page once those before it have ended. Pointer and keys belong to the sheet from this call on.</summary>
    public static SheetHandle Show(SheetPage page)
    {
        var handle = new SheetHandle(page);
        if (!view.Exists())
            view = Load();
        pages.Add(handle);
        view.Open();
        return handle;
    }

    internal static void Remove(SheetHandle handle) => pages.Remove(handle);

    private static SheetView Load()
    {
        var sheet = SceneObject.Copy(Resources.Load<SceneObject>(Template) ?? throw new InvalidOperationException($"There is no template '{Template}'."), null);
        sheet.Keep();
        return sheet.Get<SheetView>()!;
    }
}
