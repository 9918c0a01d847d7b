namespace Trelvan.SDK.Modules.Compliance;

/// <summary>How long a restricted player may play.</summary>
public sealed class TrelvanComplianceDurationRestriction
{
    public float Duration { get; init; }

    public int Rotation { get; init; }

    public Text? Tips { get; init; }

    /// <summary>Has no texts in this version of the SDK.</summary>
    public sealed class Text;
}
