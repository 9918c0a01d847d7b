using System.Diagnostics.CodeAnalysis;

namespace Hushery.Engine;

/// <summary>A text that the user writes while the field is focused.</summary>
public partial class InputField : Selectable, ITyping, ICancel
{
    private string text = "";
    private bool isMasked;

    /// <summary>Inside the call that changes the text, by typing or from code.</summary>
    public Event<string> Changed { get; } = new();

    /// <summary>The field lost the focus, or Enter was pressed.</summary>
    public Event<string> EndEdit { get; } = new();

    /// <summary>Shows the text.</summary>
    [Setting] public Label? Label { get; set; }

    /// <summary>Shown while the text is empty.</summary>
    [Setting] public Label? PlaceholderLabel { get; set; }

    /// <summary>Most characters that can be typed; 0 for no limit.</summary>
    [Setting] public int CharacterLimit { get; set; }

    /// <summary>Enter begins a new line instead of ending the edit.</summary>
    [Setting] public bool Multiline { get; set; }

    /// <summary>Asks a device with an input line of its own above its keyboard not to show it. Kept only.</summary>
    [Setting] public bool HideDeviceLine { get; set; }

    /// <summary>Shows an asterisk for each character.</summary>
    [Setting]
    public bool IsMasked
    {
        get => isMasked;
        set
        {
            if (value == isMasked)
                return;
            isMasked = value;
            ShowText();
        }
    }

    [Setting, AllowNull]
    public string Text
    {
        get => text;
        set
        {
            value ??= "";
            if (value == text)
                return;
            text = value;
            caret = text.Length;
            ShowText();
            Changed.Invoke(text);
        }
    }

    public string Placeholder
    {
        get => PlaceholderLabel?.Text ?? "";
        set
        {
            if (PlaceholderLabel.Exists())
                PlaceholderLabel.Text = value;
        }
    }

    public bool IsFocused { get; private set; }

    /// <summary>Puts the caret at the end and takes what is typed.</summary>
    public void Focus()
    {
        if (CanAct && EventSystem.Current is { } system)
            system.Selected = SceneObject;
    }

    public void Unfocus()
    {
        if (IsFocused && EventSystem.Current is { } system)
            system.Selected = null;
    }

    public override void OnSelect()
    {
        if (!CanAct)
            return;
        IsFocused = true;
        focusedIn = Time.FrameNumber;
        caret = text.Length;
        ShowText();
    }

    public override void OnDeselect()
    {
        if (!IsFocused)
            return;
        IsFocused = false;
        unfinished = "";
        ShowText();
        EndEdit.Invoke(text);
    }

    /// <summary>Puts the caret where the text is pressed.</summary>
    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (e.Button == PointerButton.Left && IsFocused && Label.Exists() && RectConvert.ScreenToLocalInRect(Label.RectTransform, e.Position, e.PressCamera, out var place))
            MoveCaretTo(place, Label);
    }

    /// <summary>As a phone's keyboard takes the back key, the field takes Escape for itself.</summary>
    public void OnCancel(PointerEvent e)
    {
        if (IsFocused)
            Keys.UseUp(Key.Escape);
        Unfocus();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        ShowText();
    }

    protected override void OnDisable()
    {
        Unfocus();
        base.OnDisable();
    }
}
