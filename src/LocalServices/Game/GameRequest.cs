/*
 * Answers one call to the game server from the ServiceState it is given. Answer checks the common
 * headers, then picks the reply by method and path. Calls that need a player go through
 * WithPlayer, which finds him by his token and otherwise reports an expired login. Such a token
 * comes from one of the two logins, so a client has to log in first. Logins, first actions and
 * logouts change the shared state in place.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices;

/// <summary>One call to the game server.</summary>
internal sealed class GameRequest(RecordedRequest request, ServiceState state, long now, string address)
{
    public const int Done = 200;
    public const int UnknownAccount = 208;
    public const int LoginExpired = 280;
    public const int BadRequest = 400;
    public const int UnknownCall = 404;

    private const int FirstPlayerId = 100_001;

    private static readonly string[] CommonHeaders =
        ["phoneimei", "token", "lang", "version", "access-token", "system-type", "trelvanid"];

    private readonly OrderedDictionary<string, string> parameters = request.Parameters;

    public ServiceResult Answer()
    {
        // Checks only that the headers are there. Their values may be empty, and the handlers that
        // use them deal with that.
        if (!CommonHeaders.All(request.Headers.ContainsKey))
            return new(BadRequest);

        // Method and path are matched exactly, with regard to case, so a known path with the wrong
        // method counts as an unknown call.
        return $"{request.Method} {request.Path}" switch
        {
            "GET /api_getVersion" => new(Done, Version()),
            "GET /api_getAllBook" => new(Done, new JObject
            {
                ["book_list"] = new JArray(new JObject
                {
                    ["id"] = 7,
                    ["chaptercount"] = 1,
                    ["chapteropen"] = 1,
                    ["version"] = "1",
                }),
            }),
            "POST /api_touristLogin" => LogInGuest(Parameter("phoneimei")),
            "POST /api_login" => LogInAccount(Parameter("trelvanid"), Parameter("access_token")),
            "GET /api_getUserInfo" => WithPlayer(UserInfo),
            "GET /api_getMoveCode" => WithPlayer(MoveCode),
            "POST /api_saveFirstActionLog" => WithPlayer(SaveFirstAction),
            "GET /api_getFirstActionLog" => WithPlayer(FirstActions),
            "GET /api_getIpInfo" => new(Done, new JObject
            {
                ["ip"] = "127.0.0.1",
                ["country_code"] = "US",
                ["query"] = "127.0.0.1",
                ["status"] = "success",
            }),
            "GET /api_getdisjunctor" => new(Done, new JObject { ["disjunctor"] = new JArray() }),
            "POST /api_getusersocker" => WithPlayer(player => new(Done, new JObject { ["uid"] = player.Id })),
            "POST /api_logout" => WithPlayer(LogOut),
            "POST /api_setUserHeartBeat" or "POST /api_setUserInfo" => WithPlayer(_ => new(Done)),
            "POST /api_checkLoginInfo" or "POST /api_uploadErrorLog" or "POST /api_log" => new(Done),
            _ => new(UnknownCall),
        };
    }

    /// <summary>
    /// A missing parameter becomes an empty text, so the handlers needn't test for null.
    /// </summary>
    private string Parameter(string name) => parameters.GetValueOrDefault(name, "");

    /// <summary>
    /// Runs the answer for the player who holds the token of the call. Players keep hashes of their
    /// tokens, so the header is hashed before it is compared. A token that nobody holds gives
    /// LoginExpired, and the answer isn't run.
    /// </summary>
    private ServiceResult WithPlayer(Func<Player, ServiceResult> answer)
    {
        var token = Secrets.Hash(request.Header("token"));
        return state.Players.Find(player => player.Tokens.Contains(token)) is { } player
            ? answer(player)
            : new(LoginExpired);
    }

    /// <summary>
    /// The address appears twice in resource_url, with an @ between. It comes from the constructor,
    /// so the links lead to wherever this server is reached.
    /// </summary>
    private JObject Version() => new()
    {
        ["host"] = "",
        ["resource_version"] = "1",
        ["database_version"] = "1",
        ["resource_url"] = $"{address}@{address}",
        ["log_status"] = 0,
        ["is_test_pay"] = 0,
        ["zip"] = $"{address}/tables/2601010000.json.gz",
    };

    /// <summary>
    /// Logs in by device alone: a known device gets its player back, an unknown one a new player.
    /// Either way a new token is made.
    /// </summary>
    private ServiceResult LogInGuest(string device)
    {
        // Without this check, all clients that send no device would share one player.
        if (device == "")
            return new(BadRequest);
        var player = state.Players.Find(player => player.Device == device) ?? Add(new() { Id = NextId, Device = device });
        return new(Done, new JObject { ["token"] = player.NewToken() });
    }

    private ServiceResult LogInAccount(string id, string accessToken)
    {
        // An unknown account, a banned one and a wrong access token get the same code, so the
        // client can't tell them apart.
        if (state.Accounts.Find(account => account.Id == id) is not { IsBanned: false } account
            || !account.Holds(accessToken, now))
            return new(UnknownAccount);
        // Kept apart from the player below, because isfirst has to tell whether he was there
        // before this call added him.
        var known = state.Players.Find(player => player.AccountId == id);
        var player = known ?? Add(new() { Id = NextId, AccountId = id });
        return new(Done, new JObject { ["token"] = player.NewToken(), ["isfirst"] = known == null ? 1 : 0 });
    }

    /// <summary>
    /// The first player gets 100001 and, with three in the list, the next gets 100004. The ids stay
    /// unique as long as no player is taken out of the list. It must be read before Add, which
    /// raises the count; both logins do so, as they build the player first.
    /// </summary>
    private int NextId => FirstPlayerId + state.Players.Count;

    private Player Add(Player player)
    {
        state.Players.Add(player);
        return player;
    }

    /// <summary>
    /// The uid and the time are sent as text, but the balances as numbers. MoveCode sends the uid
    /// as a number, so the two can't share one record.
    /// </summary>
    private ServiceResult UserInfo(Player player) => new(Done, new JObject
    {
        ["user_info"] = new JObject
        {
            ["uid"] = player.Id.ToString(CultureInfo.InvariantCulture),
            ["nickname"] = Nickname(player),
            ["bkey"] = player.Keys,
            ["diamond"] = player.Diamonds,
            ["leaf"] = player.Clovers,
            ["status"] = 0,
            ["is_old"] = 0,
            ["is_store_score"] = 1,
            ["free_key"] = 0,
            ["end_time"] = 0,
            ["current_time"] = now.ToString(CultureInfo.InvariantCulture),
        },
        ["ip_info"] = new JObject { ["ip"] = "127.0.0.1", ["country_code"] = "US" },
    });

    private static ServiceResult MoveCode(Player player) => new(Done, new JObject
    {
        ["uid"] = player.Id,
        ["account_code"] = player.MoveCode,
        ["bkey"] = player.Keys,
        ["diamond"] = player.Diamonds,
        ["nickname"] = Nickname(player),
        ["source"] = 2, // neither of the social networks
    });

    private static string Nickname(Player player) => $"Reader {player.Id}";

    private ServiceResult SaveFirstAction(Player player)
    {
        // A missing or unreadable number ends the call here, before anything is noted.
        if (!int.TryParse(Parameter("action_id"), CultureInfo.InvariantCulture, out var action))
            return new(BadRequest);
        player.FirstActions.Add(action);
        // Answers with the whole list, the new action included, just as the call that reads it
        // does.
        return FirstActions(player);
    }

    /// <summary>
    /// The ids form one text such as "3,5,8", which is empty when there are none.
    /// </summary>
    private static ServiceResult FirstActions(Player player) =>
        new(Done, new JObject { ["action_list"] = string.Join(',', player.FirstActions) });

    private ServiceResult LogOut(Player player)
    {
        // Removes the token of this call alone, so the player's other logins go on. Using the same
        // token again then gives LoginExpired.
        player.Tokens.Remove(Secrets.Hash(request.Header("token")));
        return new(Done);
    }
}
