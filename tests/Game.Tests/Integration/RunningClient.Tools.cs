using System.Numerics;
using Hushery.Engine;

namespace Hushery.Game.Tests.Integration;

// What a developer does in the lists under "Me".
internal sealed partial class RunningClient
{
    /// <summary>From the home screen to the list of developer tools.</summary>
    public void OpenDeveloperTools()
    {
        Press("Me");
        TapRow("Developer tools");
        Sees("Diagnostics");
        Step(0.5f);
    }

    /// <summary>Scrolls the button with this label to the middle of its list, as far as that goes, and taps it near its left end.</summary>
    public void TapRow(string label)
    {
        Step(0.5f);
        var row = TheOne(Shown<Button>().Select(button => button.SceneObject).Where(button => button.GetBelow<Label>()?.Text == label), label);
        if (row.GetInAncestors<ScrollView>() is { } list)
        {
            var middle = MiddleOf(list.SceneObject);
            Wheel(middle, (MiddleOf(row).Y - middle.Y) / list.WheelStep);
        }

        // The badge and the detector lie on the right.
        Tap(new Vector2(Screen.Width / 5f, InView(row).Y));
        Step();
    }

    /// <summary>Opens a drop-down and taps one of its entries.</summary>
    public void Select(DropDown choice, string entry)
    {
        Tap(choice.SceneObject);
        TapRow(entry);
    }

    /// <summary>Taps a field, and types in place of what stands there.</summary>
    public void TypeInto(InputField field, string text)
    {
        Tap(field.SceneObject);
        foreach (var _ in field.Text)
            PointerInput.KeyDown(Key.Backspace);
        PointerInput.KeyUp(Key.Backspace);
        Type(text);
    }
}
