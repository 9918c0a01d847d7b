namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>A remote stream, and the key that may write to it.</summary>
public class StreamConfig
{
    public string AccessKeyId { get; init; } = "";

    public string SecretKey { get; init; } = "";

    public string Region { get; init; } = "";

    public string StreamName { get; init; } = "";

    public string RecorderForKey { get; init; } = "";

    /// <summary>Without the key.</summary>
    public override string ToString() => $"{StreamName} in {Region}";
}
