/*
 * Gives each outcome of the check its own callback, most of them with the status that led to it.
 */
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Compliance;

/// <summary>Hears how a check of the player's identity and age has ended.</summary>
public interface ITrelvanComplianceClearListener
{
    void OnPostponing(TrelvanComplianceStatus status);

    void OnAdult(TrelvanComplianceStatus status);

    void OnVerifying(TrelvanComplianceStatus status, TrelvanComplianceRestrictions? restrictions);

    /// <summary>
    /// The restrictions may be null; CheckViolation accepts a null time restriction and then
    /// reports no violation.
    /// </summary>
    void OnMinor(TrelvanComplianceStatus status, TrelvanComplianceRestrictions? restrictions);

    /// <summary>
    /// Status and restrictions can both be null here; only the error is certain.
    /// </summary>
    void OnFail(TrelvanError error, TrelvanComplianceStatus? status, TrelvanComplianceRestrictions? restrictions);

    void OnGuest(TrelvanComplianceStatus status, TrelvanComplianceRestrictions? restrictions);

    void DidFailBack(string log);
}
