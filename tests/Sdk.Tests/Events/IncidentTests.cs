/*
 * Checks the sending of incident reports against the local report service. Each test passes an
 * incident to Save, which hands it to the SDK's collector, waits for the callback and returns the
 * answer as one line of text. The tests then look at what the service has kept and how many
 * requests it took.
 */
using Hushery.Engine;
using Hushery.LocalServices;
using Trelvan.SDK.Core;
using Trelvan.SDK.Modules.Incidents;

namespace Hushery.Sdk.Tests;

public sealed class IncidentTests : IDisposable
{
    private const string Collect = "/report_center/app_bug_collect/collect";

    private readonly Player player = new();

    public IncidentTests()
    {
        // The right key is the default. AFailureIsAnsweredOnceWithItsCode replaces it after
        // Initialize, which works because the key is not fixed at that point.
        player.Settings.ReportKey = Service.ReportKey;
        player.Initialize();
    }

    private IncidentArea Service => player.Services.Area<IncidentArea>();

    public void Dispose() => player.Dispose();

    [Fact]
    public void AReportWithoutItsFileCarriesOnlyWhatIsSet()
    {
        // The answer is error, situation, success and code with spaces between. Here situation and
        // code are empty, hence the double space and the one at the end. A missing file does not
        // fail the report.
        Assert.Equal("0  True ", Save(new() { GameId = "g", DeviceId = "d", DevicePlatform = 3, ExtraFields1 = [], PostFile = Folders.Cache + "/missing" }));

        var report = Assert.Single(Service.Incidents);
        Assert.Equal(["device_id=d", "device_platform=3", "gid=g"], report.Fields.Select(x => $"{x.Key}={x.Value}"));
        Assert.Null(report.File);
        Assert.Equal("1.0", player.Services.Requests[^1].Header("Trelvan-Ver"));
    }

    [Fact]
    public void AReportWhoseReplyIsLostIsKeptOnce()
    {
        var file = Folders.Cache + "/a log.zip";
        Files.WriteBytes(file, [0, 255, 13, 10]);
        // The service receives the report but its reply breaks off, so the client sends it again.
        // Two requests must still leave one incident.
        player.Services.Prepare(Collect, PreparedReply.CutBody);
        Assert.Equal("0  True ", Save(new() { Summary = "é & ü", ExtraFields4 = new() { ["Os"] = "a b" }, PostFile = file }));

        Assert.Equal(2, player.Requests.Count(x => x.EndsWith(Collect)));
        var report = Assert.Single(Service.Incidents);
        Assert.Equal(("é & ü", """{"Os":"a b"}""", "a log.zip"), (report.Fields["summary"], report.Fields["param_4"], report.FileName));
        Assert.Equal([0, 255, 13, 10], report.File);
    }

    [Theory]
    [InlineData("wrong key", "220105-1001 10 False 1001")]
    [InlineData("no JSON", "220104-5001 20 False 5001")]
    [InlineData("500", "220101-1001 20 False 1001")]
    [InlineData("no key", "220101--1 20 False -1")]
    public void AFailureIsAnsweredOnceWithItsCode(string trouble, string answer)
    {
        // Both "wrong key" and "no key" end this way. The other troubles need a standing reply,
        // because a single one would be used up by the first try.
        if (trouble.EndsWith("key")) player.Settings.ReportKey = trouble == "no key" ? "" : "wrong";
        else player.Services.PrepareStanding(Collect, trouble == "500" ? PreparedReply.Status(500) : PreparedReply.BrokenText);

        Assert.Equal(answer, Save(new()));
        Assert.Empty(Service.Incidents);
        // Without a key the report fails before any request is made.
        Assert.Equal(trouble != "no key", player.Requests.Contains("POST " + Collect));
    }

    // The callback raises, which must not bring a second answer.
    private string Save(TrelvanIncident incident)
    {
        var answers = new List<string>();
        ModulesManager.ShareInstance().GetIncidentCollector().SaveIncident(incident, (error, result) =>
        {
            answers.Add($"{error} {error.GetSituation()} {result.IsSuccess} {result.Code}");
            throw new InvalidOperationException("The game's own failure");
        });
        // The callback must not run within SaveIncident itself, only later from the loop.
        Assert.Empty(answers);
        player.Until(() => answers.Count > 0);
        player.Wait(1);
        return Assert.Single(answers);
    }
}
