namespace Trelvan.SDK.Modules.Agreements;

public enum TrelvanAgreementSigningStatusValue { Signed = 1, ShouldRenew, ShouldRenewButPostponed, NotNeedRequest, HasDisagreed, NoConfiguration }

/// <summary>Whether an account has something to sign, and what.</summary>
public sealed class TrelvanAgreementSigningStatus
{
    private TrelvanAgreementSigningFile? file;

    public TrelvanAgreementSigningStatusValue Value { get; set; }

    /// <summary>Also sets <see cref="Value"/> to signed.</summary>
    public void SetAgreementSigningFile(TrelvanAgreementSigningFile? signingFile)
    {
        file = signingFile;
        Value = TrelvanAgreementSigningStatusValue.Signed;
    }

    /// <summary>The file, if there is one, with the agreements of the given types first and in that order.</summary>
    public TrelvanAgreementSigningFile? PrepareFileToBeSigned(List<int>? agreementOrderInType)
    {
        if (agreementOrderInType is { Count: > 0 } types && file?.GetAgreements() is { Count: > 0 } all)
            file.SetAgreements([.. types.SelectMany(type => all.Where(x => x.Type == type)), .. all.Where(x => !types.Contains(x.Type))]);
        return file;
    }
}
