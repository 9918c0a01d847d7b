namespace TrelvanUtils;

/// <summary>How a link share has ended: well, unless it was cancelled or has an error.</summary>
public sealed record LinkShareResult(string? PostId = null, bool IsCancelled = false, string Error = "")
{
    public static LinkShareResult Unavailable { get; } = new(Error: "unavailable");
}
