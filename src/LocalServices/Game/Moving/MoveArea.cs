/*
 * Lets a player without an account be moved into one by means of a code, in steps that must follow
 * each other. The client fetches the code with GiveCode, which also stores the account signed in
 * on that device as the destination. The web page then posts the code to Move, which hands the
 * player over and leaves a row in move_arrivals. PlayerArea calls the two checks during account
 * logins: CheckFirstLogin while the account has no player, CheckArrival once it has one. The steps
 * share their state only through the three tables and the players table.
 */
namespace Hushery.LocalServices;

/// <summary>Moves an old player, who has no account and has saved a step, into an account that has no player yet.</summary>
internal sealed class MoveArea(ServiceContext services) : ServiceArea(services)
{
    private const int MoveFirst = 377, StillMoving = 378, WaitMilliseconds = 3000;

    // A destination is the only account into which a player's code leads. An arrival waits from its first login on.
    internal override string Tables =>
        """
        CREATE TABLE IF NOT EXISTS old_ways_in (player INTEGER PRIMARY KEY REFERENCES players, way INTEGER NOT NULL);
        CREATE TABLE IF NOT EXISTS move_destinations (player INTEGER PRIMARY KEY REFERENCES players, account TEXT NOT NULL REFERENCES accounts);
        CREATE TABLE IF NOT EXISTS move_arrivals (player INTEGER PRIMARY KEY REFERENCES players, ready_at INTEGER);
        """;

    private PlayerArea Players => Area<PlayerArea>();

    /// <summary>
    /// The page's routes bring no player with them: the typed code alone picks the one to move.
    /// </summary>
    internal override void Register(Routes routes)
    {
        routes.Player("GET", "api_getMoveCode", GiveCode);
        routes.Plain("GET", MovePage.Path, _ => MovePage.Form());
        routes.Plain("POST", MovePage.Path, call => Move(MoveCodes.Tidy(call.Text(MovePage.Field))));
    }

    /// <summary>
    /// The row in old_ways_in makes IsOldPlayer true, which keeps PlayerArea from handing him to an
    /// account at login; he has to go through the code. Without a device no guest login finds him.
    /// </summary>
    internal int AddPlayer(OldWayIn way, string? device)
    {
        var player = Players.Add(device);
        Db.Execute("INSERT INTO old_ways_in VALUES (@player, @way)", new { player, way });
        return player;
    }

    /// <summary>Whether he comes from before the accounts.</summary>
    internal bool IsOldPlayer(int player) => Db.ExecuteScalar<bool>("SELECT 1 FROM old_ways_in WHERE player = @player", new { player });

    /// <summary>Refuses an account's first login from an old player's device: a new player would take the place that is his.</summary>
    internal void CheckFirstLogin(Player? tokenHolder)
    {
        // No token holder, a holder with an account, or one without a saved step passes, and the
        // login goes on to add a new player.
        if (tokenHolder is { Account: null } && Area<ReadingArea>().HasSavedAStep(tokenHolder.Id))
            throw new Refusal(MoveFirst, "Please move your stories into your account.");
    }

    /// <summary>Refuses the logins of a player who has just been moved, for a while.</summary>
    internal void CheckArrival(int player)
    {
        // The first login sets ready_at and later ones keep it, thanks to coalesce. With a first
        // login at 10,000 ms it becomes 13,000: a retry at 12,000 is refused, one at 13,000 gets
        // through.
        var now = Store.Time.ToUnixTimeMilliseconds();
        var readyAt = Db.ExecuteScalar<long?>(
            "UPDATE move_arrivals SET ready_at = coalesce(ready_at, @now + @WaitMilliseconds) WHERE player = @player RETURNING ready_at",
            new { player, now, WaitMilliseconds });
        // A player without a row yields null, and the comparison is then false, so ordinary logins
        // pass. The ready_at just written has to outlast the refusal, or each retry would begin a
        // new wait.
        if (now < readyAt)
            throw new Refusal(StillMoving, "Your stories are being moved.") { WorkStands = true };
        Db.Execute("DELETE FROM move_arrivals WHERE player = @player", new { player });
    }

    private object GiveCode(ServiceCall call, Player player)
    {
        // The latest valid account replaces an earlier destination. Without a valid pair of
        // headers the earlier one stands, and the code is still shown.
        if (Area<AccountArea>().OfPair(call.Header("trelvanid"), call.Header("access-token")) is { } account)
            Db.Execute("INSERT OR REPLACE INTO move_destinations VALUES (@player, @account)", new { player = player.Id, account = account.Id });
        var balances = Area<Wallet>().Of(player.Id);
        // A player with no row in old_ways_in is reported as Device.
        return new
        {
            uid = player.Id,
            account_code = player.MoveCode,
            bkey = balances.Keys,
            diamond = balances.Diamonds,
            nickname = player.Nickname,
            source = Db.ExecuteScalar<int?>("SELECT way FROM old_ways_in WHERE player = @Id", new { player.Id }) ?? (int)OldWayIn.Device,
        };
    }

    private ServiceReply Move(string code)
    {
        // Tidy has put the typed code in upper case, so the stored one is raised too. GiveTo
        // replaces the code, which is why a used one is no longer found.
        if (Db.QueryFirstOrDefault<Player>("SELECT * FROM players WHERE upper(move_code) = @code", new { code }) is not { } player)
            return MovePage.Form("This code is wrong, or it has been used already.", code);
        if (player.Account != null)
            return MovePage.Form("This player has an account already. There is nothing to move.", code);
        if (player.Status == PlayerStatus.Banned)
            return MovePage.Form("This player has been banned, and can't be moved.", code);
        // Null means either that no destination was stored or that its account is banned; both get
        // the same answer.
        var account = Db.ExecuteScalar<string?>(
            "SELECT account FROM move_destinations JOIN accounts ON account = id WHERE player = @Id AND NOT is_banned", new { player.Id });
        if (account == null)
            return MovePage.Form("This code leads to no account yet. Start Hushery, and try again once it shows the code.", code);
        // The account may have gained a player since the code was shown. The account column is
        // unique, so GiveTo would fail here.
        if (Players.OfAccount(account) != null)
            return MovePage.Form("The account has a player of its own by now. Nothing was changed.", code);

        Players.GiveTo(account, player.Id);
        // The arrival is stored without ready_at, so the wait starts at his first login and not
        // now.
        Db.Execute(
            """
            DELETE FROM old_ways_in WHERE player = @Id;
            DELETE FROM move_destinations WHERE player = @Id;
            INSERT INTO move_arrivals (player) VALUES (@Id);
            """,
            new { player.Id });
        return MovePage.Done(player.Nickname);
    }
}
