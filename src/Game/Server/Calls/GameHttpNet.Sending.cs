using System.Globalization;

public partial class GameHttpNet
{
    private const string Failed = "error";
    private const int QuietSeconds = 20;

    // What the launch asks is the same for every player.
    private static readonly string[] callsOfNoPlayer = ["api_getVersion", "api_getAllBook"];

    /// <summary>Counts the changes of player. A call belongs to the number at which it was made.</summary>
    private int playerNumber;

    /// <summary>
    /// Sends a call with a form. The callback gets status 200 and the reply, unless the call fails or the reply's code is
    /// one that is dealt with here.
    /// </summary>
    /// <param name="timeoutMS">For each attempt, in whole seconds.</param>
    /// <param name="isRequired">Whether the player is told of a failure and may send the call again.</param>
    /// <param name="isFullUrl">The name is the whole address.</param>
    public void Post(
        string apiName, OrderedDictionary<string, string?>? param, Action<long, string>? callback,
        int timeoutMS = 20, int tryCount = 3, bool isRequired = true, bool isFullUrl = false, bool isShowLoadUI = true)
    {
        var call = new Call(apiName, callback, isRequired, "Post", playerNumber)
        {
            Repeat = () => Post(apiName, param, callback, timeoutMS, tryCount, isRequired, isFullUrl, isShowLoadUI),
            SendAgain = request => UniHttp.Instance.DoWebPost(request),
            WaitForMove = () => ShowMoveWaitPanel(apiName, param, callback, timeoutMS, tryCount, isRequired, isFullUrl, isShowLoadUI),
        };
        UniHttp.Instance.Post(AddressOf(apiName, isFullUrl), param, (request, status, text) => Take(call, request, status, text), timeoutMS, tryCount, isShowLoadUI);
    }

    /// <summary>Sends a call whose values stand in its name, after a "?". All else is as for a form.</summary>
    public void Get(
        string apiName, Action<long, string>? callback,
        int timeoutMS = 20, int tryCount = 3, bool isRequired = true, bool isFullUrl = false, bool isShowLoadUI = true)
    {
        var call = new Call(apiName, callback, isRequired, "Get", playerNumber)
        {
            Repeat = () => Get(apiName, callback, timeoutMS, tryCount, isRequired, isFullUrl, isShowLoadUI),
            SendAgain = request => UniHttp.Instance.DoWebGet(request),
        };
        UniHttp.Instance.Get(AddressOf(apiName, isFullUrl), (request, status, text) => Take(call, request, status, text), timeoutMS, tryCount, isShowLoadUI);
    }

    /// <summary>
    /// Sends a form once, for nobody who waits. Nothing is shown, and the caller gets the reply whatever its code, or no text after a
    /// failure.
    /// </summary>
    public void PostQuietly(string apiName, OrderedDictionary<string, string?>? param, Action<string> callback) =>
        UniHttp.Instance.Post(AddressOf(apiName, false), param, Quietly(callback), QuietSeconds, tryCount: 1, isShowLoadUI: false);

    /// <inheritdoc cref="PostQuietly"/>
    public void GetQuietly(string apiName, Action<string> callback) =>
        UniHttp.Instance.Get(AddressOf(apiName, false), Quietly(callback), QuietSeconds, tryCount: 1, isShowLoadUI: false);

    private HttpHandler Quietly(Action<string> callback)
    {
        var player = playerNumber;
        return (_, status, text) =>
        {
            if (player == playerNumber)
                callback(status == 200 ? text : "");
        };
    }

    /// <summary>The calls made so far are those of a player who has left: none is sent again, and no caller hears of its end.</summary>
    internal void DropCalls()
    {
        playerNumber++;
        LastingWait.EndAll();
    }

    private bool IsDropped(Call call) => call.PlayerNumber != playerNumber && !IsOfNoPlayer(call);

    private static bool IsOfNoPlayer(Call call) => callsOfNoPlayer.Contains(call.ApiName.Split('?')[0]);

    private Action UnlessDropped(Call call, Action action) => () =>
    {
        if (!IsDropped(call))
            action();
    };

    // Most calls are made through the next two: the caller gets the reply's text.
    private void PostForm(string apiName, EventHandler? callback, params ReadOnlySpan<(string Name, object? Value)> fields) =>
        Post(apiName, Form(fields), Text(callback));

    private void GetText(string apiName, EventHandler? callback, params ReadOnlySpan<(string Name, object? Value)> fields) =>
        Get(fields.IsEmpty ? apiName : apiName + "?" + Query(Form(fields)), Text(callback));

    private static string Query(OrderedDictionary<string, string?> fields) =>
        string.Join('&', fields.Select(field => field.Key + "=" + Uri.EscapeDataString(field.Value ?? "")));

    private static OrderedDictionary<string, string?> Form(params ReadOnlySpan<(string Name, object? Value)> fields)
    {
        OrderedDictionary<string, string?> form = new(fields.Length);
        foreach (var (name, value) in fields)
            form.Add(name, value is float real ? real.ToString("G7", CultureInfo.InvariantCulture) : Convert.ToString(value, CultureInfo.InvariantCulture));
        return form;
    }

    // The ways to hand a reply on. They differ only once a script has replaced Post or Get: these call back with status 200 alone.
    private static Action<long, string> Text(EventHandler? callback) => (status, reply) =>
    {
        if (status == 200)
            callback?.Invoke(reply);
    };

    private static Action<long, string> TextOrError(EventHandler? callback) => (status, reply) => callback?.Invoke(status == 200 ? reply : Failed);

    private static Action<long, string> TextUnlessError(EventHandler? callback) => (_, reply) =>
    {
        if (reply != Failed)
            callback?.Invoke(reply);
    };

    private string AddressOf(string apiName, bool isFullUrl) => isFullUrl ? apiName : GameUrlHead + "/" + apiName;

    /// <summary>What is needed once the outcome of a call is known.</summary>
    private sealed record Call(string ApiName, Action<long, string>? Callback, bool IsRequired, string Verb, int PlayerNumber)
    {
        /// <summary>Makes the whole call anew.</summary>
        public required Action Repeat { get; init; }

        /// <summary>Sends the failed request once more.</summary>
        public required Action<HttpObject> SendAgain { get; init; }

        /// <summary>Null for a call that doesn't wait while the player's account is being moved.</summary>
        public Action? WaitForMove { get; init; }
    }
}
