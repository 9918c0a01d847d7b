/*
 * Builds the full list of start situations, which Find searches by name, and holds the helpers
 * that its entries use. An entry only describes a change: its Configure, Prepare and StoredTexts
 * delegates run later, when a server is started with it. The helpers for maintenance and notices
 * write time windows into the configuration's JSON, and the others set player state or make keys
 * and file contents.
 */
using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices;

public sealed partial record Scenario
{
    private const string VersionCall = "/api_getVersion";
    private const string CommonIndex = "/resources/common/android/config";
    private const string TonesBundle = "assets/bundle/music/audiotones.ab";
    private const string LaunchPicture = "cache/book/loading/0.jpg";

    /// <summary>
    /// Built once, while the lists spread in at the end are computed properties. As initialized
    /// static properties in other parts of this record they could still be null here, because the
    /// order of initializers across those parts isn't fixed. Names have to differ, since Find gives
    /// the first match.
    /// </summary>
    public static IReadOnlyList<Scenario> All { get; } =
    [
        new("normal", "the usual start, with the player's own data"),
        new("maintenance", "the start ends at a maintenance notice") { Configure = Maintenance },
        new("maintenance-ends", "maintenance that is over at the next full minute")
        {
            Configure = (body, now) => SetMaintenance(body, now.AddHours(-1), NextFullMinute(now.AddSeconds(10))),
        },
        new("maintenance-listed", "maintenance, but this account is let in") { Configure = Maintenance, ListsAskingDevice = true },
        new("forced-update", "the app is too old to go on") { Configure = (body, _) => body["LoginBox"]!["forceVersion"] = "9.0.0" },
        new("optional-update", "a newer app is offered") { Configure = (body, _) => body["LoginBox"]!["version"] = "9.0.0" },
        new("notice", "a notice comes before the library") { Configure = Notice },
        new("hot-update", "newer content is offered") { StoredTexts = _ => [new("OldResVersion", "1.0.0"), new("CurResVersion", "1.0.1")] },
        new("offline", "no server can be reached for 20 seconds") { Delay = TimeSpan.FromSeconds(20) },
        new("silent", "the servers take requests and never answer") { ReplyToAll = PreparedReply.Silence },
        new("broken-version", "the first two answers about versions are damaged")
        {
            Replies = [(VersionCall, PreparedReply.BrokenText), (VersionCall, PreparedReply.BrokenText)],
        },
        new("refused-version", "the first question about versions is refused") { Replies = [(VersionCall, PreparedReply.Code(500))] },
        new("broken-configuration", "the published configuration is damaged") { ConfigurationText = "{" },
        new("banned", "the player is banned, and can only quit")
        {
            Prepare = server => server.Game.PlayerAdded += player => server.Game.SetStatus(player, PlayerStatus.Banned),
        },
        new("no-funds", "chapter 1 is read, and no key or diamond is left") { Prepare = server => server.Game.PlayerAdded += player => SpendAllOnChapterOne(server, player) },
        new("wrong-script-key", "the scripts are signed by somebody else") { ScriptKey = AnotherPublicKey },
        new("damaged-picture", "the stored picture of the start is damaged")
        {
            StoredTexts = server => [new("LoadImageVersion", LaunchPictureVersion(server))],
            StoredFiles = server =>
            [
                new(LaunchPicture, RandomBytes(100)),
                new(LaunchPicture + ".txt", Encoding.UTF8.GetBytes(LaunchPictureVersion(server))),
            ],
        },
        new("slow-content", "content comes at 100 KB a second; keeps its data") { BytesPerSecond = 100 * 1024, KeepsData = true },
        new("content-down", "the list of content can't be had three times") { Replies = [.. Enumerable.Repeat((CommonIndex, PreparedReply.Status(500)), 3)] },
        new("bundle-down", "one part of the content can't be had five times") { Replies = [.. Enumerable.Repeat((TonesBundle, PreparedReply.Status(503)), 5)] },
        new("cut-content", "each file breaks off the first time") { FirstReplyForEachFile = PreparedReply.EndsEarly },
        new("no-video", "there is no video to watch") { HasVideos = false },
        .. OfAccounts,
        .. OfReporting,
        .. OfServices,
        .. OfReading,
        .. OfPayments,
    ];

