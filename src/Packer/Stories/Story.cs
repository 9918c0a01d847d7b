namespace Hushery.Packer;

/// <summary>A story as it was written: its lines have their ids, but lead on by labels.</summary>
internal sealed record Story(JDT_Book Row, List<Story.Chapter> Chapters, Dictionary<string, Story.Step> Labels)
{
    /// <summary>Where its title stands in the file; so for a chapter, a step and a way.</summary>
    public int Number { get; set; }

    internal sealed record Chapter(JDT_Chapter Row, int Number, bool IsAnnounced)
    {
        public List<Step> Steps { get; } = [];
    }

    internal sealed class Step(StoryLine line, int number)
    {
        public StoryLine Line => line;

        public int Number => number;

        /// <summary>A choice's options, a branch's targets, or one jump. Without any the next step follows.</summary>
        public List<Way> Ways { get; } = [];

        /// <summary>The label of the choice that a branch goes by.</summary>
        public string? Choice { get; init; }

        public bool IsChoice => line.trigger == StoryLine.Choice;
    }

    internal sealed record Way(string Label, int Number, string Text = "", int Price = 0);
}
