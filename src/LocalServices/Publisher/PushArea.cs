namespace Hushery.LocalServices;

/// <summary>Registers devices for push messages, holds the messages for the device's stand-in, and notes which were opened.</summary>
public sealed class PushArea : ServiceArea
{
    internal PushArea(ServiceContext services)
        : base(services)
    {
    }

    /// <summary>One for each device.</summary>
    public IReadOnlyList<(string Account, string GameId, string Type)> Registrations =>
        Store.Use(() => Db.Query<(string, string, string)>("SELECT account, game, type FROM push_devices ORDER BY rowid").ToArray());

    internal override string Tables =>
        """
        CREATE TABLE IF NOT EXISTS push_devices (
            device TEXT PRIMARY KEY, account TEXT NOT NULL REFERENCES accounts, game TEXT NOT NULL, type TEXT NOT NULL, token_hash TEXT NOT NULL);
        CREATE TABLE IF NOT EXISTS push_messages (id INTEGER PRIMARY KEY, title TEXT NOT NULL, text TEXT NOT NULL);
        CREATE TABLE IF NOT EXISTS push_links (message INTEGER PRIMARY KEY REFERENCES push_messages, link TEXT NOT NULL);
        CREATE TABLE IF NOT EXISTS push_openings (message INTEGER NOT NULL REFERENCES push_messages, device TEXT NOT NULL, PRIMARY KEY (message, device));
        """;

    /// <summary>A message to every device. Gives its id.</summary>
    /// <param name="link">What "Open" leads to, such as "myinhapp://book/1".</param>
    public int Send(string title, string text, string link = "") => Store.Use(() =>
    {
        var id = Db.ExecuteScalar<int>("INSERT INTO push_messages (title, text) VALUES (@title, @text) RETURNING id", new { title, text });
        Db.Execute("INSERT INTO push_links VALUES (@id, @link)", new { id, link });
        return id;
    });

    public bool WasOpened(int message) => Store.Use(() => Db.ExecuteScalar<bool>("SELECT 1 FROM push_openings WHERE message = @message", new { message }));

    internal override void Register(Routes routes)
    {
        routes.Signed("POST", "/common/push/register_device", RegisterDevice);
        routes.Signed("POST", "/common/push/set_msg_opened", NoteOpened);
        routes.Plain("GET", "/device/push/inbox", Inbox);
    }

    private static string Device(ServiceCall call) => call.Header("Trelvan-UDID") is { Length: > 0 } device ? device : throw Refusal.BadField("Trelvan-UDID");

    private object? RegisterDevice(ServiceCall call)
    {
        var account = call.Text("trelvanid");
        if (!Area<AccountArea>().Exists(account))
            throw Refusal.BadField("trelvanid");
        Db.Execute(
            "INSERT OR REPLACE INTO push_devices VALUES (@device, @account, @game, @type, @hash)",
            new { device = Device(call), account, game = call.Required("g_id"), type = call.Required("d_type"), hash = Secrets.Hash(call.Required("d_regid")) });
        return null;
    }

    // An unknown message is no refusal: the client would try it for ever, and never get to the tasks behind it.
    private object? NoteOpened(ServiceCall call)
    {
        Db.Execute(
            "INSERT OR IGNORE INTO push_openings SELECT id, @device FROM push_messages WHERE id = @message",
            new { device = Device(call), message = call.Number("qid") });
        return null;
    }

    /// <summary>The messages that follow the last one which the device has shown.</summary>
    private ServiceReply Inbox(ServiceCall call) => ServiceReply.Json(new
    {
        messages = Db.Query<(int Id, string Title, string Text, string Link)>(
                "SELECT id, title, text, coalesce(link, '') FROM push_messages LEFT JOIN push_links ON message = id WHERE id > @after ORDER BY id",
                new { after = call.OptionalNumber("after") })
            .Select(message => new { id = message.Id, title = message.Title, text = message.Text, link = message.Link }),
    });
}
