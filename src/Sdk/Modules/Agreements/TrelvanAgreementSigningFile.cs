namespace Trelvan.SDK.Modules.Agreements;

/// <summary>Agreements that are signed together, and the texts of the popup that shows them.</summary>
public sealed class TrelvanAgreementSigningFile
{
    private List<TrelvanAgreement>? agreements;

    public string? LocalizedTitle { get; set; }

    public string? LocalizedCaption { get; set; }

    public string? LocalizedActionSign { get; set; }

    public string? LocalizedActionRefuse { get; set; }

    public List<TrelvanAgreement>? GetAgreements() => agreements;

    public void SetAgreements(List<TrelvanAgreement>? list) => agreements = list;
}
