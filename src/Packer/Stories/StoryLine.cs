namespace Hushery.Packer;

/// <summary>A line of a dialogue file. The client passes over its label; the game server finds its seeded comments by it.</summary>
internal sealed class StoryLine : JDT_Dialog
{
    // Values of dialog_type.
    public const int Narration = 26, Other = 27, Reader = 28, Phone = 36, Dial = 40, Tap = 41, Branch = 42;

    // Values of trigger.
    public const int Choice = 1, Picture = 101, Sound = 102;

    // They end music and ambience, which an empty field lets go on: a number without a piece, a list without a name.
    public const int NoMusic = -1;
    public const string NoAmbience = ",";

    public const int MostOptions = 4;

    // Two lines of an option's button, which a price makes narrower.
    public const int LongestOption = 60, LongestPricedOption = 45;

    public string? label;

    /// <param name="index">From 0.</param>
    public void SetOption(int index, string text, int price, int target)
    {
        switch (index)
        {
            case 0: (selection_1, requirement1, next_1) = (text, price, target); break;
            case 1: (selection_2, requirement2, next_2) = (text, price, target); break;
            case 2: (selection_3, requirement3, next_3) = (text, price, target); break;
            case 3: (selection_4, requirement4, next_4) = (text, price, target); break;
        }
    }
}
