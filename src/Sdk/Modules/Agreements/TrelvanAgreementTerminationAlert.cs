namespace Trelvan.SDK.Modules.Agreements;

/// <summary>The texts that ask a player whether they really withdraw their consent.</summary>
public sealed class TrelvanAgreementTerminationAlert
{
    public string? LocalizedTitle { get; set; }

    public string? LocalizedCaption { get; set; }

    public string? LocalizedActionDismiss { get; set; }

    public string? LocalizedActionTerminate { get; set; }
}
