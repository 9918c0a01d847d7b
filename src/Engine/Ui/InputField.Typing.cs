namespace Hushery.Engine;

public partial class InputField
{
    private int caret;

    /// <summary>How many characters lie before the place where typing goes on. A text from code puts it at the end.</summary>
    public int Caret
    {
        get => caret;
        set => MoveCaret(Math.Clamp(value, 0, text.Length));
    }

    public void OnText(string typed)
    {
        if (!IsFocused || !CanAct)
            return;
        var room = CharacterLimit > 0 ? Math.Max(CharacterLimit - text.Length, 0) : int.MaxValue;
        var kept = string.Concat(typed.Where(c => !char.IsControl(c) || c is '\n' or '\t' && Multiline));
        if (kept.Length > room)
            kept = kept[..(room > 0 && char.IsHighSurrogate(kept[room - 1]) ? room - 1 : room)];
        Edit(caret, caret, kept);
    }

    public void OnKey(Key key)
    {
        if (!IsFocused || !CanAct)
            return;
        switch (key)
        {
            case Key.Left: MoveCaret(Before(caret)); break;
            case Key.Right: MoveCaret(After(caret)); break;
            case Key.Home: MoveCaret(0); break;
            case Key.End: MoveCaret(text.Length); break;
            case Key.Backspace: Edit(Before(caret), caret, ""); break;
            case Key.Delete: Edit(caret, After(caret), ""); break;
            case Key.V when Keys.IsHeld(Key.Control): OnText(Device.Clipboard.ReplaceLineEndings(Multiline ? "\n" : " ")); break;
            case Key.Enter when Multiline: OnText("\n"); break;
            case Key.Enter: Unfocus(); break;
        }
    }

    // A character outside the first 65,536 takes two places and is passed or deleted as one.
    private int Before(int index) => Math.Max(IsWithinPair(index - 1) ? index - 2 : index - 1, 0);

    private int After(int index) => Math.Min(IsWithinPair(index + 1) ? index + 2 : index + 1, text.Length);

    private bool IsWithinPair(int index) => index > 0 && index < text.Length && char.IsSurrogatePair(text[index - 1], text[index]);

    private void Edit(int from, int to, string inserted)
    {
        if (from == to && inserted.Length == 0)
            return;
        text = string.Concat(text.AsSpan(0, from), inserted, text.AsSpan(to));
        caret = from + inserted.Length;
        ShowText();
        Changed.Invoke(text);
    }

    private void MoveCaret(int index)
    {
        caret = index;
        ShowText();
    }
}
