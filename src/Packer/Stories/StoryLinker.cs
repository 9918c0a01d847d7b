/*
 * Works on a story that has been read to its end, since labels may point forward. For each chapter
 * that isn't merely announced, Link gives every step its followers and writes their ids into the
 * lines; CheckPaths then walks these followers. Only a chapter's last step can be without a
 * follower, so once there is no loop, every path must end there. Mistakes go to "complain" with
 * the line they stand in, and the linking goes on.
 */
namespace Hushery.Packer;

/// <summary>Turns a story's labels into line ids, and makes sure that every path leads through its chapter to the last line.</summary>
internal sealed class StoryLinker(Story story, Action<int, string> complain)
{
    public void Link()
    {
        foreach (var chapter in story.Chapters.Where(chapter => !chapter.IsAnnounced))
        {
            if (chapter.Steps is not [.., var last])
            {
                complain(chapter.Number, "this chapter has no line");
                continue;
            }
            if (last.Ways.Count > 0 || last.Line.dialog_type is StoryLine.Dial or StoryLine.Tap)
                complain(last.Number, "this path misses the end: a chapter's last line is a plain bubble");

            // ToList links all steps before any result is looked at, so every unknown label of the
            // chapter is told in one run.
            var followers = chapter.Steps.Select((step, index) => Link(step, chapter.Steps.ElementAtOrDefault(index + 1))).ToList();
            // A way that leads nowhere has been told of; what lies behind it would only be noise.
            if (followers.All(steps => !steps.Contains(null)))
                CheckPaths(chapter.Steps, followers!);
        }
    }

    /// <summary>
    /// Gives the steps that may come after this one: those its ways name, else the next in the
    /// file, else none. An unknown label leaves a null in its place, so that targets[i] still
    /// belongs to Ways[i].
    /// </summary>
    private List<Story.Step?> Link(Story.Step step, Story.Step? next)
    {
        var line = step.Line;
        List<Story.Step?> targets = step.Ways.Count > 0 ? step.Ways.ConvertAll(way => Find(way, line.chapterid)) : next == null ? [] : [next];
        if (!step.IsChoice && step.Choice == null)
        {
            // A plain line has one follower at most. 0 stands where there is none, as on the
            // chapter's last line.
            line.next = targets.FirstOrDefault()?.Line.dialogid ?? 0;
            return targets;
        }

        if (step.Choice != null)
            LinkBranch(step, step.Choice);
        else if (step.Ways.Count is 0 or > StoryLine.MostOptions)
            complain(step.Number, $"a choice has 1 to {StoryLine.MostOptions} options, not {step.Ways.Count}");
        else
            line.selection_num = step.Ways.Count;
        // A branch fills the same option fields as a choice, but with empty texts and no prices,
        // and it leaves selection_num alone.
        foreach (var (index, way) in step.Ways.Index())
            line.SetOption(index, way.Text, way.Price, targets[index]?.Line.dialogid ?? 0);
        return targets;
    }

    private void LinkBranch(Story.Step branch, string label)
    {
        // Unlike a way's target, the choice may stand in an earlier chapter; it must only come
        // before the branch in the file.
        if (story.Labels.GetValueOrDefault(label) is not { IsChoice: true } choice || choice.Number > branch.Number)
            complain(branch.Number, $"\"{label}\" is no earlier choice");
        else if (choice.Ways.Count != branch.Ways.Count)
            complain(branch.Number, $"\"{label}\" has {choice.Ways.Count} options, so the branch needs as many labels");
        else
            branch.Line.consequenceid = choice.Line.dialogid;
    }

    private Story.Step? Find(Story.Way way, int chapter)
    {
        // Labels are unique in the whole story, yet a way must stay in its chapter. CheckPaths
        // relies on this when it turns ids into indexes.
        if (story.Labels.GetValueOrDefault(way.Label) is { } target && target.Line.chapterid == chapter)
            return target;
        complain(way.Number, $"unknown label \"{way.Label}\" in this chapter");
        return null;
    }

    // Depth first, without recursion: a chapter may have thousands of lines in a row.
    private void CheckPaths(List<Story.Step> steps, List<List<Story.Step>> followers)
    {
        var firstId = steps[0].Line.dialogid;
        var (reached, onPath) = (new bool[steps.Count], new bool[steps.Count]);
        var path = new Stack<(int Index, int Way)>([(0, 0)]);
        while (path.TryPop(out var at))
        {
            reached[at.Index] = true;
            // A step is on the path until all its ways have been tried. Meeting it again before
            // that is a loop; meeting it later only means that two paths join.
            onPath[at.Index] = at.Way < followers[at.Index].Count;
            if (!onPath[at.Index])
                continue;
            // The step goes back with its next way before the follower goes on top, so the
            // follower's paths are finished first.
            path.Push((at.Index, at.Way + 1));
            var follower = followers[at.Index][at.Way].Line.dialogid - firstId;
            if (onPath[follower])
                complain(steps[at.Index].Number, $"a loop: this leads back to line {steps[follower].Number}");
            else if (!reached[follower])
                path.Push((follower, 0));
        }

        for (var i = 1; i < steps.Count; i++)
        {
            if (!reached[i] && reached[i - 1])
                complain(steps[i].Number, "this line can't be reached");
        }
    }
}
