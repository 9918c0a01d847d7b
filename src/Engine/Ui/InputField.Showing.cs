using System.Numerics;

namespace Hushery.Engine;

public partial class InputField
{
    private const float CaretWidth = 2;
    private const float BlinkSeconds = 0.5f;

    // The caret lies over an unfinished word, which must stay legible.
    private const float UnfinishedMark = 0.25f;

    private static readonly TextLayout measure = new();

    private Image? caretImage;
    private float shownSince;
    private int focusedIn;

    // Where the part of a long line begins that is shown.
    private int firstShown;

    public Rect? TypingArea
    {
        get
        {
            if (!IsFocused || !CanAct || !caretImage.Exists() || caretImage.Canvas is not { } canvas)
                return null;
            Span<Vector3> corners = stackalloc Vector3[4];
            caretImage.RectTransform.GetWorldCorners(corners);
            var camera = canvas.IsOverlay ? null : canvas.Camera;
            return Rect.FromMinMax(RectConvert.WorldToScreen(camera, corners[0]), RectConvert.WorldToScreen(camera, corners[2]));
        }
    }

    protected override void OnUpdate()
    {
        if (!IsFocused || !caretImage.Exists())
            return;
        var isOn = (int)((Time.RealTime - shownSince) / BlinkSeconds) % 2 == 0;
        caretImage.Tint = Color.White.WithAlpha(unfinished.Length > 0 ? UnfinishedMark : isOn ? 1 : 0);
    }

    protected override void OnRectChanged() => ShowText();

    private void ShowText()
    {
        if (PlaceholderLabel.Exists())
            PlaceholderLabel.Enabled = text.Length + unfinished.Length == 0;
        if (!Label.Exists() || !IsActive)
            return;
        // What a user writes is never markup.
        Label.Markup = false;
        Label.Wrap = Multiline;
        var shown = text.Insert(caret, unfinished);
        if (isMasked)
            shown = new string('*', shown.Length);
        Label.Text = Multiline ? shown : FitLine(Label, shown);
        ShowCaret(Label);
    }

    private string FitLine(Label label, string line)
    {
        // What was made to fit the text must go on showing all of it.
        var room = label.RectTransform.Size.X + 0.01f;
        var typed = caret + unfinished.Length;
        firstShown = IsFocused ? Math.Min(firstShown, caret) : 0;
        if (IsFocused)
            firstShown = typed - Most(typed - firstShown, count => WidthOf(label, line.AsSpan(typed - count, count)) <= room);
        if (StartOfSign(line, firstShown) is var start && start < firstShown)
            firstShown = EndOfSign(line, start);
        var end = firstShown + Most(line.Length - firstShown, count => count == 1 || WidthOf(label, line.AsSpan(firstShown, count)) <= room);
        return line[firstShown..StartOfSign(line, end)];
    }

    /// <summary>How many characters fit. It begins with few: a line from a file may be of any length.</summary>
    private static int Most(int length, Predicate<int> fits)
    {
        var (fitting, tooMany) = (0, 1);
        while (tooMany <= length && fits(tooMany))
            (fitting, tooMany) = (tooMany, tooMany * 2);
        for (tooMany = Math.Min(tooMany, length + 1); tooMany - fitting > 1;)
        {
            var middle = (fitting + tooMany) / 2;
            if (fits(middle))
                fitting = middle;
            else
                tooMany = middle;
        }
        return fitting;
    }

    private void ShowCaret(Label label)
    {
        if (!IsFocused)
        {
            if (caretImage.Exists())
                caretImage.Enabled = false;
            return;
        }
        if (!caretImage.Exists())
            caretImage = MakeCaret(label);
        caretImage.Color = label.Color;
        caretImage.Enabled = true;
        shownSince = Time.RealTime;

        var mark = AreaOf(label, caret - firstShown, caret - firstShown + unfinished.Length);
        caretImage.RectTransform.SizeDelta = new(Math.Max(mark.Width, CaretWidth), mark.Height);
        caretImage.RectTransform.LocalPosition = new(mark.XMin, mark.YMax, 0);
    }

    /// <summary>Where the shown characters from start to end stand: of a word on two lines the second part.</summary>
    private Rect AreaOf(Label label, int start, int end)
    {
        var font = label.Font ?? Font.Default;
        var area = label.RectTransform.Rect;
        var lineHeight = font.LineHeight * label.Size;
        var width = Multiline ? area.Width : float.PositiveInfinity;
        var typed = label.Text.AsSpan(0, Math.Clamp(end, 0, label.Text.Length));
        var part = WidthOf(label, typed[Math.Clamp(start, 0, typed.Length)..]);
        measure.Set(font, label.Size, typed, width);
        var (line, before) = (measure.Lines.Length - 1, measure.Lines[^1].Width);
        measure.Set(font, label.Size, label.Text, width);
        // Within a sign of several parts: they can take more lines than the whole.
        if (line >= measure.Lines.Length)
            (line, before) = (measure.Lines.Length - 1, measure.Lines[^1].Width);
        // The first letters of a word may fit the line before the one on which the whole word stands. What is typed behind a blank begins it.
        var next = measure.Lines[line].EndWord;
        if (next < measure.Words.Length && measure.Words[next] is { First: 0 } begun
            && (begun.Character < typed.Length || begun.Character == typed.Length && WordBreaks.IsBlank(typed[^1])))
            (line, before) = (line + 1, font.Shape(typed[begun.Character..]).Width * label.Size);
        part = Math.Min(part, before);
        var height = TextMeasure.Height(font, label.Size, measure.Lines.Length, label.LineSpacing);
        var (column, row) = ((int)label.Alignment % 3 * 0.5f, (int)label.Alignment / 3 * 0.5f);
        return new(
            area.XMin + (area.Width - measure.Lines[line].Width) * column + before - part,
            area.YMax - (area.Height - height) * row - line * lineHeight * label.LineSpacing - lineHeight,
            part,
            lineHeight);
    }

    private void MoveCaretTo(Vector2 place, Label label)
    {
        // The press that gave the focus meant what was shown before it.
        if (focusedIn == Time.FrameNumber)
            MoveCaret(0);
        MoveCaret(firstShown + Most(label.Text.Length, count =>
        {
            var start = Before(firstShown + count);
            var sign = AreaOf(label, start - firstShown, After(start) - firstShown);
            if (Multiline && (place.Y < sign.YMin || place.Y >= sign.YMax))
                return place.Y < sign.YMin;
            // The nearer side of a sign counts. The blank or break before a line has no width.
            return sign.Center.X < place.X || sign.Width == 0 && char.IsWhiteSpace(text[start]);
        }));
    }

    private float WidthOf(Label label, ReadOnlySpan<char> part)
    {
        measure.Set(label.Font ?? Font.Default, label.Size, part);
        return measure.Width;
    }

    private static Image MakeCaret(Label label)
    {
        var image = SceneObject.WithRect("Caret", label.Transform).AddComponent<Image>();
        image.RaycastTarget = false;
        image.RectTransform.Pivot = new Vector2(0, 1);
        return image;
    }
}
