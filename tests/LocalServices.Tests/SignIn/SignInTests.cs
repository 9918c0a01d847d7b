/*
 * Checks sign-in with a named person of a provider, from the test page that issues tokens to the
 * account service that accepts them. A token comes either from /testid, against a name and
 * password, or straight from TokenFor; Credential wraps it in the form the account service reads.
 * The tests then look up, create, enter or bind accounts with it and compare error codes and
 * bindings. The server, client and data folder are made anew for each test.
 */
using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices.Tests;

/// <summary>The test sign-in, and what the account service makes of its tokens.</summary>
public sealed class SignInTests : IDisposable
{
    /// <summary>
    /// Check only reports the account of a person, and LogIn enters one that exists. Create makes
    /// an account where there is none, and Bind adds the person to the account whose access token
    /// is sent along.
    /// </summary>
    private const string Check = "/ums/member/binding/platform", LogIn = "/ums/member/access_token/platform";
    private const string Create = "/ums/member/platform", Bind = "/ums/member/binding/with_platform";

    private readonly string folder = Directory.CreateTempSubdirectory("services").FullName;
    private readonly LocalServer server;
    private readonly TestClient client;

    public SignInTests()
    {
        server = LocalServer.Start(new() { DataFolder = folder });
        client = new(server);
    }

