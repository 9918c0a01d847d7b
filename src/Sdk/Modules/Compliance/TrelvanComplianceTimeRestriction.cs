namespace Trelvan.SDK.Modules.Compliance;

/// <summary>Between which times of day a restricted player may play. The window may span midnight.</summary>
public sealed class TrelvanComplianceTimeRestriction
{
    public string? Start { get; init; }

    public string? End { get; init; }

    public Text? Tips { get; init; }

    /// <summary>Has no texts in this version of the SDK.</summary>
    public sealed class Text;
}
