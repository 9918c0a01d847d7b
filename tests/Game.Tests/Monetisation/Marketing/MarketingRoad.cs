/*
 * Gives its tests a running game whose settings hold keys for three marketing services. A test
 * calls Start first, works through Client, and finds the reports in Journal and Points. Dispose
 * then looks through the client's lines, the journal and the points for the keys and the player's
 * identifiers, so this check follows each test without being asked for.
 */
using Hushery.DeviceServices;
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Core;

namespace Hushery.Game.Tests.Monetisation.Marketing;

/// <summary>The running game with keys in its settings. Every road ends by showing that no secret was written down.</summary>
public abstract class MarketingRoad : IDisposable
{
    protected const string Watch = "Watch a video for a bonus", Post = "Share for a bonus", Claim = "/api_chapterEndAdReward";

    /// <summary>
    /// The common beginning of the three keys, so one search finds any of them.
    /// </summary>
    private const string Key = "k3y-of";
    private const string Settings = $$"""
        "marketing": { "ironSourceAppKey": "{{Key}}-iron", "corvaneAppKey": "{{Key}}-corvane", "appsFlyerDevKey": "{{Key}}-dev" },
        """;

    /// <summary>
    /// Null until Start. Whoever restarts the game stores the new client here, since Dispose
    /// examines and ends this one.
    /// </summary>
    private protected RunningClient Client { get; set; } = null!;

    protected int Player => Client.Services.Game.Players.Single();

    /// <summary>Oldest first.</summary>
    protected static JournalLine[] Journal => [.. AnalyticsJournal.Current!.Newest(int.MaxValue).Reverse()];

    protected JObject[] Points
    {
        get
        {
            // Answers still on their way are awaited first, or the latest points might be missing
            // from the file.
            Client.LetAnswersCome();
            return [.. File.ReadLines(Path.Combine(Folders.PersistentData, "..", "services", "events", "points.jsonl")).Select(JObject.Parse)];
        }
    }

    protected string[] ExpectedErrors { get; set; } = [];

    public void Dispose()
    {
        // The using ends the client even when one of the checks below fails.
        using var client = Client;
        GC.SuppressFinalize(this);
        client.LoggedNoError(ExpectedErrors);
        // The console shows the log's lines, and no others.
        var written = client.Lines + string.Concat(JournalReader.Newest(int.MaxValue).AsEnumerable()) + string.Concat(Points.AsEnumerable());
        // Shows that the text really holds the log; in an empty text no secret would be found
        // either.
        Assert.Contains("SetCustomerUserId", written);
        foreach (var secret in new[]
        {
            Key, GameHttpNet.Instance.TOKEN, GameHttpNet.Instance.UUID, UDIDManager.SharedInstance().GetUDID()!, UserDataManager.Instance.Accesskey,
        })
            Assert.DoesNotContain(secret, written);
    }

    /// <summary>The end of the first book's first chapter, without the reading.</summary>
    internal static void OpenChapterEnd(RunningClient client)
    {
        client.Services.Area<ReadingArea>().SetFinished(client.Services.Game.Players.Single(), book: 1, chapters: 1);
        // The screen is opened only when the chapter data has arrived, after the server was told
        // that the chapter is finished.
        client.Until(() => !JsonDTManager.Instance.AreChaptersPending);
        client.Lua("require('comments.chapterend').Open({ book = 1, chapter = 1, line = 1, reward = 0 })");
        client.Pass(1);
    }

    protected void Start(string scenario = "normal", string link = "") => Start(Scenario.Find(scenario)!, link);

    protected void Start(Scenario scenario, string link = "")
    {
        Client = new RunningClient(scenario, link: link, settings: Settings);
        // The first screen's text can be there while the loading form still is, so both conditions
        // must hold.
        Client.Until(() => RunningClient.Text.Contains(RunningClient.FirstScreen) && LaunchLoadingForm.Current == null);
    }
}
