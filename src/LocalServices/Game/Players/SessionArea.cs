/*
 * Answers the client's questions about its player, and records first actions and the store rating.
 * UserInfo gathers its reply from the wallet, the orders, the reading progress and the free key
 * wait, and reads only the rating from a table of its own. Routes under Player hand their handler
 * the player, while those under Game get the call alone and here give fixed answers.
 */
namespace Hushery.LocalServices;

/// <summary>What a client asks about its player and its surroundings once it has logged in.</summary>
internal sealed class SessionArea(ServiceContext services) : ServiceArea(services)
{
    /// <summary>
    /// Both getIpInfo and UserInfo report these constants, so the two replies agree whatever the
    /// caller's real address is.
    /// </summary>
    private const string Ip = "127.0.0.1", Country = "US";

    internal override string Tables =>
        """
        CREATE TABLE IF NOT EXISTS first_actions (
            player INTEGER NOT NULL REFERENCES players, action INTEGER NOT NULL, PRIMARY KEY (player, action));
        CREATE TABLE IF NOT EXISTS store_ratings (player INTEGER PRIMARY KEY REFERENCES players);
        """;

    internal override void Register(Routes routes)
    {
        routes.Player("GET", "api_getUserInfo", (_, player) => UserInfo(player));
        routes.Player("POST", "api_setUserInfo", SetUserInfo);
        routes.Player("POST", "api_saveFirstActionLog", SaveFirstAction);
        routes.Player("GET", "api_getFirstActionLog", (_, player) => FirstActions(player));
        routes.Game("GET", "api_getIpInfo", _ => new { ip = Ip, country_code = Country, query = Ip, status = "success" });
        routes.Game("GET", "api_getdisjunctor", _ => new { disjunctor = Array.Empty<object>() });

        // Taken, and not kept.
        routes.Game("POST", "api_checkLoginInfo", _ => null);
        routes.Game("POST", "api_uploadErrorLog", _ => null);
    }

    private object UserInfo(Player player)
    {
        // Balances are read afresh from the wallet, since the player record doesn't hold them.
        var balances = Area<Wallet>().Of(player.Id);
        // Several fields are flags in the form of numbers: pay_total is 1 after any purchase, not
        // a sum, and is_store_score can only be 0 or 1 because the player is the table's key. The
        // id and the current time go out as strings.
        return new
        {
            user_info = new
            {
                uid = $"{player.Id}",
                nickname = player.Nickname,
                avatar = player.Face,
                bkey = balances.Keys,
                diamond = balances.Diamonds,
                leaf = balances.Clovers,
                status = player.Status,
                pay_total = Area<OrderBook>().Bought(player.Id).Count > 0 ? 1 : 0,
                is_old = Area<ReadingArea>().HasSavedAStep(player.Id) ? 1 : 0,
                is_store_score = Db.ExecuteScalar<int>("SELECT count(*) FROM store_ratings WHERE player = @Id", player),
                free_key = 1,
                end_time = Area<FreeKeyArea>().EndOfWait(player.Id),
                current_time = $"{Now}",
            },
            ip_info = new { ip = Ip, country_code = Country },
        };
    }

    /// <summary>Of all its changes, only the mark that the player has rated the app is kept.</summary>
    private object? SetUserInfo(ServiceCall call, Player player)
    {
        // Other changes get the same empty reply but store nothing. A repeated rating is ignored,
        // and there is no way here to take it back.
        if (call.Text("change_type") == "3" && call.Text("value") == "1")
            Db.Execute("INSERT OR IGNORE INTO store_ratings VALUES (@Id)", player);
        return null;
    }

    private object SaveFirstAction(ServiceCall call, Player player)
    {
        // The key of player and action makes a repeat harmless. The reply is the whole list, not
        // just the new action.
        Db.Execute("INSERT OR IGNORE INTO first_actions VALUES (@Id, @action)", new { player.Id, action = call.Number("action_id") });
        return FirstActions(player);
    }

    /// <summary>
    /// Sorted and joined into one string: actions saved as 7, 2, 7 come back as "2,7", and none at
    /// all as an empty string.
    /// </summary>
    private object FirstActions(Player player) => new
    {
        action_list = string.Join(',', Db.Query<int>("SELECT action FROM first_actions WHERE player = @Id ORDER BY action", player)),
    };
}