    /// <summary>
    /// Written both to the key-value storage and to the text file beside the picture. Both come
    /// from here so that they agree, and the picture's bytes are all that is wrong.
    /// </summary>
    private static string LaunchPictureVersion(LocalServer server) => $"1.5.7@{server.Area<CatalogueArea>().Versions.Resources}";

    /// <summary>
    /// Runs for each player added after Prepare. Coupons and passes go to zero along with keys and
    /// diamonds, since they are counted apart from the balances.
    /// </summary>
    private static void SpendAllOnChapterOne(LocalServer server, int player)
    {
        server.Game.SetBalances(player, new(Keys: 0, Diamonds: 0));
        server.Game.SetPropCount(player, Prop.KeyCoupon, 0);
        server.Game.SetPropCount(player, Prop.KeyPass, 0);
        server.Area<ReadingArea>().SetFinished(player, book: 1, chapters: 1);
    }

    /// <summary>
    /// The window reaches an hour to either side of the server's start: a start at 12:00 gives
    /// 11:00 to 13:00, so a run can't outlast it before 13:00.
    /// </summary>
    private static void Maintenance(JObject body, DateTimeOffset now) =>
        SetMaintenance(body, now.AddHours(-1), now.AddHours(1));

    /// <summary>
    /// Replaces the whole "isMaintain" member. The format has no seconds, so an end at 17:30:40 UTC
    /// is written as 12:30 and comes 40 seconds early. An end that matters to the second has to lie
    /// on a full minute.
    /// </summary>
    private static void SetMaintenance(JObject body, DateTimeOffset start, DateTimeOffset end) =>
        body["Update"]!["isMaintain"] = new JObject
        {
            ["state"] = 1,
            ["startAt"] = PublishedTime(start, "yyyy-MM-dd HH:mm"),
            ["endAt"] = PublishedTime(end, "yyyy-MM-dd HH:mm"),
        };

    private static void Notice(JObject body, DateTimeOffset now)
    {
        // A reference into body, not a copy, so the assignments below change the configuration
        // itself.
        var box = body["LoginBox"]!;
        box["showLoginPop"] = 1;
        box["startTime"] = PublishedTime(now.AddMinutes(-30), "yyyy-MM-dd HH:mm:ss");
        box["endTime"] = PublishedTime(now.AddMinutes(30), "yyyy-MM-dd HH:mm:ss");
    }

    // The client compares these texts with the server time, which it holds five hours behind UTC all year.
    private static string PublishedTime(DateTimeOffset time, string format) =>
        time.ToOffset(TimeSpan.FromHours(-5)).ToString(format);

    /// <summary>
    /// Rounds up, so that cutting the seconds off later loses nothing. With the ten seconds that
    /// "maintenance-ends" adds, a start at 12:00:20 ends at 12:01:00 and one at 12:00:55 at
    /// 12:02:00, so the notice lasts at least 10 and less than 70 seconds.
    /// </summary>
    private static DateTimeOffset NextFullMinute(DateTimeOffset time)
    {
        var past = time.Ticks % TimeSpan.TicksPerMinute;
        // A time already on the minute stays. Without this case it would move on by a whole
        // minute.
        return past == 0 ? time : time.AddTicks(TimeSpan.TicksPerMinute - past);
    }

    /// <summary>
    /// Makes a new key pair at each call and lets only the public half out. The private half is
    /// disposed of, so no script can carry a signature that fits this key.
    /// </summary>
    private static string AnotherPublicKey()
    {
        using var key = RSA.Create(3072);
        return Convert.ToBase64String(key.ExportSubjectPublicKeyInfo());
    }

    private static byte[] RandomBytes(int count)
    {
        var bytes = new byte[count];
        // The fixed seed gives the same bytes on each run with the same runtime, so the damage can
        // be repeated.
        new Random(1).NextBytes(bytes);
        return bytes;
    }
}
