namespace Hushery.LocalServices;

/// <summary>The game server's players, as tests and scenarios see and change them.</summary>
public sealed class GameServices
{
    private readonly ServiceStore store;
    private readonly PlayerArea players;
    private readonly Wallet wallet;
    private readonly Props props;
    private readonly MoveArea moves;
    private readonly Deeds deeds;

    internal GameServices(ServiceContext services)
    {
        store = services.Store;
        players = services.Area<PlayerArea>();
        wallet = services.Area<Wallet>();
        props = services.Area<Props>();
        moves = services.Area<MoveArea>();
        deeds = services.Area<Deeds>();
    }

    /// <summary>Gives the id of each new player, who has his starting balances, before his first login is answered.</summary>
    public event Action<int> PlayerAdded
    {
        add => players.Added += value;
        remove => players.Added -= value;
    }

    /// <summary>Player ids, oldest first.</summary>
    public IReadOnlyList<int> Players => store.Use(players.Ids);

    /// <summary>The player of a publisher's account; null while it has none.</summary>
    public int? PlayerOf(string account) => store.Use(() => players.OfAccount(account));

    /// <summary>He is an old player, who has to be moved, once he has progress.</summary>
    /// <param name="device">Whose guest login leads to him.</param>
    public int AddPlayerWithoutAccount(OldWayIn way, string? device = null) => store.Use(() => moves.AddPlayer(way, device));

    public string NewToken(int player) => store.Use(() => players.NewToken(player));

    public Amounts Balances(int player) => store.Use(() => wallet.Of(player));

    public void SetBalances(int player, Amounts balances) =>
        store.Use(() => wallet.Change(player, balances - wallet.Of(player), $"set {Secrets.NewId()}"));

    /// <summary>Every change of the player's balances, oldest first.</summary>
    public IReadOnlyList<(string Reason, Amounts Change)> Ledger(int player) => store.Use(() => wallet.Ledger(player));

    public int PropCount(int player, Prop prop) => store.Use(() => props.Count(player, prop));

    public void SetPropCount(int player, Prop prop, int count) => store.Use(() => props.Set(player, prop, count));

    /// <summary>Counts these towards today's tasks.</summary>
    public void NoteDeeds(int player, params Deed[] done) => store.Use(() => Array.ForEach(done, deed => deeds.Note(player, deed)));

    public PlayerStatus Status(int player) => store.Use(() => players.Get(player).Status);

    public void SetStatus(int player, PlayerStatus status) => store.Use(() => players.SetStatus(player, status));

    /// <summary>Unix seconds of the player's latest heartbeat; 0 before the first.</summary>
    public long LastSeen(int player) => store.Use(() => players.Get(player).LastSeen);
}
