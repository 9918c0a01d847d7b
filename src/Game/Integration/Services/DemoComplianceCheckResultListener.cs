/*
 * Adapts the SDK's compliance listener interface to delegates, so that a caller can react to
 * single outcomes without a class of its own. The delegates can be set only while the object is
 * created; each interface method then forwards its arguments unchanged to the property of the same
 * name, and an outcome whose property is null is ignored.
 */
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Compliance;

/// <summary>Hands the outcome of a compliance check to whichever callbacks are set.</summary>
public sealed class DemoComplianceCheckResultListener : ITrelvanComplianceClearListener
{
    public Action<TrelvanComplianceStatus>? OnPostponing { get; init; }

    public Action<TrelvanComplianceStatus>? OnAdult { get; init; }

    public Action<TrelvanComplianceStatus, TrelvanComplianceRestrictions?>? OnVerifying { get; init; }

    public Action<TrelvanComplianceStatus, TrelvanComplianceRestrictions?>? OnMinor { get; init; }

    /// <summary>
    /// Status and restrictions may both be null here, so a handler can count on the error alone.
    /// </summary>
    public Action<TrelvanError, TrelvanComplianceStatus?, TrelvanComplianceRestrictions?>? OnFail { get; init; }

    public Action<TrelvanComplianceStatus, TrelvanComplianceRestrictions?>? OnGuest { get; init; }

    public Action<string>? DidFailBack { get; init; }

    /// <summary>
    /// Implemented explicitly, since a property and a method of one class can't share a name; in
    /// the body the name means the property, so this doesn't call itself.
    /// </summary>
    void ITrelvanComplianceClearListener.OnPostponing(TrelvanComplianceStatus status) => OnPostponing?.Invoke(status);

    void ITrelvanComplianceClearListener.OnAdult(TrelvanComplianceStatus status) => OnAdult?.Invoke(status);

    void ITrelvanComplianceClearListener.OnVerifying(TrelvanComplianceStatus status, TrelvanComplianceRestrictions? restrictions) =>
        OnVerifying?.Invoke(status, restrictions);

    void ITrelvanComplianceClearListener.OnMinor(TrelvanComplianceStatus status, TrelvanComplianceRestrictions? restrictions) =>
        OnMinor?.Invoke(status, restrictions);

    void ITrelvanComplianceClearListener.OnFail(TrelvanError error, TrelvanComplianceStatus? status, TrelvanComplianceRestrictions? restrictions) =>
        OnFail?.Invoke(error, status, restrictions);

    void ITrelvanComplianceClearListener.OnGuest(TrelvanComplianceStatus status, TrelvanComplianceRestrictions? restrictions) =>
        OnGuest?.Invoke(status, restrictions);

    void ITrelvanComplianceClearListener.DidFailBack(string log) => DidFailBack?.Invoke(log);
}
