/*
 * Stores the outcome of a compliance check in the shared TrelvanRealnameVerificationConfig and
 * logs its details. CreateComplianceListener ties the five outcomes to the private handlers. Four
 * of them store their data first and then call EndCheck; a failure goes there directly. EndCheck
 * logs whatever is present and ends in EnterGame for every outcome.
 */
using Hushery.Engine;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Compliance;

// What the game does with the outcome of a check of identity and age. No flow starts such a check.
public partial class TrelvanSDKManager
{
    /// <summary>
    /// The same instance from which WordsFor later reads the purchase tips, so what is stored here
    /// decides the words shown for a refused purchase.
    /// </summary>
    private static TrelvanRealnameVerificationConfig Rules => TrelvanRealnameVerificationConfig.SharedInstance();

    public ITrelvanComplianceClearListener CreateComplianceListener() => new DemoComplianceCheckResultListener
    {
        OnPostponing = OnPostponing,
        OnGuest = OnGuest,
        OnAdult = OnAdult,
        OnMinor = OnMinor,
        OnFail = OnFail,
    };

    private void OnAdult(TrelvanComplianceStatus status)
    {
        // Stored before EndCheck, so that the rules are in place when EnterGame runs. Adults and
        // postponed checks carry no restrictions, hence the null.
        Rules.SetAdultData(status);
        EndCheck(status, null);
    }

    private void OnGuest(TrelvanComplianceStatus status, TrelvanComplianceRestrictions? restrictions)
    {
        Rules.SetGuestData(status, restrictions);
        EndCheck(status, restrictions);
    }

    private void OnMinor(TrelvanComplianceStatus status, TrelvanComplianceRestrictions? restrictions)
    {
        Rules.SetMinorData(status, restrictions);
        EndCheck(status, restrictions);
    }

    private void OnPostponing(TrelvanComplianceStatus status)
    {
        Rules.SetPostponingData(status);
        EndCheck(status, null);
    }

    /// <summary>
    /// Status and restrictions may both be null here. Nothing is stored, so Rules keeps what an
    /// earlier outcome put there.
    /// </summary>
    private void OnFail(TrelvanError error, TrelvanComplianceStatus? status, TrelvanComplianceRestrictions? restrictions)
    {
        Log.Warning("实名认证/反沉迷检查失败：errorCode=" + error.GetCode());
        EndCheck(status, restrictions);
    }

    private void EnterGame() => Log.Info("The compliance check has ended; the game goes on.");

    // Every field but the player's name, card number and personal identifier.
    private void EndCheck(TrelvanComplianceStatus? status, TrelvanComplianceRestrictions? restrictions)
    {
        // Each part is tested by itself, because any of them may be missing: a guest with only a
        // DurationRestriction gets the status and play time lines, but none for hours or spending.
        if (status != null)
            Log.Info($"Compliance: verification {status.IsRealNameVerificationEnable} ({status.RealNameMode}), guests restricted "
                + $"{status.IsGuestRestrictEnable}, minors restricted {status.IsMinorsRestrictEnable}, server time {status.ServerTime}");
        if (status?.RealNameVerificationResult is { } result)
            Log.Info($"Real name: {result.State}, minor {result.IsMinor} ({result.JuvenilesLevel}), holiday {result.IsLegalHoliday}, "
                + $"kept for {result.Duration} until {result.ExpiresAt}");
        if (restrictions?.DurationRestriction is { } duration)
            Log.Info($"Play time: {duration.Duration}, rotation {duration.Rotation}, {duration.Tips}");
        if (restrictions?.TimeRestriction is { } hours)
            Log.Info($"Hours: {hours.Start} to {hours.End}, {hours.Tips}");
        if (restrictions?.PurchaseRestriction is { } spending)
            Log.Info($"Spending: {spending.Single} at once, {spending.Monthly} a month, {spending.Tips?.Restricted}");
        // Outside all the tests, so a failed check without a status lets the game go on too.
        EnterGame();
    }
}
