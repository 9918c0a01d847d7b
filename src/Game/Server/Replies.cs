/// <summary>How widgets take the game server's replies: the envelope is read at once, and they act a frame later.</summary>
internal static class Replies
{
    public const int Success = 200;

    /// <summary>Hands on every readable reply with its text. The widget may be gone by then.</summary>
    public static EventHandler Any(Action<JsonObject, string> act) => reply =>
    {
        if (reply is string text && JsonHelper.JsonToJObject(text) is { } head)
        {
            var later = UserDataManager.Instance.InThisReply(() => act(head, text));
            LoomUtil.QueueOnMainThread(_ => later(), null);
        }
    };

    /// <summary>Hands on the text of a reply with code 200.</summary>
    public static EventHandler OnSuccess(Action<string> act) => Any((head, text) =>
    {
        if (head.code == Success)
            act(text);
    });

    /// <summary>Hands on the record of a reply with code 200.</summary>
    public static EventHandler OnSuccess<T>(Action<HttpInfoReturn<T>> act) where T : class => OnSuccess(text =>
    {
        if (Read<T>(text) is { } reply)
            act(reply);
    });

    /// <summary>Reads a reply, and takes the balances in it.</summary>
    public static HttpInfoReturn<T>? Read<T>(string text) where T : class
    {
        var reply = JsonHelper.JsonToObject<HttpInfoReturn<T>>(text);
        if (reply?.data is IHoldsTotals && JsonHelper.JsonToJObject(text) is { code: Success, hasData: true })
            UserDataManager.Instance.TakeTotals(reply.data);
        return reply;
    }
}
