namespace Hushery.LocalServices;

/// <summary>Counts what each player does in a day.</summary>
internal sealed class Deeds(ServiceContext services) : ServiceArea(services)
{
    internal override string Tables =>
        """
        CREATE TABLE IF NOT EXISTS deeds (
            player INTEGER NOT NULL REFERENCES players, day INTEGER NOT NULL, deed TEXT NOT NULL, count INTEGER NOT NULL,
            PRIMARY KEY (player, day, deed));
        """;

    /// <summary>The caller sees to it that a repeated request is not noted again.</summary>
    internal void Note(int player, Deed deed) =>
        Db.Execute(
            "INSERT INTO deeds VALUES (@player, @Today, @deed, 1) ON CONFLICT DO UPDATE SET count = count + 1",
            new { player, Today, deed = deed.ToString() });

    internal int CountToday(int player, Deed deed) =>
        Db.ExecuteScalar<int>(
            "SELECT count FROM deeds WHERE player = @player AND day = @Today AND deed = @deed",
            new { player, Today, deed = deed.ToString() });
}
