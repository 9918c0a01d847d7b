namespace Hushery.LocalServices;

/// <summary>What all calls of the game server have in common: their headers and their envelope.</summary>
internal static class GameProtocol
{
    private static readonly string[] CommonHeaders =
        ["phoneimei", "token", "lang", "version", "access-token", "system-type", "trelvanid"];

    public static bool IsCall(string path) => path.StartsWith("/api_", StringComparison.Ordinal);

    public static ServiceReply Answer(RecordedRequest request, Func<object?> work)
    {
        if (!CommonHeaders.All(request.Headers.ContainsKey))
            return Envelope(400, "The request is incomplete.");
        try
        {
            return work() is { } data ? ServiceReply.Json(new { code = 200, msg = "", data }) : Envelope(200, "");
        }
        catch (Refusal refusal)
        {
            return Envelope(refusal.Code, refusal.Message);
        }
    }

    public static ServiceReply AnswerUnknown(RecordedRequest request) =>
        Answer(request, () => throw new Refusal(404, "There is no such call."));

    /// <summary>Has no data, not even an empty record: the client would take that for balances of 0.</summary>
    public static ServiceReply Envelope(int code, string message) => ServiceReply.Json(new { code, msg = message });
}
