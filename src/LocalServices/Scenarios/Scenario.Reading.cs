using System.Collections.Concurrent;

namespace Hushery.LocalServices;

public sealed partial record Scenario
{
    // As often as the client tries before it asks the player.
    private const int Attempts = 3;

    /// <summary>What can go wrong on the road of a chapter.</summary>
    public static IReadOnlyList<Scenario> OfReading =>
    [
        new("slow-chapter", "a chapter takes 10 seconds to come") { Prepare = SlowChapters },
        new("broken-chapter", "a chapter is damaged until it is asked for again") { Prepare = BrokenChapters },
        new("lost-save", "a choice is saved, but the client doesn't hear of it") { Prepare = LostChoices },
    ];

    private static void SlowChapters(LocalServer server) =>
        server.ReplyTo = request => IsDialogue(request) ? PreparedReply.After(server.Wait(TimeSpan.FromSeconds(10))) : null;

    /// <summary>Each chapter's file is damaged until the player asks again.</summary>
    private static void BrokenChapters(LocalServer server) => Spoil(server, IsDialogue, times: 2, PreparedReply.BrokenText);

    /// <summary>Each choice is made and charged, but the client doesn't hear of it until the player tries again.</summary>
    private static void LostChoices(LocalServer server) =>
        Spoil(server, request => request.Path == "/api_saveStep" && request.Parameter("option") != "0", Attempts, PreparedReply.CutBody);

    private static bool IsDialogue(RecordedRequest request) => request.Path.Contains("/dialog/");

    private static void Spoil(LocalServer server, Func<RecordedRequest, bool> isMeant, int times, PreparedReply reply)
    {
        var counts = new ConcurrentDictionary<(string, string), int>();
        server.ReplyTo = request =>
            isMeant(request) && counts.AddOrUpdate((request.Path, request.Text), 1, (_, count) => count + 1) <= times ? reply : null;
    }
}
