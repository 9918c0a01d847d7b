using Hushery.Engine;

/// <summary>What a message carries: its data and a sub-kind that the sender chooses.</summary>
[HotPatchable]
public class Notification
{
    public Notification(object? data, string? type)
    {
        Data = data;
        Type = type;
    }

    public object? Data { get; set; }
    public string? Type { get; set; }
}
