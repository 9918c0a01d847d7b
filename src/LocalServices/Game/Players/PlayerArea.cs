namespace Hushery.LocalServices;

/// <summary>The game server's players, their logins and their tokens.</summary>
internal sealed class PlayerArea(ServiceContext services) : ServiceArea(services)
{
    private const int FirstId = 100_001;

    // Any user of this machine can log a guest in, and a player is kept for good.
    private const int LongestDevice = 256;

    // Old tokens stay good for the clients that still hold them, up to this many.
    private const int MostTokens = 8;

    private static readonly Amounts StartingBalances = new(Keys: 10, Diamonds: 50);

    internal event Action<int>? Added;

    /// <summary>Raised inside every call of a player, before its work.</summary>
    internal event Action? Calling;

    // A guest has a device; a player who came with a publisher's account has that.
    internal override string Tables =>
        """
        CREATE TABLE IF NOT EXISTS players (
            id INTEGER PRIMARY KEY, device TEXT UNIQUE, account TEXT UNIQUE REFERENCES accounts, move_code TEXT NOT NULL,
            status INTEGER NOT NULL DEFAULT 0, last_seen INTEGER NOT NULL DEFAULT 0);
        CREATE TABLE IF NOT EXISTS player_tokens (
            id INTEGER PRIMARY KEY, hash TEXT NOT NULL UNIQUE, player INTEGER NOT NULL REFERENCES players,
            is_ended INTEGER NOT NULL DEFAULT 0);
        """;

    private static Refusal LoginExpired => new(280, "Your login has expired. Please log in again.");

    internal override void Register(Routes routes)
    {
        routes.Game("POST", "api_touristLogin", LogInGuest);
        routes.Game("POST", "api_login", LogInAccount);
        routes.Game("POST", "api_logout", LogOut);
        routes.Player("POST", "api_setUserHeartBeat", NoteHeartbeat);
    }

    /// <summary>The player whose token the call carries. Nothing else in a request chooses one.</summary>
    internal Player Caller(ServiceCall call)
    {
        var player = TokenHolder(call) ?? throw LoginExpired;
        Calling?.Invoke();
        return player;
    }

    internal int? OfAccount(string account) => Db.ExecuteScalar<int?>("SELECT id FROM players WHERE account = @account", new { account });

    /// <summary>From now on the account is the only way to the player: his device, tokens and code lead nowhere.</summary>
    internal void GiveTo(string account, int player) =>
        Db.Execute(
            """
            UPDATE players SET account = @account, device = NULL, move_code = @code WHERE id = @player;
            UPDATE player_tokens SET is_ended = 1 WHERE player = @player;
            """,
            new { account, player, code = MoveCodes.New() });

    internal Player Get(int id) =>
        Db.QuerySingleOrDefault<Player>("SELECT * FROM players WHERE id = @id", new { id })
        ?? throw new ArgumentException($"There is no player {id}.");

    internal int[] Ids() => [.. Db.Query<int>("SELECT id FROM players ORDER BY id")];

    internal void SetStatus(int id, PlayerStatus status) =>
        Db.Execute("UPDATE players SET status = @status WHERE id = @Id", new { Get(id).Id, status });

    internal int Add(string? device = null, string? account = null)
    {
        var id = Db.ExecuteScalar<int?>("SELECT max(id) + 1 FROM players") ?? FirstId;
        Db.Execute(
            "INSERT INTO players (id, device, account, move_code) VALUES (@id, @device, @account, @code)",
            new { id, device, account, code = MoveCodes.New() });
        Area<Wallet>().Change(id, StartingBalances, "welcome");
        Area<Props>().Set(id, Prop.KeyCoupon, 1);
        Area<Props>().Set(id, Prop.KeyPass, 1);
        Added?.Invoke(id);
        return id;
    }

    internal string NewToken(int player)
    {
        var token = Secrets.NewToken();
        Db.Execute(
            """
            INSERT INTO player_tokens (hash, player) VALUES (@hash, @player);
            DELETE FROM player_tokens WHERE id IN (
                SELECT id FROM player_tokens WHERE player = @player ORDER BY id DESC LIMIT -1 OFFSET @MostTokens);
            """,
            new { hash = Secrets.Hash(token), player, MostTokens });
        return token;
    }

    private static string TokenHash(ServiceCall call) => Secrets.Hash(call.Header("token"));

    private Player? TokenHolder(ServiceCall call) =>
        Db.QuerySingleOrDefault<Player>(
            "SELECT players.* FROM players JOIN player_tokens ON player = players.id WHERE hash = @hash AND NOT is_ended",
            new { hash = TokenHash(call) });

    private object LogInGuest(ServiceCall call)
    {
        var device = call.Text("phoneimei");
        if (device.Length is 0 or > LongestDevice)
            throw Refusal.BadField("phoneimei");
        var known = Db.ExecuteScalar<int?>("SELECT id FROM players WHERE device = @device", new { device });
        return new { token = NewToken(known ?? Add(device)) };
    }

    private object LogInAccount(ServiceCall call)
    {
        var account = Area<AccountArea>().OfPair(call.Text("trelvanid"), call.Text("access_token"))
            ?? throw new Refusal(208, "This account could not be signed in.");
        var known = OfAccount(account.Id) ?? TakeOverGuest(call, account);
        if (known is { } player)
            Area<MoveArea>().CheckArrival(player);
        else
            Area<MoveArea>().CheckFirstLogin(TokenHolder(call));
        var id = known ?? Add(account: account.Id);
        Area<InvitationArea>().Note(id, call.Text("invite_code"));
        return new { token = NewToken(id), isfirst = known == null ? 1 : 0 };
    }

    // Who began while no account could be had goes on in the one that his device has got since.
    private int? TakeOverGuest(ServiceCall call, Account account)
    {
        if (Area<AccountArea>().IsLinked(account) || TokenHolder(call) is not { Account: null } guest || Area<MoveArea>().IsOldPlayer(guest.Id))
            return null;

        GiveTo(account.Id, guest.Id);
        return guest.Id;
    }

    // The token is marked, not removed, so that a repeated logout succeeds too.
    private object? LogOut(ServiceCall call) =>
        Db.Execute("UPDATE player_tokens SET is_ended = 1 WHERE hash = @hash", new { hash = TokenHash(call) }) > 0
            ? null
            : throw LoginExpired;

    private object? NoteHeartbeat(ServiceCall call, Player player)
    {
        Db.Execute("UPDATE players SET last_seen = @Now WHERE id = @Id", new { player.Id, Now });
        return null;
    }
}
