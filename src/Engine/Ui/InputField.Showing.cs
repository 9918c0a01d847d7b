using System.Numerics;

namespace Hushery.Engine;

public partial class InputField
{
    private const float CaretWidth = 2;
    private const float BlinkSeconds = 0.5f;

    private static readonly TextLayout measure = new();

    private Image? caretImage;
    private float shownSince;

    // Where the part of a long line begins that is shown.
    private int firstShown;

    protected override void OnUpdate()
    {
        if (IsFocused && caretImage.Exists())
            caretImage.Tint = Color.White.WithAlpha((int)((Time.RealTime - shownSince) / BlinkSeconds) % 2 == 0 ? 1 : 0);
    }

    protected override void OnRectChanged() => ShowText();

    private void ShowText()
    {
        if (PlaceholderLabel.Exists())
            PlaceholderLabel.Enabled = text.Length == 0;
        if (!Label.Exists() || !IsActive)
            return;
        // What a user writes is never markup.
        Label.Markup = false;
        Label.Wrap = Multiline;
        var shown = isMasked ? new string('*', text.Length) : text;
        Label.Text = Multiline ? shown : FitLine(Label, shown);
        ShowCaret(Label);
    }

    private string FitLine(Label label, string line)
    {
        // What was made to fit the text must go on showing all of it.
        var room = label.RectTransform.Size.X + 0.01f;
        firstShown = IsFocused ? Math.Min(firstShown, caret) : 0;
        if (IsFocused)
            firstShown = caret - Most(caret - firstShown, count => WidthOf(label, line.AsSpan(caret - count, count)) <= room);
        if (IsWithinPair(firstShown))
            firstShown++;
        var end = firstShown + Most(line.Length - firstShown, count => count == 1 || WidthOf(label, line.AsSpan(firstShown, count)) <= room);
        return line[firstShown..(IsWithinPair(end) ? end - 1 : end)];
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

        var font = label.Font ?? Font.Default;
        var area = label.RectTransform.Rect;
        var lineHeight = font.LineHeight * label.Size;
        var width = Multiline ? area.Width : float.PositiveInfinity;
        measure.Set(font, label.Size, label.Text.AsSpan(0, Math.Clamp(caret - firstShown, 0, label.Text.Length)), width);
        var (line, before) = (measure.Lines.Length - 1, measure.Lines[^1].Width);
        measure.Set(font, label.Size, label.Text, width);
        // Within a sign of several parts: they can take more lines than the whole.
        if (line >= measure.Lines.Length)
            (line, before) = (measure.Lines.Length - 1, measure.Lines[^1].Width);
        var height = TextMeasure.Height(font, label.Size, measure.Lines.Length, label.LineSpacing);
        var (column, row) = ((int)label.Alignment % 3 * 0.5f, (int)label.Alignment / 3 * 0.5f);
        caretImage.RectTransform.SizeDelta = new(CaretWidth, lineHeight);
        caretImage.RectTransform.LocalPosition = new(
            area.XMin + (area.Width - measure.Lines[line].Width) * column + before,
            area.YMax - (area.Height - height) * row - line * lineHeight * label.LineSpacing,
            0);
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
