using Hushery.DeviceServices;
using Hushery.Engine;

namespace Hushery.Game.Tests.Integration;

// What a player does on the system sheet.
internal sealed partial class RunningClient
{
    public const string TestPassword = "quiet-owl-42";

    /// <summary>All that can be read on the sheet.</summary>
    public static string SheetText => string.Join('\n', OnSheet<Label>().Select(label => label.Text));

    /// <summary>Waits until a page with this text has risen.</summary>
    public void SeesSheet(string text = "", float within = 12)
    {
        for (float passed = 0; SystemSheet.View is not { IsAtRest: true } || !SheetText.Contains(text); passed += Frame)
        {
            Assert.True(passed < within, $"No sheet shows '{text}' after {within} s. The screen:\n{Text}\n\n{Lines}");
            Step();
        }
    }

    /// <summary>Presses a button, a small action or a row's action. After a page's last press the sheet has slid away.</summary>
    public void PressOnSheet(string label)
    {
        SeesSheet(label);
        TapOnSheet(OnSheet<Button>().First(button => button.SceneObject.GetBelow<Label>()?.Text == label));
    }

    /// <summary>Taps the field with this name, and types in place of what stands there.</summary>
    public void TypeOnSheet(string field, string text)
    {
        SeesSheet();
        var input = Assert.Single(OnSheet<InputField>(), candidate => candidate.Placeholder == field);
        TapOnSheet(input);
        foreach (var _ in input.Text)
            PointerInput.KeyDown(Key.Backspace);
        PointerInput.KeyUp(Key.Backspace);
        Type(text);
    }

    /// <summary>Gets through a test sign-in. The person is made unless he is known, with this password.</summary>
    public void SignInOnSheet(string name, string password = TestPassword)
    {
        SeesSheet("Test sign-in");
        var page = SystemSheet.Current!;
        TypeOnSheet("Name", name);
        TypeOnSheet("Password", password);
        PressOnSheet("Create test account");
        while (page is { IsOpen: true, Page.IsBusy: true })
            Step();
        Assert.False(page.IsOpen, page.Page.Message);
        LetSlideAway(page);
    }

    /// <summary>Like <see cref="PressKey"/>. When the key ends a page, the sheet has slid away afterwards.</summary>
    public void HitKey(Key key)
    {
        var page = SystemSheet.Current;
        PressKey(key);
        LetSlideAway(page);
    }

    private static List<T> OnSheet<T>()
        where T : Component
    {
        var found = new List<T>();
        SystemSheet.View?.SceneObject.GetAllBelow(found);
        return found.FindAll(component => component.SceneObject.ActiveInTree);
    }

    private void TapOnSheet(Component control)
    {
        var page = SystemSheet.Current;
        Tap(control.SceneObject);
        LetSlideAway(page);
    }

    private void LetSlideAway(SheetHandle? page)
    {
        while (page is { IsOpen: false, View: not null } && !Loop.HasQuit)
            Step(0.1f);
    }
}
