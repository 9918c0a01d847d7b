namespace Hushery.LocalServices;

public sealed partial record Scenario
{
    public static IReadOnlyList<Scenario> OfServices =>
    [
        new("agreement") { Prepare = server => server.Area<PolicyArea>().Publish(2) },
        new("rating-minimized") { Configure = (body, _) => body["Misc"]!["rating"] = 2 },
        new("push-message") { Prepare = server => server.Area<PushArea>().Send("A new chapter is out", "The tide has turned. Come and read on.") },
    ];
}