    public void Dispose()
    {
        client.Dispose();
        // The server has to stop before the folder that it writes to is deleted.
        server.Stop();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public async Task ANameIsOnePersonWhoOnlyGetsInWithThePassword()
    {
        const string right = "&password=right+one", wrong = "&password=wrong+one";
        var unknown = await client.Post("/testid/token", "provider=facebook&name=Zoë" + right);
        // A plus sign is a space in a form, so the name arrives with spaces around it. Three equal
        // requests at once must end in one person, and the later sign-in in capitals must find
        // that person too.
        var repeats = await Task.WhenAll(Enumerable.Range(0, 3).Select(_ => client.Post("/testid/create", "provider=facebook&name=+Zoë+" + right)));
        var later = await client.Post("/testid/token", "provider=facebook&name=ZOË" + right);

        Assert.Equal(403, unknown.Status);
        // The whole reply is compared, status and text, so a wrong password or another provider
        // cannot be told from a name that does not exist.
        Assert.Equal(unknown, await client.Post("/testid/token", "provider=facebook&name=Zoë" + wrong));
        Assert.Equal(unknown, await client.Post("/testid/token", "provider=googleplus&name=Zoë" + right));
        // The name is taken in any case of its letters, and creating it again with another
        // password must not open or replace it.
        Assert.Equal(409, (await client.Post("/testid/create", "provider=facebook&name=zoë" + wrong)).Status);

        string[] tokens = [.. repeats.Append(later).Select(reply => (string)JObject.Parse(reply.Text)["token"]!)];
        // All four tokens, three from creating and one from signing in, lead to the same account.
        foreach (var token in tokens)
            Assert.Equal(0, Code(await client.Account("POST", Create, Credential(Providers.Facebook, token))));
        Assert.Single(server.Publisher.Accounts);
        var session = await client.Account("POST", LogIn, Credential(Providers.Facebook, tokens[0]));
        Assert.Equal(["facebook Zoë"], await Bindings($"access_token={session["data"]!["access_token"]}"));

        // The name is kept as first written, but neither the tokens nor the password may be stored
        // as plain text.
        var stored = string.Concat(Directory.GetFiles(folder).Select(File.ReadAllText));
        Assert.Contains("Zoë", stored);
        Assert.All(tokens.Append("right one"), secret => Assert.DoesNotContain(secret, stored));
    }

    [Theory]
    [InlineData("facebook", 24, 64, 200)]
    [InlineData("facebook", 1, 4, 200)]
    [InlineData("facebook", 0, 4, 400)]
    [InlineData("facebook", 25, 4, 400)]
    [InlineData("facebook", 1, 3, 400)]
    [InlineData("facebook", 1, 65, 400)]
    [InlineData("apple", 1, 4, 400)]
    public async Task NamesAndPasswordsHaveLimits(string provider, int name, int password, int status) =>
        Assert.Equal(status, (await client.Post("/testid/create", $"provider={provider}&name=+{new string('n', name)}&password={new string('p', password)}")).Status);

    [Fact]
    public async Task StrangersGetNowhere()
    {
        // This token is issued at minute 0, still works at minute 9 and has ended at minute 10.
        // The second one is issued at minute 9 and is one minute old when the strangers are tried,
        // so its refusals there are not a matter of age.
        var expired = server.Publisher.TokenFor(Providers.Google, "Ann");
        await client.Account("POST", Create, Credential(Providers.Google, expired));
        server.Clock.Offset = TimeSpan.FromMinutes(9);
        var good = server.Publisher.TokenFor(Providers.Google, "Ann");
        Assert.Equal(0, Code(await client.Account("POST", LogIn, Credential(Providers.Google, expired))));
        server.Clock.Offset = TimeSpan.FromMinutes(10);
        var guest = await GuestKey();

        // The cases are a made-up and an ended token, a good token under the wrong provider, and
        // forms where the token is missing, not wrapped in JSON or of the wrong JSON type.
        string[] strangers =
        [
            Credential(Providers.Google, "made-up"), Credential(Providers.Google, expired), Credential(Providers.Facebook, good),
            Credential("apple", good), Credential("guest", good), "type=googleplus", "type=googleplus&platform_token=" + good,
            "type=googleplus&platform_token=[]", "type=googleplus&platform_token=" + Uri.EscapeDataString("""{"token":{}}"""),
        ];
        // Nine credentials on four calls make 36 refusals. The credential and path stand on both
        // sides of the comparison so that a failure names the case.
        foreach (var stranger in strangers)
            foreach (var (method, path) in new[] { ("GET", Check), ("POST", LogIn), ("POST", Create), ("POST", Bind) })
                Assert.Equal((stranger, path, 10010), (stranger, path, Code(await client.Account(method, path, $"{guest}&{stranger}"))));

        // The first account is Ann's, made before the guest's. Her good token is now answered with
        // the ban rather than with 10010.
        server.Publisher.Ban(server.Publisher.Accounts[0]);
        Assert.Equal(911, Code(await client.Account("POST", LogIn, Credential(Providers.Google, good))));
        Assert.Equal(911, Code(await client.Account("POST", Create, Credential(Providers.Google, good))));
        // Only Ann and the guest have accounts, and the guest has gained no binding, so the
        // refused calls left nothing behind.
        Assert.Equal(2, server.Publisher.Accounts.Count);
        Assert.Equal(["guest "], await Bindings(guest));
    }

    [Fact]
    public async Task AnAccountHasOnePersonForEachProviderAndAPersonOneAccount()
    {
        var (ann, bob, cy) = (Person(Providers.Google, "Ann"), Person(Providers.Google, "Bob"), Person(Providers.Facebook, "Cy"));
        var guest = await GuestKey();
        // Signing in does not create an account: Cy is refused here and gets one only from the
        // next call.
        Assert.Equal(10010, Code(await client.Account("POST", LogIn, cy)));
        var other = (await client.Account("POST", Create, cy))["data"]!["trelvanid"];

        var first = await client.Account("POST", Bind, $"{guest}&{ann}");
        Assert.Equal("Ann", (string?)first["data"]!["label"]);
        // The same person in another case is already bound, so the call succeeds again and the
        // label stays "Ann".
        Assert.Equal(first, await client.Account("POST", Bind, $"{guest}&{Person(Providers.Google, "ann")}"));
        // 12205 says that this account already has a person of that provider. 12204 below says
        // that the person belongs to another account, whose id comes with the reply.
        Assert.Equal(12205, Code(await client.Account("POST", Bind, $"{guest}&{bob}")));
        var taken = await client.Account("POST", Bind, $"{guest}&{cy}");
        Assert.Equal((12204, other), (Code(taken), taken["data"]!["bound_trelvanid"]));
        await client.Account("POST", Bind, $"{guest}&{Person(Providers.Trelvan, "Ann")}");
        // The refused binding left Bob without an account.
        Assert.Equal("0", (string?)(await client.Account("GET", Check, bob))["data"]!["trelvanid"]);

        using var second = new TestClient(server, "device-2");
        // The guest account was made first, so it is Accounts[0]. Ann now reaches it from a second
        // device, which has no guest account of its own.
        Assert.Equal(server.Publisher.Accounts[0], (string?)(await second.Account("POST", LogIn, ann))["data"]!["trelvanid"]);
        Assert.Equal(["guest ", "googleplus Ann", "trelvanaccount Ann"], await Bindings(guest));
    }

    private static int Code(JObject reply) => (int)reply["error"]!["code"]!;

    /// <summary>
    /// The token is put into the JSON as it is, so it must not contain quotation marks; the
    /// finished JSON is then escaped for the form.
    /// </summary>
    private static string Credential(string type, string token) =>
        $"type={type}&platform_token={Uri.EscapeDataString($$"""{"token":"{{token}}","token_type":"id_token"}""")}";

    private string Person(string provider, string name) => Credential(provider, server.Publisher.TokenFor(provider, name));

    private async Task<string> GuestKey() => "access_token=" + (await client.Account("POST", "/ums/member/guest"))["data"]!["access_token"];

    /// <summary>
    /// Gives each binding as its type, a space and its label. A guest has an empty label, which
    /// leaves "guest " with the space at its end.
    /// </summary>
    private async Task<IEnumerable<string>> Bindings(string key) =>
        (await client.Account("GET", "/ums/member/binding", key))["data"]!.Select(binding => $"{binding["type"]} {binding["label"]}");
}
