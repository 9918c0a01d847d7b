/*
 * Lists situations in which a service brings something before the player: Prepare acts on the
 * policy or push area, while the rating's form is set in the published configuration.
 */
namespace Hushery.LocalServices;

public sealed partial record Scenario
{
    public static IReadOnlyList<Scenario> OfServices =>
    [
        new("agreement", "a new version of the agreements is to be signed") { Prepare = server => server.Area<PolicyArea>().Publish(2) },
        new("rating-minimized", "the question for a rating is the short one") { Configure = (body, _) => body["Misc"]!["rating"] = 2 },
        new("push-message", "a push message comes")
        {
            Prepare = server => server.Area<PushArea>().Send("A new chapter is out", "The tide has turned. Come and read on.", "myinhapp://book/1"),
        },
    ];
}
