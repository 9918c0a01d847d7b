namespace Hushery.LocalServices;

/// <summary>The code with which a player was invited. Nothing is paid for it.</summary>
public sealed class InvitationArea : ServiceArea
{
    private const int LongestCode = 64;

    internal InvitationArea(ServiceContext services)
        : base(services)
    {
    }

    internal override string Tables => "CREATE TABLE IF NOT EXISTS invitations (player INTEGER PRIMARY KEY REFERENCES players, code TEXT NOT NULL);";

    public string? CodeOf(int player) => Store.Use(() => Db.ExecuteScalar<string?>("SELECT code FROM invitations WHERE player = @player", new { player }));

    /// <summary>Only the first code counts. A long one is cut: no code makes a login fail.</summary>
    internal void Note(int player, string code)
    {
        if (code != "")
            Db.Execute("INSERT OR IGNORE INTO invitations VALUES (@player, substr(@code, 1, @LongestCode))", new { player, code, LongestCode });
    }
}
