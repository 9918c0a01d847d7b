/*
 * Draws the handle's page onto the card's controls. Draw runs when a page begins and again after
 * each change to it, so it reuses what is there: rows and middle are rebuilt only when they
 * differ, while fields and small buttons are kept and hidden when there are too many. The list's
 * height is fitted after everything else is filled in, and the card is placed last, because its
 * position depends on its final height. Between two pages GoOn calls Empty, once it has let go of
 * the handle.
 */
using System.Numerics;
using Hushery.Engine;

namespace Hushery.DeviceServices;

// Fills the card with the page.
internal sealed partial class SheetView
{
    private const float MostListHeight = 480, LeastListHeight = 88, LeastRoomAbove = 64;

    private readonly List<InputField> fields = [];
    private readonly List<Button> smallActions = [];
    private readonly List<SceneObject> rows = [];
    /// <summary>
    /// What rows and middle were last built from. Without these two, a mere change to busy would
    /// rebuild the list, lose its scroll position and restart the template.
    /// </summary>
    private IReadOnlyList<SheetRow> drawnRows = [];
    private string drawnTemplate = "";

    [Setting(Required = true)] public Label Caption { get; set; } = null!;
    [Setting(Required = true)] public Label Title { get; set; } = null!;
    [Setting(Required = true)] public SceneObject Spinner { get; set; } = null!;
    [Setting(Required = true)] public Label Text { get; set; } = null!;
    [Setting(Required = true)] public RawImage Picture { get; set; } = null!;
    [Setting(Required = true)] public Group MiddleHolder { get; set; } = null!;
    [Setting(Required = true)] public ScrollView List { get; set; } = null!;
    [Setting(Required = true)] public SceneObject FieldHolder { get; set; } = null!;
    [Setting(Required = true)] public Label Message { get; set; } = null!;
    [Setting(Required = true)] public Button MainButton { get; set; } = null!;
    [Setting(Required = true)] public Button CancelButton { get; set; } = null!;
    [Setting(Required = true)] public SceneObject SmallActionHolder { get; set; } = null!;
    [Setting(Required = true)] public SceneObject RowTemplate { get; set; } = null!;
    [Setting(Required = true)] public SceneObject FieldTemplate { get; set; } = null!;
    [Setting(Required = true)] public SceneObject ActionTemplate { get; set; } = null!;

    public SceneObject? Middle { get; private set; }

    public void Draw()
    {
        // Begin sets the handle before it draws, and GoOn takes the view from the SheetHandle
        // before clearing this field, so a change to an ended page can't lead here.
        var page = handle!.Page;
        Caption.Text = page.Caption;
        Title.Text = page.Title;
        Spinner.ActiveSelf = page.IsBusy;
        Write(Text, page.Text);
        Write(Message, page.Message);
        DrawPicture(page.Picture);
        DrawMiddle(page.Template);
        // The groups switch off whole areas, so MakeRow can leave its buttons usable without
        // looking at IsBusy.
        MiddleHolder.Interactable = List.SceneObject.Get<Group>()!.Interactable = !page.IsBusy;
        var hasNewRows = DrawRows(page.Rows);
        DrawFields(page);
        DrawButtons(page);

        FitList();
        // 0 is the list's end and 1 its start. This follows FitList, which settles the heights,
        // and unchanged rows leave the player's scrolling alone.
        if (hasNewRows)
            List.NormalizedY = page.ShowsLastRow ? 0 : 1;
        Place();
    }

    private static void Write(Label label, string text)
    {
        label.Text = text;
        label.SceneObject.ActiveSelf = text != "";
    }

    private static void Write(Button button, string label, bool isUsable)
    {
        button.SceneObject.GetBelow<Label>()!.Text = label;
        button.SceneObject.ActiveSelf = label != "";
        button.Interactable = isUsable;
    }

    /// <summary>Makes the copies that are missing and hides those that are too many.</summary>
    private static void Provide<T>(List<T> copies, int count, SceneObject template, SceneObject holder, Action<T, int> connect)
        where T : Component
    {
        // Copies stay for later pages, so connect runs once for each copy and is given an index,
        // not an item. Its handlers must look the item up in the page that is current when they
        // fire; a captured item would belong to an earlier page. With three copies and a count of
        // 1, the last two are hidden.
        while (copies.Count < count)
        {
            copies.Add(SceneObject.Copy(template, holder.Transform).Get<T>()!);
            connect(copies[^1], copies.Count - 1);
        }
        for (var i = 0; i < copies.Count; i++)
            copies[i].SceneObject.ActiveSelf = i < count;
        holder.ActiveSelf = count > 0;
    }

    // Nothing of a page outlives it: no password, no picture, no running template.
    private void Empty()
    {
        Selected = null;
        // The handle is already null here, so a Changed raised by this clearing can't write into
        // the texts of the ended page.
        foreach (var field in fields)
            field.Text = "";
        DrawPicture(null);
        DrawMiddle("");
        DrawRows([]);
    }

