/*
 * Keeps the entries and the selected index, and shows the selected one in the caption. A left
 * click or a submit has DropDownList build the list object, which is held here until Close
 * destroys it. A clicked row calls back into Close and then Index, whose setter raises Changed.
 */
using System.Diagnostics.CodeAnalysis;

namespace Hushery.Engine;

/// <summary>Shows one of several entries, and all of them in a list when clicked.</summary>
public class DropDown : Selectable, IPointerClick, ISubmit, ICancel
{
    private List<string> entries = [];
    private int index;
    private SceneObject? list;

    /// <summary>Another entry was selected, by the user or from code.</summary>
    public Event<int> Changed { get; } = new();

    /// <summary>Shows the selected entry.</summary>
    [Setting] public Label? Caption { get; set; }

    /// <summary>Setting it selects the first entry and raises no event.</summary>
    [Setting, AllowNull]
    public List<string> Entries
    {
        get => entries;
        set
        {
            // The given list is kept, not copied, so Add also extends the caller's list.
            entries = value ?? [];
            index = 0;
            ShowCaption();
        }
    }

    [Setting]
    public int Index
    {
        get => index;
        set
        {
            // The inner Max keeps the upper bound from being -1 without entries, on which Clamp
            // would throw. Of three entries, 7 selects index 2.
            value = Math.Clamp(value, 0, Math.Max(entries.Count - 1, 0));
            if (value == index)
                return;
            index = value;
            ShowCaption();
            Changed.Invoke(index);
        }
    }

    public bool IsOpen => list.Exists();

    public void Clear() => Entries = [];

    public void Add(params IEnumerable<string> more)
    {
        entries.AddRange(more);
        ShowCaption();
    }

    public void Open()
    {
        if (CanAct && !IsOpen && entries.Count > 0)
            list = DropDownList.Open(this);
    }

    public void Close()
    {
        list?.Destroy();
        list = null;
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (e.Button == PointerButton.Left)
            Open();
    }

    public void OnSubmit(PointerEvent e) => Open();

    public void OnCancel(PointerEvent e) => Close();

    protected override void OnEnable()
    {
        base.OnEnable();
        ShowCaption();
    }

    protected override void OnDisable()
    {
        // The list hangs below the root canvas, not below this control, so it wouldn't vanish
        // along with it.
        Close();
        base.OnDisable();
    }

    private void ShowCaption()
    {
        if (Caption.Exists())
            Caption.Text = index < entries.Count ? entries[index] : "";
    }
}
