namespace Hushery.LocalServices;

/// <summary>The threads of the test support desk. Each message gets one automatic reply.</summary>
public sealed class SupportArea : ServiceArea
{
    private const int MostCharacters = 500;
    private const string Reply = "Thank you. This is an automatic reply: your message is kept on this machine.";

    internal SupportArea(ServiceContext services)
        : base(services)
    {
    }

    internal override string Tables =>
        "CREATE TABLE IF NOT EXISTS support_messages (account TEXT NOT NULL REFERENCES accounts, id TEXT NOT NULL, text TEXT NOT NULL, PRIMARY KEY (account, id));";

    /// <summary>What the account has written, oldest first.</summary>
    public IReadOnlyList<string> MessagesOf(string account) =>
        Store.Use(() => Db.Query<string>("SELECT text FROM support_messages WHERE account = @account ORDER BY rowid", new { account }).ToArray());

    // Reading is a POST too, so that the web token stands in no address.
    internal override void Register(Routes routes) => routes.Plain("POST", "/device/support/messages", Thread);

    /// <summary>Adds the call's "text", if it has one, once for each "id".</summary>
    private ServiceReply Thread(ServiceCall call)
    {
        var account = Area<AccountArea>().WebHolder(call.Text("token"))?.Id ?? throw new Refusal(401, "You are not signed in");
        var (id, text) = (call.Text("id"), call.Text("text").Trim());
        if (text.Length > MostCharacters)
            throw new Refusal(400, $"A message has {MostCharacters} characters at most.");
        if (text != "")
            Db.Execute("INSERT OR IGNORE INTO support_messages VALUES (@account, @id, @text)", new { account, id = id != "" ? id : throw Refusal.BadField("id"), text });

        return ServiceReply.Json(new
        {
            messages = MessagesOf(account).SelectMany(own => new[] { new { own = true, text = own }, new { own = false, text = Reply } }),
        });
    }
}
