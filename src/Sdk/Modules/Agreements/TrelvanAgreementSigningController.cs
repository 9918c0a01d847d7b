/*
 * Decides whether the server is asked for the signing status. The inform methods compare a moment
 * with the configured mode, and a mismatch is answered locally with NotNeedRequest. A match goes
 * on to RequestStatus, which first looks at the stored time of the last signing and then asks the
 * service.
 */
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Agreements;

public delegate void TrelvanStatusRequestDelegate(TrelvanError error, TrelvanAgreementSigningStatus? status);

/// <summary>Asks what is to be signed: only at the moment that the game's inform mode names, and not within a day of a signing.</summary>
public sealed class TrelvanAgreementSigningController
{
    private readonly string? informType;
    private readonly TrelvanConfiguration configuration;
    private readonly AgreementSigningService service;
    private readonly TrelvanAccountCompactProxy account;

    internal TrelvanAgreementSigningController(
        string? informType, TrelvanConfiguration configuration, AgreementSigningService service, TrelvanAccountCompactProxy account) =>
        (this.informType, this.configuration, this.service, this.account) = (informType, configuration, service, account);

    public void InformAsap(TrelvanStatusRequestDelegate? answer) => RequestStatusIfNeed("asap", answer);

    public void InformKindly(TrelvanStatusRequestDelegate? answer) => RequestStatusIfNeed("kindly", answer);

    public void InformIfMatch(string? inform, TrelvanStatusRequestDelegate? answer) => RequestStatusIfNeed(inform, answer);

    /// <summary>
    /// The comparison is exact and case-sensitive, and null matches when no mode is configured.
    /// </summary>
    public bool IsMatch(string? inform) => inform == informType;

    public void RequestStatusIfNeed(string? inform, TrelvanStatusRequestDelegate? answer)
    {
        if (IsMatch(inform)) RequestStatus(answer);
        else AnswerAtOnce(TrelvanAgreementSigningStatusValue.NotNeedRequest, answer);
    }

    /// <summary>"Already signed" comes as an error, together with its status.</summary>
    public void RequestStatus(TrelvanStatusRequestDelegate? answer)
    {
        // Made before the request, so a later SetToNow is stored for the account that asked.
        var lastSigning = new LastSigning(configuration.GameId, account.GetTrelvanId());
        // The limit of 86400 seconds is inclusive: after a signing at 1000000, calls up to 1086400
        // are answered without the server.
        if (lastSigning.IsRecent)
        {
            AnswerAtOnce(TrelvanAgreementSigningStatusValue.ShouldRenewButPostponed, answer);
            return;
        }
        service.RequestStatus(account.GetAccessKey(), (error, status) =>
        {
            // A signing that the server reports also starts the day of silence, even when it comes
            // with an error.
            if (status?.Value == TrelvanAgreementSigningStatusValue.Signed) lastSigning.SetToNow();
            answer?.Invoke(error, status);
        });
    }

    private static void AnswerAtOnce(TrelvanAgreementSigningStatusValue value, TrelvanStatusRequestDelegate? answer) =>
        GameCall.Run(() => answer?.Invoke(TrelvanError.NoneError(), new() { Value = value }));
}
