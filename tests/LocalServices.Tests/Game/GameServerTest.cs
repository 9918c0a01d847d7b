/*
 * Starts a server on a library of its own for each test and logs Ann in, so that a derived class
 * can begin with her first call. xUnit makes a new instance per test and awaits InitializeAsync
 * before it and DisposeAsync after it. Start sets both Server and Ann, and Restart runs it again,
 * so neither may be kept in a local variable across a restart.
 */
using System.Collections.Concurrent;

namespace Hushery.LocalServices.Tests;

/// <summary>A server over the <see cref="SmallLibrary"/>, whose clock stands at noon, and a guest who has logged in.</summary>
public abstract class GameServerTest(bool isOnDisk = false, bool isAnnOld = false) : IAsyncLifetime
{
    protected const string ProofWord = "agreed-word";

    /// <summary>
    /// Clients of earlier starts stay in the list too and are disposed with the rest at the end.
    /// </summary>
    private readonly List<TestClient> clients = [];

    private protected SmallLibrary Library { get; } = new();

    private protected LocalServer Server { get; private set; } = null!;

    private protected TestPlayer Ann { get; private set; } = null!;

    protected ConcurrentQueue<string> Log { get; } = new();

    /// <summary>
    /// The server asks for this value through a delegate at each reading of its clock, so a test
    /// moves time by assigning it, without a restart.
    /// </summary>
    protected DateTimeOffset Now { get; set; } = new(2026, 3, 1, 12, 0, 0, TimeSpan.Zero);

    /// <summary>Counts from the next start on.</summary>
    protected string Package { get; set; } = "the.app";

    protected string DataFolder => Path.Combine(Library.Folder, "data");

    public virtual Task InitializeAsync() => Start(isOnDisk ? DataFolder : "");

    public async Task DisposeAsync()
    {
        await Server.DisposeAsync();
        clients.ForEach(client => client.Dispose());
        Library.Dispose();
    }

    /// <summary>Ann logs in again afterwards.</summary>
    protected async Task Restart(Action? meanwhile = null, string? dataFolder = null)
    {
        await Server.DisposeAsync();
        // Runs between two servers, when no server holds the files and the next one has yet to
        // read them.
        meanwhile?.Invoke();
        await Start(dataFolder ?? (isOnDisk ? DataFolder : ""));
    }

    /// <param name="hasAccount">Logs in with the device's guest account at the publisher, not as the game server's guest.</param>
    private protected async Task<TestPlayer> LogIn(string device, bool hasAccount = false)
    {
        var client = new TestClient(Server, device);
        // Listed before the first request, so that it is disposed even if the login throws.
        clients.Add(client);
        if (hasAccount && (await client.Account("POST", "/ums/member/guest"))["data"] is { } session)
            client.Session = ((string)session["trelvanid"]!, (string)session["access_token"]!);
        var login = hasAccount
            ? await client.Game("POST", "/api_login", $"system_type=1&is_switch=0&trelvanid={client.Session.Id}&access_token={client.Session.AccessKey}")
            : await client.Game("POST", "/api_touristLogin", "phoneimei=" + device);
        client.GameToken = (string)login["data"]!["token"]!;
        // The token must be set by now, since this call learns the id from the player the token
        // stands for.
        var id = (int)(await client.Game("GET", "/api_getUserInfo"))["data"]!["user_info"]!["uid"]!;
        return new TestPlayer(Server, client, id);
    }

    private async Task Start(string dataFolder)
    {
        Server = LocalServer.Start(new()
        {
            DataFolder = dataFolder,
            ServedFolder = Library.ServedFolder,
            ServerFolder = Library.ServerFolder,
            Clock = () => Now,
            Package = Package,
            ProofWord = ProofWord,
            Log = Log.Enqueue,
        });
        // Must come before the login: the guest login for device "ann" then finds this player and
        // makes no new one.
        if (isAnnOld)
            Server.Game.AddPlayerWithoutAccount(OldWayIn.Device, "ann");
        Ann = await LogIn("ann");
    }
}
