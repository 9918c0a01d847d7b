/*
 * Lets the client handle its secrets in one run and then searches the log, the uploaded events and
 * the stored files for them. The scenario joins log upload, immediate events and a minor's
 * account, and lets chosen requests fail once. The class is itself the listener for the real-name
 * result, which it keeps in identity for the later checks. Everything has to be uploaded and
 * flushed before the texts are gathered.
 */
using Helper.EventCollection;
using Hushery.Engine;
using Hushery.Game.Tests.DeviceServices;
using Hushery.LocalServices;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Compliance;
using Trelvan.SDK.Modules.EventCollection;

namespace Hushery.Game.Tests.Integration;

public sealed class ServiceSecrecyTests : RealNameVerificationListener
{
    private const string RealNameState = "/ums/verify/client/get_state", Registration = "/common/push/register_device";

    /// <summary>
    /// Set only by OnSuccess. Until then it is null, which is what the second RunUntil waits on.
    /// </summary>
    private TrelvanRealNameVerificationResult? identity;

    [Fact]
    public void NoSecretOfTheServicesIsLoggedSentAsAnEventOrKeptInTheClear()
    {
        // Each request that carries a secret fails once, so that it is logged and reported.
        using var client = new RunningClient(Scenario.Find("log-upload")! with
        {
            ConfigureMeta = Scenario.Find("events-at-once")!.ConfigureMeta,
            Prepare = Scenario.Find("minor")!.Prepare,
            Replies = [.. new[] { RealNameState, Registration, "/report_center/app_bug_collect/collect" }.Select(path => (path, PreparedReply.Status(500)))],
        });
        // Steps the client until the condition holds and fails the test when the time is up.
        // Logging is switched on again before each step, because the launch turns it off.
        void RunUntil(Func<bool> done) => Assert.True(SpinWait.SpinUntil(() =>
        {
            // The launch silences the lines in which a secret would most likely stand.
            TrelvanSDKRunningTimeConfig.ENABLE_LOG = true;
            client.Step();
            return done();
        }, Patience.Time));

        var (streams, reports) = (client.Services.Area<StreamArea>(), client.Services.Area<IncidentArea>());
        // The first try of both requests got a 500, so these counts rise only after a retry. By
        // then the failure and the success have both had their chance to be logged.
        RunUntil(() => reports.Incidents.Count > 0 && client.Services.Area<PushArea>().Registrations.Count > 0);
        new TrelvanRealNameVerification(null, null).RequestState(this);
        RunUntil(() => identity != null);
        TrelvanSDKManager.Instance.CreateComplianceListener().OnMinor(new() { RealNameVerificationResult = identity }, null);
        EventRecorderTests.AwaitUploads();
        // From here uploads are refused, so the event pushed next has to stay on the device. That
        // puts event storage among the files searched below.
        client.Services.PrepareStanding("/", PreparedReply.Status(403));
        EventCollectionHelper.SharedInstance().Push("test_crucial", null, TrelvanEventImportance.Crucial, TrelvanEventEscalation.None);
        EventRecorderTests.AwaitUploads();
        // Has to come before the folders are read, so that the files hold the values set so far.
        KeyValueStore.Flush();

        var log = client.Lines.ToString();
        var events = string.Join('\n', streams.Records(StreamArea.SdkStream));
        var stored = StoredText.Below(Folders.PersistentData) + StoredText.Below(Folders.Cache + "/EventCollection");
        // These three checks come before the search for secrets: if the log, the events or the
        // files lacked the places where a secret could stand, finding none would prove nothing.
        Assert.All(["validate eventcollectionAppconfigSchema ok.", "normal return", "stay on the device"], line => Assert.Contains(line, log));
        Assert.All([RealNameState, Registration], path => Assert.Contains(path, events));
        Assert.All(["trelvan.sdk.ec.config", "real.name.verification.cache", "game.test_crucial"], text => Assert.Contains(text, stored));

        string[] neverKept = [streams.Access.Secret, streams.DefaultAccess.Secret, reports.ReportKey, identity!.Name!, identity.IDCard!];
        // The tokens are looked for in the log and the events only, the other secrets in the
        // stored files as well. Last picks the most recent state request.
        string[] tokens = [client.Services.Requests.Last(request => request.Path == RealNameState).Parameter("sso_token"), KeyValueStore.GetProtected("device.push.token")];
        Assert.All(neverKept.Concat(tokens), secret => Assert.DoesNotContain(secret, log + events));
        Assert.All(neverKept, secret => Assert.DoesNotContain(secret, stored));
    }

    void RealNameVerificationListener.OnSuccess(TrelvanRealNameVerificationResult result) => identity = result;

    /// <summary>
    /// Does nothing on purpose: identity stays null, and RunUntil fails when its time is up.
    /// </summary>
    void RealNameVerificationListener.OnFailed(TrelvanError error, TrelvanRealNameVerificationResultBackup? backup)
    {
    }
}
