using System.Globalization;

namespace Hushery.Engine;

public partial class InputField
{
    private int caret;

    // An input method's word. It stands at the caret, and is no part of the text yet.
    private string unfinished = "";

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
        Edit(caret, caret, kept.Length > room ? kept[..StartOfSign(kept, room)] : kept);
    }

    public void OnUnfinished(string part)
    {
        // The end of a word counts also in a field that may not be written in any more.
        if (part == unfinished || part.Length > 0 && !(IsFocused && CanAct))
            return;
        unfinished = part;
        ShowText();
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
            case Key.Backspace: Edit(EndsInLetterOrAccent ? caret - 1 : Before(caret), caret, ""); break;
            case Key.Delete: Edit(caret, After(caret), ""); break;
            case Key.V when Keys.IsHeld(Key.Control): Paste(Device.Clipboard.ReplaceLineEndings("\n")); break;
            case Key.Enter when Multiline: OnText("\n"); break;
            case Key.Enter: Unfocus(); break;
        }
    }

    private void Paste(string copied) => OnText(Multiline ? copied : copied.Replace('\n', ' ').Replace('\t', ' '));

    // Whoever mistypes an accent deletes that alone. An emoji can end in a variation selector, which nobody types.
    private bool EndsInLetterOrAccent => caret > 0 && text[caret - 1] is var last and (< '\uFE00' or > '\uFE0F')
        && (char.IsLetter(last) || char.GetUnicodeCategory(last) is UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark);

    // A flag or a letter with its accents is one sign of several characters.
    private int After(int index) => EndOfSign(text, index);

    private int Before(int index) => StartOfSign(text, Math.Max(index - 1, 0));

    private static int EndOfSign(string text, int start) => start + StringInfo.GetNextTextElementLength(text.AsSpan(start));

    /// <summary>Where the sign begins that has the character at the index.</summary>
    private static int StartOfSign(string text, int index)
    {
        // None goes on with a plain letter, and a text can be too long to go through from its beginning.
        var start = index;
        while (start > 0 && (start == text.Length || !char.IsBetween(text[start], ' ', '~')))
            start--;
        while (start < text.Length && EndOfSign(text, start) is var end && end <= index)
            start = end;
        return start;
    }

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
