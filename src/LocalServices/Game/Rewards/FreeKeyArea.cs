namespace Hushery.LocalServices;

/// <summary>The keys that cost nothing: one for each day's login, and one after a wait for a player who is running out.</summary>
internal sealed class FreeKeyArea(ServiceContext services) : ServiceArea(services)
{
    private const long WaitSeconds = 2 * TimeSpan.SecondsPerHour;
    private const int MostKeysToApply = 1, KeyRewardType = 1;

    private static readonly Amounts OneKey = new(Keys: 1);

    internal override string Tables =>
        "CREATE TABLE IF NOT EXISTS key_waits (player INTEGER PRIMARY KEY REFERENCES players, ends INTEGER NOT NULL);";

    private Wallet Wallet => Area<Wallet>();

    internal override void Register(Routes routes)
    {
        routes.Player("GET", "api_userdayloginprice", (_, player) => RewardLogin(player.Id));
        routes.Player("POST", "api_userFirstGiftApply", (_, player) => Apply(player.Id));
        routes.Player("POST", "api_userFirstGift", (_, player) => Collect(player.Id));
    }

    /// <summary>Unix seconds; 0 when the player waits for no key. It stays, also once it has passed, until the key is collected.</summary>
    internal long EndOfWait(int player)
    {
        var end = Db.ExecuteScalar<long>("SELECT ends FROM key_waits WHERE player = @player", new { player });
        // One that lies further ahead was set by a clock that has since been put back.
        return end > Now + WaitSeconds ? Now : end;
    }

    private object RewardLogin(int player)
    {
        Wallet.Change(player, OneKey, $"login {Today}");
        var balances = Wallet.Of(player);
        return new { bKey = balances.Keys, diamond = balances.Diamonds, rewardType = KeyRewardType, rewardAmount = OneKey.Keys };
    }

    private object Apply(int player)
    {
        if (EndOfWait(player) == 0)
        {
            if (Wallet.Of(player).Keys > MostKeysToApply)
                throw Refusal.OutOfTurn("You still have keys.");
            Db.Execute("INSERT INTO key_waits VALUES (@player, @ends)", new { player, ends = Now + WaitSeconds });
        }
        return new { end_time = EndOfWait(player) };
    }

    private object Collect(int player)
    {
        if (EndOfWait(player) is > 0 and var end && end <= Now)
        {
            Wallet.Change(player, OneKey, $"free key {end}");
            Db.Execute("DELETE FROM key_waits WHERE player = @player", new { player });
        }
        var balances = Wallet.Of(player);
        return new { bKey = balances.Keys, diamond = balances.Diamonds, end_time = EndOfWait(player) };
    }
}
