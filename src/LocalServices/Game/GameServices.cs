using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices;

/// <summary>The game server's calls, each named "api_...".</summary>
public sealed class GameServices
{
    private readonly ServiceStore store;
    private readonly ServiceClock clock;
    private readonly string address;

    internal GameServices(ServiceStore store, ServiceClock clock, string address)
    {
        this.store = store;
        this.clock = clock;
        this.address = address;
    }

    /// <summary>Player ids, oldest first.</summary>
    public IReadOnlyList<int> Players => store.Use(state => state.Players.Select(player => player.Id).ToArray());

    internal static ServiceReply Envelope(ServiceResult result, string message)
    {
        var envelope = new JObject { ["code"] = result.Code, ["msg"] = message };
        if (result.Data != null)
            envelope["data"] = result.Data;
        return ServiceReply.Json(envelope);
    }

    internal ServiceReply Answer(RecordedRequest request)
    {
        var now = clock.Now.ToUnixTimeSeconds();
        var result = store.Use(state => new GameRequest(request, state, now, address).Answer());
        return Envelope(result, Message(result.Code));
    }

    // Some of these reach the player as they stand.
    private static string Message(int code) => code switch
    {
        GameRequest.UnknownAccount => "This account could not be signed in.",
        GameRequest.LoginExpired => "Your login has expired. Please log in again.",
        GameRequest.BadRequest => "The request is incomplete.",
        GameRequest.UnknownCall => "There is no such call.",
        _ => "",
    };
}
