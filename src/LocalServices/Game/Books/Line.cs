using Newtonsoft.Json;

namespace Hushery.LocalServices;

/// <summary>What the server needs of a line of dialogue: where it leads, and at what price.</summary>
internal sealed class Line
{
    public const int MostOptions = 4;

    private const int BranchType = 42;

    // Triggers from here on make a picture or a voice message, which keeps its name where a choice has its first option.
    private const int FirstMediaTrigger = 101;

    [JsonProperty("dialogid")]
    public int Id { get; init; }

    /// <summary>The author's name for the line; most have none. A choice without one goes by its id.</summary>
    public string Label { get => field == "" && Options > 0 ? $"{Id}" : field; init; } = "";

    public int Next { get; init; }

    /// <summary>The choice on whose outcome a branch depends.</summary>
    [JsonProperty("consequenceid")]
    public int EarlierChoice { get; init; }

    public bool IsBranch => Type == BranchType;

    /// <summary>0 for a line that is no choice.</summary>
    public int Options => Trigger < FirstMediaTrigger && !IsBranch ? Math.Clamp(SelectionCount, 0, MostOptions) : 0;

    [JsonProperty("dialog_type")] private int Type { get; init; }
    [JsonProperty("trigger")] private int Trigger { get; init; }
    [JsonProperty("selection_num")] private int SelectionCount { get; init; }
    [JsonProperty("next_1")] private int Next1 { get; init; }
    [JsonProperty("next_2")] private int Next2 { get; init; }
    [JsonProperty("next_3")] private int Next3 { get; init; }
    [JsonProperty("next_4")] private int Next4 { get; init; }
    [JsonProperty("requirement1")] private int Price1 { get; init; }
    [JsonProperty("requirement2")] private int Price2 { get; init; }
    [JsonProperty("requirement3")] private int Price3 { get; init; }
    [JsonProperty("requirement4")] private int Price4 { get; init; }

    /// <summary>Where option 1 to 4 leads; 0 for any other.</summary>
    public int Target(int option) => option switch { 1 => Next1, 2 => Next2, 3 => Next3, 4 => Next4, _ => 0 };

    /// <summary>In diamonds.</summary>
    public int Price(int option) => option switch { 1 => Price1, 2 => Price2, 3 => Price3, 4 => Price4, _ => 0 };
}
