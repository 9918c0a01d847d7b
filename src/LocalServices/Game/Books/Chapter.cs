using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices;

/// <summary>A chapter of the catalogue. Its dialogue file is read when a line is first needed.</summary>
internal sealed class Chapter(JObject row, ServedTree tree)
{
    private Dictionary<int, Line>? lines;
    private Dictionary<string, Line>? labelled;

    public int Book { get; } = (int?)row["bookid"] ?? 0;

    public int Number { get; } = (int?)row["chapter"] ?? 0;

    public int FirstLine { get; } = (int?)row["chapterstart"] ?? 0;

    public int LastLine { get; } = (int?)row["chapterfinish"] ?? 0;

    /// <summary>In keys.</summary>
    public int Price { get; } = Math.Max(0, (int?)row["payamount"] ?? 0);

    /// <summary>In diamonds.</summary>
    public int Reward { get; } = Math.Max(0, (int?)row["rewardamount"] ?? 0);

    /// <summary>By id. Empty as long as the file can't be read.</summary>
    public IReadOnlyDictionary<int, Line> Lines =>
        (lines ??= tree.Read<Line?[]>($"resources/dialog/{Book}/{Number}.json.gz")
            ?.OfType<Line>().DistinctBy(line => line.Id).ToDictionary(line => line.Id))
        ?? [];

    public Line? FindLabelled(string label)
    {
        if (Lines.Count > 0)
            labelled ??= Lines.Values.Where(line => line.Label != "").DistinctBy(line => line.Label).ToDictionary(line => line.Label);
        return labelled?.GetValueOrDefault(label);
    }

    /// <summary>A saved line, if the way from the chapter's first line still comes to it; else that first line.</summary>
    /// <param name="taken">Gives the option taken at a choice.</param>
    public int PlaceFor(int saved, Func<int, int> taken) => Way(FirstLine, taken).Any(line => line.Id == saved) ? saved : FirstLine;

    /// <summary>Whether reading on from one line comes to the other without passing a choice.</summary>
    /// <param name="taken">Gives the option taken at an earlier choice.</param>
    public bool Leads(int from, Line to, Func<int, int> taken)
    {
        foreach (var line in Way(from, taken))
        {
            if (line == to)
                return true;
            if (line.Options > 0)
                break;
        }
        return false;
    }

    public bool EndsAt(Line line, Func<int, int> taken) => line.Options == 0 && After(line, taken) == 0;

    /// <summary>The lines from one on, up to a choice at which nothing was taken.</summary>
    private IEnumerable<Line> Way(int from, Func<int, int> taken)
    {
        // Counted, as lines may lead in a circle.
        for (var steps = Lines.Count; steps > 0 && Lines.TryGetValue(from, out var line); steps--)
        {
            yield return line;
            from = line.Options > 0 ? line.Target(taken(line.Id)) : After(line, taken);
        }
    }

    /// <summary>The line after one without options; 0 at the chapter's end.</summary>
    private int After(Line line, Func<int, int> taken)
    {
        if (line.Id == LastLine)
            return 0;
        if (!line.IsBranch)
            return line.Next;
        // The choice may lie on a path that this reader never took.
        var target = line.Target(taken(line.EarlierChoice));
        return target != 0 ? target : line.Next != 0 ? line.Next : line.Target(1);
    }
}
