/*
 * Keeps one count for each player and prop, which the client reads by type and Spend lowers by
 * one.
 */
namespace Hushery.LocalServices;

/// <summary>The coupons and passes that players hold.</summary>
internal sealed class Props(ServiceContext services) : ServiceArea(services)
{
    internal override string Tables =>
        """
        CREATE TABLE IF NOT EXISTS props (
            player INTEGER NOT NULL REFERENCES players, prop INTEGER NOT NULL, count INTEGER NOT NULL CHECK (count >= 0),
            PRIMARY KEY (player, prop));
        """;

    /// <summary>
    /// The answer has one entry for each requested type, in the order asked; a number that no prop
    /// has simply counts 0.
    /// </summary>
    internal override void Register(Routes routes) =>
        routes.Player("GET", "api_getPropByType", (call, player) => new
        {
            discount_list = call.Numbers("type")
                .Select(type => new { prop_num = Count(player.Id, (Prop)type), discount = "", discount_string = "" })
                .ToArray(),
        });

    /// <summary>
    /// A missing row gives 0, so a prop needs no row before it is first set.
    /// </summary>
    internal int Count(int player, Prop prop) =>
        Db.ExecuteScalar<int>("SELECT count FROM props WHERE player = @player AND prop = @prop", new { player, prop });

    /// <summary>
    /// Replaces the count and doesn't add to it. A negative one breaks the table's CHECK and
    /// throws.
    /// </summary>
    internal void Set(int player, Prop prop, int count) =>
        Db.Execute("INSERT OR REPLACE INTO props VALUES (@player, @prop, @count)", new { player, prop, count });

    /// <summary>Refuses the call when the player has none.</summary>
    internal void Spend(int player, Prop prop)
    {
        // Count and Set are two statements, so nothing may change the count between them.
        var count = Count(player, prop);
        if (count == 0)
            throw Refusal.TooFew(prop == Prop.KeyPass ? "key passes" : "key coupons");
        Set(player, prop, count - 1);
    }
}
