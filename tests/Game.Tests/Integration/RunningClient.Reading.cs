using System.Numerics;
using Hushery.Engine;

namespace Hushery.Game.Tests.Integration;

// What a player does in a chapter.
internal sealed partial class RunningClient
{
    private const int Dial = 40, Spot = 41;

    /// <summary>The line on which the reading screen stands; null while it isn't open.</summary>
    public JDT_Dialog? Line => Lua("local view = logic.UIMgr:GetView2('BookReading') return view and view.walk.line") as JDT_Dialog;

    /// <summary>Lets up to this many seconds pass until the condition holds.</summary>
    public void Until(Func<bool> condition, float within = 12)
    {
        for (float passed = 0; !condition(); passed += Frame)
        {
            if (passed >= within)
                Assert.Fail($"It has not happened after {within} s. The screen says:\n{Text}\n\n{Lines}");
            Step();
        }
    }

    /// <summary>Goes straight to the chapter, past library and detail.</summary>
    public void OpenChapter(int book, int chapter = 1)
    {
        Lua($"require('reading.reader').Open({book}, {chapter}, 0)");
        SeesALine();
    }

    /// <summary>Waits until a chapter is open and takes taps.</summary>
    public void SeesALine()
    {
        Until(() => Line != null);
        Settle();
    }

    /// <summary>Does what the line asks for: a tap, the spot in the scene, or the dial. Not for a choice.</summary>
    public void ReadOn()
    {
        var line = Line!;
        if (line.dialog_type == Dial)
            WindDial(line.modelid);
        else if (line.dialog_type == Spot)
            Tap(Shown<UISceneInteraction>().Single().ActionTarget.SceneObject);
        else
            Tap(new Vector2(8, Screen.Height / 2f));
        SeesAnotherLineThan(line);
    }

    /// <param name="option">From 1.</param>
    public void Choose(int option)
    {
        var line = Line!;
        Tap(Option(option).SceneObject);
        SeesAnotherLineThan(line);
    }

    public static UIBubbleSelectionItem Option(int option) => Shown<UIBubbleSelectionItem>().Single(button => button.Index == option - 1);

    /// <summary>Reads until it stands on such a line, or the chapter has ended.</summary>
    /// <param name="choose">The option to take at a choice on the way; without it the first.</param>
    public void ReadTo(Func<JDT_Dialog, bool> isThere, Func<JDT_Dialog, int>? choose = null)
    {
        while (Line is { } line && !isThere(line))
        {
            if (line.selection_num > 0)
                Choose(choose?.Invoke(line) ?? 1);
            else
                ReadOn();
        }
    }

    public void ReadToChoice() => ReadTo(line => line.selection_num > 0);

    /// <summary>Stops at a choice whose second option has a price.</summary>
    public void ReadToPaidChoice() => ReadTo(line => line.requirement2 > 0);

    /// <inheritdoc cref="ReadTo"/>
    public void ReadToEnd(Func<JDT_Dialog, int>? choose = null) => ReadTo(_ => false, choose);

    private void SeesAnotherLineThan(JDT_Dialog line)
    {
        Until(() => Line != line);
        Settle();
    }

    // The view takes no tap until the newest bubble and its options have arrived. Long frames keep the tests quick.
    private void Settle()
    {
        Step();
        Step(0.64f);
    }

    private void WindDial(int turns)
    {
        const int StepsInATurn = 8;
        var unit = Screen.Width / 720f;
        Run(0.5f);
        PressAt(PointAt(0));
        for (var step = 0; step <= turns * StepsInATurn; step++)
        {
            PointerInput.MoveTo(PointAt(step + 0.5f));
            Step();
        }
        PointerInput.Release();

        Vector2 PointAt(float step)
        {
            var (sin, cos) = MathF.SinCos(step * MathF.Tau / StepsInATurn);
            return unit * new Vector2(360 + 140 * sin, 237 + 140 * cos);
        }
    }
}
