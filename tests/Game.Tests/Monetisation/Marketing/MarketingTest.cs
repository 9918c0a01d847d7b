using ADTracking;
using Hushery.DeviceServices;
using Hushery.Engine;
using Hushery.Game.Tests.Core;
using UGUI;

namespace Hushery.Game.Tests.Monetisation.Marketing;

/// <summary>No running game: the device's stand-ins, and clients that note what they are sent.</summary>
public abstract class MarketingTest : CoreTest
{
    private readonly string folder = Directory.CreateTempSubdirectory("marketing").FullName;

    protected MarketingTest()
    {
        Folders.Use(folder, Path.Combine(AppContext.BaseDirectory, "content"));
        LoomUtil.Initialize();
        Install();
    }

    /// <summary>The names of the events, and whatever else a test wants to see between them.</summary>
    protected List<string> Heard { get; } = [];

    protected List<(string Client, string Name, IReadOnlyDictionary<string, string> Values)> Sent { get; } = [];

    /// <summary>
    /// Read when the id is fetched, so a test changes it beforehand; null stands for no id.
    /// </summary>
    protected string? InstanceId { get; set; } = "instance-1";

    protected static string Text => Integration.RunningClient.Text;

    public override void Dispose()
    {
        // What the journal still holds is written before its folder is deleted.
        AnalyticsJournal.Current?.Flush();
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    protected static void Step(float seconds = 0, int frames = 1)
    {
        for (var frame = 0; frame < frames; frame++)
        {
            // Background work must end before the frame runs, so its results do not depend on the
            // machine's speed. Work that outlasts the patience fails the test.
            Assert.True(SpinWait.SpinUntil(() => PendingWork.Count == 0, Patience.Time), "Some work never ended.");
            Loop.Step(seconds);
            CUIManager.Instance.Update();
            CTimerManager.Instance.Update();
        }
    }

    /// <summary>Then come frames of no length, for what was posted.</summary>
    protected static void Pass(float seconds)
    {
        Step(seconds);
        Step(frames: 3);
    }

    protected void Install(bool hasRealServers = false, bool hasVideos = true, string link = "")
    {
        DeviceStandIns.Install(hasRealServers ? null : "http://127.0.0.1:9", hasVideos, link);
        if (hasRealServers)
            return;
        // One object takes both parts, so events to either client land in the same lists in the
        // order they were sent.
        var clients = new Clients(this);
        (AppsFlyerTracker.Platform, FirebaseAnalytics.Platform) = (clients, clients);
        AppsFlyerManager.Instance.tracker = new AppsFlyerTracker();
    }

    private sealed class Clients(MarketingTest test) : IAttributionClient, IAnalyticsClient
    {
        public void SendEvent(string name, IReadOnlyDictionary<string, string> values) => Note("attribution", name, values);
        public void LogEvent(string name, IReadOnlyDictionary<string, string> parameters) => Note("analytics", name, parameters);
        public void RecordCrash(Exception failure) => test.Heard.Add("crash");
        /// <summary>
        /// Answers at once, within the call, as does the check of dependencies below.
        /// </summary>
        public void FetchInstanceId(Action<string?> answer) => answer(test.InstanceId);
        public void CheckAndFixDependencies(Action<int> answer) => answer(0);
        public void SetDebugLog(bool isOn) { }
        public void SetCustomerUserId(string id) { }
        public void Init(string devKey) { }
        public void Start() { }

        /// <summary>
        /// Heard takes the bare name, next to a test's own notes such as "paid"; Sent also keeps
        /// the client and the values.
        /// </summary>
        private void Note(string client, string name, IReadOnlyDictionary<string, string> values)
        {
            test.Heard.Add(name);
            test.Sent.Add((client, name, values));
        }
    }
}
