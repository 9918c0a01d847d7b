/*
 * Ties a player to one device and opens the chat for that pair alone. NoteDevice has to come
 * first: it stores the device under the player's id, and Admit looks for that row before it hands
 * the connection to an EchoChat.
 */
namespace Hushery.LocalServices;

/// <summary>The test chat. It lets a player in from the one device on which he last asked for it.</summary>
internal sealed class ChatArea(ServiceContext services) : ServiceArea(services)
{
    internal override string Tables =>
        "CREATE TABLE IF NOT EXISTS chat_devices (player INTEGER PRIMARY KEY REFERENCES players, device TEXT NOT NULL);";

    internal override void Register(Routes routes)
    {
        routes.Player("POST", "api_getusersocker", NoteDevice);
        routes.Plain("GET", "/chat", Admit);
    }

    private object NoteDevice(ServiceCall call, Player player)
    {
        // The player is the primary key, so asking from a second device replaces the first, which
        // is then no longer admitted.
        Db.Execute("INSERT OR REPLACE INTO chat_devices VALUES (@Id, @device)", new { player.Id, device = call.Header("phoneimei") });
        return new { uid = player.Id };
    }

    private ServiceReply Admit(ServiceCall call)
    {
        // A row noted with an empty device admits nobody.
        var player = Db.ExecuteScalar<int?>(
            "SELECT player FROM chat_devices WHERE player = @uid AND device = @device AND device <> ''",
            new { uid = call.Text("uid"), device = call.Text("phoneimei") });
        var chat = new EchoChat(player ?? throw new Refusal(403, "This device has not asked for the chat."));
        return ServiceReply.Upgrade(new Conversation(chat.Talk));
    }
}
