using System.Runtime.InteropServices;
using System.Text;

namespace Hushery.Engine;

/// <summary>A text without its tags, and what they said. Tags that are not understood stay part of the text.</summary>
internal sealed class MarkupText
{
    private readonly StringBuilder plain = new();
    private readonly List<Span> spans = [];
    private string? source;
    private bool parsedMarkup;

    /// <summary>Characters from <paramref name="Start"/> to <paramref name="End"/> have a colour or belong to a link.</summary>
    public readonly record struct Span(int Start, int End, Color32? Color, string? Link);

    public string Plain { get; private set; } = "";

    /// <summary>In the order in which they open, so that a later one lies within or behind an earlier one.</summary>
    public ReadOnlySpan<Span> Spans => CollectionsMarshal.AsSpan(spans);

    public void Parse(string text, bool markup)
    {
        if (ReferenceEquals(text, source) && markup == parsedMarkup)
            return;
        source = text;
        parsedMarkup = markup;
        spans.Clear();
        if (!markup || !text.Contains('<'))
        {
            Plain = text;
            return;
        }
        plain.Clear();
        for (var i = 0; i < text.Length;)
        {
            var length = text[i] == '<' ? ReadTag(text.AsSpan(i)) : 0;
            if (length == 0)
                plain.Append(text[i++]);
            i += length;
        }
        for (var i = 0; i < spans.Count; i++)
        {
            if (spans[i].End < 0)
                spans[i] = spans[i] with { End = plain.Length };
        }
        Plain = plain.ToString();
    }

    private int ReadTag(ReadOnlySpan<char> text)
    {
        // Each search ends at the next tag, so that a text of "<" alone is read once and not once for each.
        var end = 1 + text[1..].IndexOfAny('<', '>');
        if (end == 0 || text[end] == '<')
            return 0;
        var tag = text[1..end];
        var understood =
            tag is "/color" ? Close(link: false) :
            tag is "/a" ? Close(link: true) :
            tag.StartsWith("color=") ? Color.TryParse(Value(tag[6..]).ToString(), out var color) && Open(color, null) :
            tag.StartsWith("a href=") && Open(null, Value(tag[7..]).ToString());
        return understood ? end + 1 : 0;
    }

    private bool Open(Color32? color, string? link)
    {
        spans.Add(new Span(plain.Length, -1, color, link));
        return true;
    }

    private bool Close(bool link)
    {
        var open = spans.FindLastIndex(span => span.End < 0 && span.Link != null == link);
        if (open < 0)
            return false;
        spans[open] = spans[open] with { End = plain.Length };
        return true;
    }

    private static ReadOnlySpan<char> Value(ReadOnlySpan<char> text)
    {
        text = text.Trim();
        return text.Length >= 2 && text[0] is '"' or '\'' && text[^1] == text[0] ? text[1..^1] : text;
    }
}
