/*
 * Lists the situations around logins and accounts, with the steps that set them up. The login ones
 * prepare replies for the opening call or for the login after it. "migration" adds two players in
 * Prepare, and its StoredTexts then makes a token for one of them, so the players must exist
 * before the texts are asked for.
 */
namespace Hushery.LocalServices;

public sealed partial record Scenario
{
    private const string OpeningCall = "/api_buyChapter";
    /// <summary>
    /// Goes both to the second old player and into the client's stored "HusheryDeviceId". The two
    /// must stay equal, or the client would name a device that no old player has.
    /// </summary>
    private const string OldGuestsDevice = "oldguestdevice000000000000000000";

    public static IReadOnlyList<Scenario> OfAccounts =>
    [
        new("login-expired", "the login has expired when the first chapter opens") { Replies = [(OpeningCall, PreparedReply.Code(280, "Your login has expired. Please log in again."))] },
        new("login-again", "the first chapter asks for a new login") { Replies = [(OpeningCall, LogInAgain)] },
        new("login-refused", "the first chapter asks for a new login, and four are refused") { Prepare = server => server.Prepare(OpeningCall, LogInAgain.Then(() => RefuseLogins(server, 4))) },
        new("migration", "an old player is to be moved to an account")
        {
            Prepare = server =>
            {
                AddOldPlayer(server, OldWayIn.Google, null, book: 1, new(Keys: 7, Diamonds: 230));
                AddOldPlayer(server, OldWayIn.Device, OldGuestsDevice, book: 2, new(Keys: 3, Diamonds: 85));
            },
            // The client sends what lies under this key until a login has named another channel.
            StoredTexts = server =>
            [
                new("CorvaneGames_GUEST_TOKEN", server.Game.NewToken(server.Game.Players[0]), IsProtected: true),
                new("HusheryDeviceId", OldGuestsDevice),
            ],
        },
    ];

    private static PreparedReply LogInAgain => PreparedReply.Code(281, "Please log in again.");

    /// <summary>
    /// Prepares one reply per refusal, so a count of 4 lines up four answers with code 208.
    /// </summary>
    private static void RefuseLogins(LocalServer server, int count)
    {
        for (var i = 0; i < count; i++)
            server.Prepare("/api_login", PreparedReply.Code(208, "This account could not be signed in."));
    }

    /// <summary>
    /// The id from the first call ties balances and progress to one player. The device is null for
    /// a player who comes in another way.
    /// </summary>
    private static void AddOldPlayer(LocalServer server, OldWayIn way, string? device, int book, Amounts balances)
    {
        var player = server.Game.AddPlayerWithoutAccount(way, device);
        server.Game.SetBalances(player, balances);
        server.Area<ReadingArea>().SetFinished(player, book, chapters: 1);
    }
}
