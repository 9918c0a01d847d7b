/*
 * Hands each outcome of a compliance check to the SDK manager's listener, then compares the status
 * and restrictions in the shared configuration and searches the log. That configuration is shared
 * by the process, so the state is cleared before and after the test.
 */
using Hushery.Engine;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Compliance;

namespace Hushery.Game.Tests.Integration;

public sealed class ComplianceHandlerTests : IDisposable
{
    public void Dispose() => ProcessState.ClearAll();

    [Fact]
    public void EachOutcomeLeavesItsRulesAndNoneLogsWhoThePlayerIs()
    {
        ProcessState.ClearAll();
        var lines = new LogLines();
        Log.AddSink(lines);
        var listener = new TrelvanSDKManager().CreateComplianceListener();
        var rules = TrelvanRealnameVerificationConfig.SharedInstance();
        var limits = new TrelvanComplianceRestrictions { TimeRestriction = new() { Start = "20:00", End = "21:00" } };

        // Outcomes with limits and without them take turns, so limits left over from the one
        // before would show up where null is expected.
        Check(status => listener.OnMinor(status, limits), limits);
        Check(listener.OnAdult, null);
        Check(status => listener.OnGuest(status, limits), limits);
        Check(listener.OnPostponing, null);
        // Failing and verifying bring limits too, but must change nothing: the last status stays
        // and the restrictions remain null.
        var last = rules.GetComplianceStatus();
        listener.OnFail(TrelvanError.Error("1"), new(), limits);
        listener.OnVerifying(new(), limits);

        Assert.Equal((last, null), (rules.GetComplianceStatus(), rules.GetRestrictions()));
        Assert.Contains("Level2", lines.ToString());
        Assert.Contains("20:00 to 21:00", lines.ToString());
        Assert.DoesNotContain("private", lines.ToString());

        void Check(Action<TrelvanComplianceStatus> outcome, TrelvanComplianceRestrictions? kept)
        {
            // All three personal fields hold the same word, so one search of the log covers them.
            var status = new TrelvanComplianceStatus
            {
                IsMinorsRestrictEnable = true,
                RealNameVerificationResult = new() { JuvenilesLevel = TrelvanJuvenilesLevel.Level2, Name = "private", IDCard = "private", PI = "private" },
            };
            outcome(status);
            Assert.Equal((status, kept), (rules.GetComplianceStatus(), rules.GetRestrictions()));
        }
    }
}
