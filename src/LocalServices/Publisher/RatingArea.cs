using System.Security.Cryptography;
using System.Text;

namespace Hushery.LocalServices;

/// <summary>Names the app's store, and keeps what players have to say instead of rating it there.</summary>
public sealed class RatingArea : ServiceArea
{
    private static readonly string[] SignedFields = ["content", "game_id", "star", "timestamp", "trelvanid", "type_id"];

    internal RatingArea(ServiceContext services)
        : base(services)
    {
    }

    /// <summary>Oldest first.</summary>
    public IReadOnlyList<(string Account, int Stars, string Text)> Feedback =>
        Store.Use(() => Db.Query<(string, int, string)>("SELECT account, stars, text FROM feedback ORDER BY rowid").ToArray());

    internal override string Tables =>
        """
        CREATE TABLE IF NOT EXISTS feedback (
            sign TEXT PRIMARY KEY, account TEXT NOT NULL REFERENCES accounts, stars INTEGER NOT NULL, text TEXT NOT NULL, time INTEGER NOT NULL);
        """;

    internal override void Register(Routes routes)
    {
        routes.Signed("GET", "/appdist/*", _ => new { store = new { name = "Test store", bundle_id = "com.hushery.app", web_url = Services.Address + "/store" } });
        routes.Signed("POST", "/report_center/report_info/score/do", Keep);
    }

    private object? Keep(ServiceCall call)
    {
        var signed = string.Join('&', SignedFields.Select(name => $"{name}={call.Text(name)}"));
        var sign = Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(signed)));
        var (account, text) = (call.Text("trelvanid"), call.Text("content"));
        if (call.Text("sign") != sign)
            throw Refusal.BadField("sign");
        if (!Area<AccountArea>().Exists(account))
            throw Refusal.BadField("trelvanid");

        // The sign covers the time of sending, so only a repeated request has the same.
        Db.Execute("INSERT OR IGNORE INTO feedback VALUES (@sign, @account, @stars, @text, @Now)", new { sign, account, stars = call.Number("star", most: 5), text, Now });
        return null;
    }
}
