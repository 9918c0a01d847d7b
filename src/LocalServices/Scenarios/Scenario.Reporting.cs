/*
 * Lists situations about uploaded events, log files and a player's age, each made by one change to
 * the meta text, a request for logs or the RealNameArea's state.
 */
using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices;

public sealed partial record Scenario
{
    public static Scenario[] OfReporting =>
    [
        new("events-at-once", "every event is uploaded at once") { ConfigureMeta = meta => meta["ec"]!["v1"]!["global"]!["edges"] = new JArray(1, 1, 30) },
        new("log-upload", "the publisher asks for this device's log files") { WantsLogsOfAskingDevice = true },
        new("minor", "the player is known to be a minor") { Prepare = server => server.Area<RealNameArea>().VerifyAll(ageBand: 2) },
    ];
}
