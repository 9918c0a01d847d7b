/*
 * Shows the lines of a LogHistory in a table that reuses its cells. Open takes the history and the
 * action for closing, restores the stored level filter and goes to the end; ShowNewLines must
 * follow each intake that changed the history. Both refresh through ShowLines, which sets the item
 * count and the level counters, while FillRow supplies a row whenever the table asks for one. The
 * arrays of switches and colors are indexed by the number of the LogLevel.
 */
using System.Globalization;
using System.Numerics;
using Hushery.Engine;

/// <summary>The log console's list. It follows new lines while it is at its end; a tap on a line shows all of it.</summary>
public class LogWindow : Component
{
    private const string HiddenLevelsKey = "logConsole.hiddenLevels";

    [Setting(Required = true)] private Button closeButton = null!, clearButton = null!;

    /// <summary>In the order of the levels. Each has a label "Count".</summary>
    [Setting(Required = true)] private Toggle[] levelSwitches = [];
    [Setting(Required = true)] private Color[] levelColors = [];
    [Setting(Required = true)] private CUITableView table = null!;
    [Setting(Required = true)] private SceneObject rowTemplate = null!, emptyNote = null!, detail = null!;
    [Setting(Required = true)] private Label detailText = null!;
    [Setting(Required = true)] private Button detailCloseButton = null!;

    private LogHistory history = null!;
    private Action? closed;

    private ScrollView List => table.ScrollView!;

    /// <summary>How far the list is scrolled down.</summary>
    private float Scrolled
    {
        get => table.rectTransform.AnchoredPosition.Y;
        set => table.rectTransform.AnchoredPosition = table.rectTransform.AnchoredPosition with { Y = value };
    }

    /// <summary>
    /// The scroll position that shows the last line: a table 1000 high in a view of 300 gives 700.
    /// </summary>
    private float End => table.rectTransform.Size.Y - ((RectTransform)List.Transform).Size.Y;

    internal void Open(LogHistory lines, Action onClosed)
    {
        (history, closed) = (lines, onClosed);
        // The mask decides which lines Shown holds, so it is set before the switches and the list
        // are filled from the history.
        history.HiddenLevels = KeyValueStore.GetInt(HiddenLevelsKey);
        for (var level = 0; level < levelSwitches.Length; level++)
            levelSwitches[level].Set(history.Shows((LogLevel)level), tell: false);
        detail.ActiveSelf = false;
        SceneObject.ActiveSelf = true;
        ShowEnd();
    }

    /// <param name="pushedOut">Lines that have left at the top. Those in view keep their place.</param>
    internal void ShowNewLines(int pushedOut)
    {
        // Read before ShowLines, because a new item count can move the end. One unit of tolerance
        // still counts as being there.
        var wasAtEnd = Scrolled >= End - 1;
        ShowLines();
        // Lines gone from the top move the rest up. With cells 40 high, 3 lines pushed out and a
        // position of 500, the new position is 380.
        Scrolled = wasAtEnd ? End : Math.Max(Scrolled - pushedOut * table.cellSize.Y, 0);
    }

    protected override void OnWake()
    {
        table.onInitItem += FillRow;
        // Reads the field at the click, so the action from the latest Open is the one that runs.
        closeButton.Clicked.Add(() => closed?.Invoke());
        detailCloseButton.Clicked.Add(() => detail.ActiveSelf = false);
        clearButton.Clicked.Add(() =>
        {
            history.Clear();
            ShowEnd();
        });
        foreach (var (level, levelSwitch) in levelSwitches.Index())
            levelSwitch.Changed.Add(isOn => Switch((LogLevel)level, isOn));
    }

    private void Switch(LogLevel level, bool isOn)
    {
        history.Show(level, isOn);
        // Stores the whole mask, read back after Show has changed the one bit.
        KeyValueStore.SetInt(HiddenLevelsKey, history.HiddenLevels);
        ShowEnd();
    }

    private void ShowEnd()
    {
        ShowLines();
        List.Stop();
        // Comes after ShowLines, since End depends on the height for the new item count.
        Scrolled = End;
    }

    private void ShowLines()
    {
        table.SetItemCount(history.Shown.Count);
        emptyNote.ActiveSelf = history.Shown.Count == 0;
        for (var level = 0; level < levelSwitches.Length; level++)
            LabelOf(levelSwitches[level].Transform, "Count").Text = history.CountOf((LogLevel)level).ToString(CultureInfo.InvariantCulture);
    }

    private void FillRow(ref CTableCell? cell, int index, int cellNum)
    {
        // Must be noted before CellFrom fills in the cell. A reused cell already has its listener,
        // and a second one would handle each tap twice.
        var isNew = cell == null;
        var row = table.CellFrom(rowTemplate, ref cell, index);
        if (isNew)
            ListenTo(cell!);

        var line = history.Shown[index];
        row.Transform.FindChild("Level")!.SceneObject.Get<Image>()!.Color = levelColors[(int)line.Level];
        LabelOf(row.Transform, "Text").ShowBeginning(line.Text);
    }

    private void ListenTo(CTableCell cell) => cell.trans.SceneObject.Get<Button>()!.Clicked.Add(() =>
    {
        // The index is looked up at the tap, because the cell may have been given to another line
        // since it was made.
        var line = history.Shown[cell.index];
        // Trimming removes the blank lines that would remain when there is no stack.
        detailText.Text = $"{line.Level}: {line.Text}\n\n{line.Stack}".TrimEnd();
        detailText.RectTransform.AnchoredPosition = Vector2.Zero;
        detail.ActiveSelf = true;
    });

    private static Label LabelOf(Transform parent, string child) => parent.FindChild(child)!.SceneObject.Get<Label>()!;
}
