/*
 * Passes the service's answer for the signed agreements on to the caller: the error, the file for
 * the first dialog and the alert for the confirming one.
 */
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Agreements;

public delegate void TrelvanAssignedAgreementsRequestForTerminationDelegate(
    TrelvanError error, TrelvanAgreementSigningFile? signedFile, TrelvanAgreementTerminationAlert? alert);

/// <summary>Fetches what the dialogs for withdrawing consent show.</summary>
public sealed class TrelvanAgreementTerminationController
{
    private readonly AgreementSigningService service;

    internal TrelvanAgreementTerminationController(AgreementSigningService service) => this.service = service;

    /// <summary>
    /// The request is sent even without a callback; its answer is then dropped.
    /// </summary>
    public void RequestAssignedAgreements(TrelvanAssignedAgreementsRequestForTerminationDelegate? answer) =>
        service.RequestAssignedAgreementsForSigned((error, file, alert) => answer?.Invoke(error, file, alert));
}