    private void DrawPicture(Texture? texture)
    {
        var frame = (RectTransform)Picture.Transform.Parent!;
        Picture.Texture = texture;
        frame.SceneObject.ActiveSelf = texture != null;
        if (texture == null)
            return;
        var size = new Vector2(texture.Width, texture.Height);
        var room = frame.SceneObject.Get<LayoutElement>()!;
        // The smaller ratio makes the whole picture fit and keeps its proportions; small pictures
        // grow. In a room of 400 by 300, a picture of 800 by 1200 gets min(0.5, 0.25) and becomes
        // 200 by 300.
        Picture.RectTransform.SizeDelta = size * Math.Min(room.PreferredWidth / size.X, room.PreferredHeight / size.Y);
    }

    private void DrawMiddle(string template)
    {
        // The same name keeps the running copy, so whatever the caller has done to Middle survives
        // a redraw.
        if (template == drawnTemplate)
            return;
        drawnTemplate = template;
        Middle?.DestroyNow();
        // A name that loads nothing leaves Middle null and the holder hidden. It is remembered all
        // the same, so redraws don't look for it again.
        Middle = template != "" && Resources.Load<SceneObject>(template) is { } found ? SceneObject.Copy(found, MiddleHolder.Transform) : null;
        MiddleHolder.SceneObject.ActiveSelf = Middle != null;
    }

    private bool DrawRows(IReadOnlyList<SheetRow> wanted)
    {
        // Rows compare by value, but an action's delegate is part of that value: a row given a
        // newly made closure counts as changed, and then the whole list is built anew.
        if (wanted.SequenceEqual(drawnRows))
            return false;
        drawnRows = [.. wanted];
        rows.ForEach(row => row.DestroyNow());
        rows.Clear();
        rows.AddRange(wanted.Select(MakeRow));
        List.SceneObject.ActiveSelf = rows.Count > 0;
        return true;
    }

    private SceneObject MakeRow(SheetRow row)
    {
        var copy = SceneObject.Copy(RowTemplate, List.Content);
        Write(copy.FindBelow("Text")!.Get<Label>()!, row.Text);
        Write(copy.FindBelow("Detail")!.Get<Label>()!, row.Detail);
        var button = copy.GetBelow<Button>()!;
        Write(button, row.Action?.Label ?? "", isUsable: true);
        // The row may be captured here, unlike in Provide, because a changed list gets new copies.
        // Run ignores a null action.
        button.Clicked.Add(() => handle?.Run(row.Action));
        return copy;
    }

    private void DrawFields(SheetPage page)
    {
        Provide(fields, page.Fields.Count, FieldTemplate, FieldHolder, (field, i) => field.Changed.Add(text => handle?.NoteText(handle.Page.Fields[i].Name, text)));
        // A busy page has taken it away.
        var lacksCursor = page is { IsBusy: false, Fields.Count: > 0 } && !fields[0].Interactable;
        // Zip ends with the page's fields, so hidden surplus copies are left out.
        foreach (var (field, wanted) in fields.Zip(page.Fields))
        {
            (field.Placeholder, field.CharacterLimit, field.IsMasked) = (wanted.Name, wanted.MostCharacters, wanted.IsMasked);
            field.Text = handle!.TextOf(wanted.Name);
            field.Interactable = !page.IsBusy;
        }
        // The flag was read before the loop, while the fields still had the state of the previous
        // draw, so this catches the step from busy back to usable. After a refused sign-in with
        // Name and Password, the cursor lands in Password.
        if (lacksCursor)
            fields[page.Fields.Count - 1].Focus();
    }

    private void DrawButtons(SheetPage page)
    {
        Write(MainButton, page.MainAction?.Label ?? "", !page.IsBusy);
        Write(CancelButton, page.CancelLabel, isUsable: true);
        MainButton.Transform.Parent!.SceneObject.ActiveSelf = page.MainAction != null || page.CancelLabel != "";

        Provide(smallActions, page.SmallActions.Count, ActionTemplate, SmallActionHolder, (button, i) => button.Clicked.Add(() => handle?.Run(handle.Page.SmallActions[i])));
        foreach (var (button, action) in smallActions.Zip(page.SmallActions))
            Write(button, action.Label, !page.IsBusy);
    }

    // The list is what gives way when a page would be higher than the screen.
    private void FitList()
    {
        var (list, content) = (List.SceneObject.Get<LayoutElement>()!, List.Content!);
        LayoutQueue.RebuildNow(CardRect);
        if (rows.Count == 0)
            return;
        LayoutQueue.RebuildNow(content);
        // The card's height in view without its list, whose height from the last fitting is still
        // included. With a card of 900 and a list of 200, the others take 900 - 32 - 200 = 668.
        var others = CardRect.Size.Y - HiddenHeight - list.PreferredHeight;
        var room = ((RectTransform)Transform).Size.Y - LeastRoomAbove - others;
        // On a sheet 1000 high those others leave 1000 - 64 - 668 = 268 for the list. Shorter
        // content takes just its own height. When less than 88 is left, the list still gets up to
        // 88 and the card reaches into the room above.
        list.PreferredHeight = Math.Min(content.Size.Y, Math.Clamp(room, LeastListHeight, MostListHeight));
        LayoutQueue.RebuildNow(CardRect);
    }
}
