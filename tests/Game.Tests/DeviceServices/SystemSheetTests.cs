/*
 * Puts pages on the system sheet over a running client and checks their queue, their input, their
 * layout and what they allocate. Page builds a page whose main button and whose cancel each add a
 * line with its title to one list, so that list shows which pages ended, how, how often and in
 * what order. Tests vary such a page by "with" and act on it through the client's keys and
 * presses.
 */
using System.Numerics;
using Hushery.DeviceServices;
using Hushery.Engine;
using Hushery.Game.Tests.Core;
using Hushery.Game.Tests.Integration;

namespace Hushery.Game.Tests.DeviceServices;

public sealed class SystemSheetTests : IDisposable
{
    private readonly RunningClient client = new();
    private readonly List<string> ends = [];

    public SystemSheetTests() => client.SeesTheEnd();

    public void Dispose() => client.Dispose();

    [Fact]
    public void PagesWaitInOrderAndEachEndsOnce()
    {
        // The sheet has to work while the game's time stands still.
        Time.Scale = 0;
        var first = SystemSheet.Show(Page("one"));
        // Cancelled while it still waits behind "one", so its end is the first in the list and it
        // is never shown.
        SystemSheet.Show(Page("withdrawn")).Cancel();
        SystemSheet.Show(Page("two"));
        SystemSheet.Show(Page("three"));

        client.SeesSheet("one");
        Assert.DoesNotContain("two", RunningClient.SheetText);
        client.PressOnSheet("Go");
        // This page has already ended by its button; a cancel that comes after must add nothing.
        first.Cancel();
        client.SeesSheet("two");
        client.HitKey(Key.Escape);
        client.PressOnSheet("Cancel");

        Assert.Equal(["withdrawn cancelled", "one done", "two cancelled", "three cancelled"], ends);
        Assert.False(SystemSheet.IsUp || SystemSheet.IsVisible || Loop.HasQuit);
        // While a page was up, Escape only cancelled it. With none left the same key reaches the
        // app, which quits.
        client.HitKey(Key.Escape);
        Assert.True(Loop.HasQuit);
    }

    [Fact]
    public void TheAppGetsNothingFromTheCallOnAndCannotTakeTheSheetAway()
    {
        // A button of the app's own covers the whole screen, on a canvas with a high sorting
        // order, to catch any input that the sheet lets through.
        var button = SceneObject.Copy(Templates.Load("""
            <Object><Canvas mode="Overlay" sortingOrder="30000"/><Raycaster/><Object anchors="0 0 1 1"><Image/><Button/></Object></Object>
            """, "Cover"), null).GetBelow<Button>()!;
        button.Clicked.Add(() => ends.Add("app"));
        PointerInput.MoveTo(new(Screen.Width / 2, Screen.Height - 20));
        client.Step();
        PointerInput.Press();
        client.Step();

        // The press began on the app's button before the call. Its release, and a whole click
        // after it, come before any frame has run, and still none may reach that button.
        SystemSheet.Show(Page("one"));
        PointerInput.Release();
        PointerInput.Press();
        PointerInput.Release();
        client.SeesSheet();
        PointerInput.Press();
        PointerInput.Release();
        client.Step();
        // Switches off the app's event system, closes its forms and reloads its scene. The page
        // must still be there and its button must still work.
        UGUI.CUIManager.GetInstance().GetEventSystem().SceneObject.ActiveSelf = false;
        UGUI.CUIManager.GetInstance().CloseAllForm(null, true, true);
        GlobalBehaviour.ShareInstance()!.ReloadGameScene();
        client.Run(0.2f);

        client.PressOnSheet("Go");
        Assert.Equal(["one done"], ends);
    }

    [Fact]
    public void KeysWalkTheFieldsAndABusyPageCanOnlyBeCancelled()
    {
        // The action keeps its page and makes it busy. After that neither button nor Enter may run
        // it again, and only a cancel is left.
        var send = new SheetAction("Go", sheet =>
        {
            ends.Add($"{sheet.TextOf("Name")}/{sheet.TextOf("Word")}");
            sheet.Change(page => page with { IsBusy = true });
        }) { KeepsPage = true };
        SystemSheet.Show(Page("one") with { Fields = [new("Name"), new("Word", IsMasked: true)], MainAction = send, SmallActions = [send with { Label = "Also" }] });

        // Enter and Tab go from Name to Word, and Tab goes from the last field back to the first.
        // So Name gets "<b>A" and "da", Word gets "sec" and "ret", and Enter in the last field
        // runs the action with "<b>Ada/secret". "late" meets a busy page and is lost. The tap near
        // the corner must not take the focus away.
        foreach (var (text, key) in new[] { ("<b>A", Key.Enter), ("sec", Key.Tab), ("da", Key.Tab), ("ret", Key.Enter), ("late", Key.Enter) })
        {
            PointerInput.TypeText(text);
            client.Tap(new Vector2(20, Screen.Height - 20));
            client.HitKey(key);
        }
        client.PressOnSheet("Go");
        client.PressOnSheet("Also");
        // Six stars for the six letters of "secret": the text typed while busy was not added.
        Assert.Contains("\n******\n", RunningClient.SheetText);
        client.HitKey(Key.Escape);

        Assert.Equal(["<b>Ada/secret", "one cancelled"], ends);
        Assert.False(Loop.HasQuit);
    }

    [Fact]
    public void ALongListScrollsInsideTheScreen()
    {
        // Far more than fits: thirty rows beside a picture, fields and text. The card's upper edge
        // must stay on the screen, and as the list opens at its last row, "Take 30" can be pressed
        // at once.
        SystemSheet.Show(Page("one") with
        {
            Rows = [.. Enumerable.Range(1, 30).Select(n => new SheetRow($"Row {n}", "Detail", new($"Take {n}", _ => ends.Add($"row {n}"))))],
            ShowsLastRow = true,
            Picture = Texture.White,
            Fields = [new("Name"), new("Word")],
            Text = "One\nTwo\nThree",
        });
        client.SeesSheet();
        var card = (RectTransform)SystemSheet.View!.Card.Transform;
        Assert.InRange(RectConvert.WorldToScreen(null, card.ToWorld(new(0, card.Rect.YMax, 0))).Y, Screen.Height / 2, Screen.Height);

        client.PressOnSheet("Take 30");
        Assert.Equal(["row 30"], ends);
    }

    /// <summary>
    /// The client is disposed here and again when the test ends, so RunningClient has to bear a
    /// second call.
    /// </summary>
    [Fact]
    public void AtRestAndWhenGoneTheSheetAllocatesNothing()
    {
        // Alone in the scene: the app has timers of its own.
        client.Dispose();
        var sheet = SystemSheet.Show(Page("one") with { Rows = [new("Row")], Fields = [new("Name")] });
        Assert.Equal(0, Allocations.Of(() => Loop.Step(0.02f)));
        Assert.True(SystemSheet.View!.IsAtRest);
        sheet.Close();
        Assert.Equal(0, Allocations.Of(() => Loop.Step(0.02f)));
    }

    /// <summary>
    /// The title also names the page in the list of ends, so pages shown together need different
    /// ones.
    /// </summary>
    private SheetPage Page(string title) => new("Test page", title)
    {
        MainAction = new("Go", _ => ends.Add(title + " done")),
        Cancelled = () => ends.Add(title + " cancelled"),
    };
}
