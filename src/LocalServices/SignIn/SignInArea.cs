/*
 * Keeps test accounts and their short-lived tokens in two tables. Create and SignIn answer the two
 * routes: both read the call through Read, check the password against a stored hash, and end in
 * NewToken. TokenFor gives a token without a password check, and Holder turns a token back into
 * its person. A name is looked up in upper case within its provider, so Find and Add must fold it
 * in the same way.
 */
using Microsoft.AspNetCore.Identity;

namespace Hushery.LocalServices;

/// <summary>Stands in for the sign-in of every provider: it knows people by name and password, and gives them tokens.</summary>
internal sealed class SignInArea(ServiceContext services) : ServiceArea(services)
{
    private const int TokenSeconds = 600, LongestName = 24, ShortestPassword = 4, LongestPassword = 64;

    private static readonly PasswordHasher<string> Hasher = new();

    // Checked in place of an unknown name's, so that the answer takes as long as for a wrong password.
    private static readonly Lazy<string> NobodysHash = new(() => Hash(Secrets.NewToken()));

    /// <summary>
    /// The inserts below give their values by position, so the columns must keep this order. The
    /// UNIQUE rule is what lets Add notice a taken name: "Ada" and "ADA" clash at one provider but
    /// not across two.
    /// </summary>
    internal override string Tables =>
        """
        CREATE TABLE IF NOT EXISTS people (
            key TEXT PRIMARY KEY, provider TEXT NOT NULL, name TEXT NOT NULL, folded_name TEXT NOT NULL,
            password_hash TEXT NOT NULL, UNIQUE (provider, folded_name));
        CREATE TABLE IF NOT EXISTS person_tokens (
            hash TEXT PRIMARY KEY, person TEXT NOT NULL REFERENCES people, expires INTEGER NOT NULL);
        """;

    internal override void Register(Routes routes)
    {
        routes.Slow("POST", "/testid/create", Create);
        routes.Slow("POST", "/testid/token", SignIn);
    }

    /// <summary>Whose token this is, while it lasts and only for its own provider.</summary>
    internal Person? Holder(string provider, string token) =>
        Db.QuerySingleOrDefault<Person>(
            "SELECT people.* FROM people JOIN person_tokens ON person = key WHERE provider = @provider AND hash = @hash AND expires > @Now",
            new { provider, hash = Secrets.Hash(token), Now });

    /// <summary>Asks for no password. Somebody who is new gets the given one, or else none that could be typed.</summary>
    internal string TokenFor(string provider, string name, string? password) =>
        Providers.Has(provider)
            ? NewToken(Find(provider, name) ?? Add(provider, name, password == null ? "" : Hash(password)))
            : throw new ArgumentException($"There is no provider '{provider}'.");

    /// <summary>
    /// Each call salts anew, so the same password gives a different hash every time. Create relies
    /// on that to recognize its own row.
    /// </summary>
    private static string Hash(string password) => Hasher.HashPassword("", password);

    /// <summary>
    /// A hash in an outdated format gives SuccessRehashNeeded, which counts as a match here.
    /// </summary>
    private static bool Matches(string hash, string password) => Hasher.VerifyHashedPassword("", hash, password) != PasswordVerificationResult.Failed;

    /// <summary>
    /// The name loses its outer spaces before it is measured or looked up; the password is taken
    /// exactly as typed.
    /// </summary>
    private static (string Provider, string Name, string Password) Read(ServiceCall call) =>
        Providers.Has(call.Text("provider"))
            ? (call.Text("provider"), call.Text("name").Trim(), call.Text("password"))
            : throw Refusal.BadField("provider");

    private ServiceReply Create(ServiceCall call)
    {
        var (provider, name, password) = Read(call);
        // Measured after trimming, so a name of spaces alone has length 0 and is refused.
        if (name.Length is 0 or > LongestName || name.Any(char.IsControl))
            throw new Refusal(400, $"A name has 1 to {LongestName} characters.");
        if (password.Length is < ShortestPassword or > LongestPassword)
            throw new Refusal(400, $"A password has {ShortestPassword} to {LongestPassword} characters.");

        var hash = Hash(password);
        var person = Add(provider, name, hash);
        // An equal hash means that Add stored this very row. Otherwise the name existed already,
        // and the password decides: the right one gets a token, so repeating a successful create
        // works, and a wrong one gets 409.
        return person.PasswordHash == hash || Matches(person.PasswordHash, password)
            ? ServiceReply.Json(new { token = NewToken(person) })
            : throw new Refusal(409, "This name is taken.");
    }

    private ServiceReply SignIn(ServiceCall call)
    {
        var (provider, name, password) = Read(call);
        var person = Find(provider, name);
        // Matches has to come before the null test. The other way round, an unknown name would
        // skip the hashing and be told apart by its quick answer.
        return Matches(person?.PasswordHash ?? NobodysHash.Value, password) && person != null
            ? ServiceReply.Json(new { token = NewToken(person) })
            : throw new Refusal(403, "The name or the password is wrong.");
    }

    private Person? Find(string provider, string name) =>
        Store.Use(() => Db.QuerySingleOrDefault<Person>(
            "SELECT * FROM people WHERE provider = @provider AND folded_name = @folded", new { provider, folded = name.ToUpperInvariant() }));

    /// <summary>Gives whoever has the name afterwards. That is somebody else when it was taken.</summary>
    private Person Add(string provider, string name, string hash) =>
        Store.Use(() =>
        {
            // A taken name makes this insert do nothing instead of raising, and the Find after it
            // then gives the earlier row with its own hash. Find calls Store.Use again within this
            // one, so Use has to allow nesting.
            Db.Execute(
                "INSERT OR IGNORE INTO people VALUES (@key, @provider, @name, @folded, @hash)",
                new { key = Secrets.NewId(), provider, name, folded = name.ToUpperInvariant(), hash });
            return Find(provider, name)!;
        });

    /// <summary>
    /// Only the token's hash is stored, so the token itself can't be had again after this return.
    /// Each new token also clears out the expired ones of all people.
    /// </summary>
    private string NewToken(Person person)
    {
        var token = Secrets.NewToken();
        Store.Use(() => Db.Execute(
            """
            DELETE FROM person_tokens WHERE expires <= @Now;
            INSERT INTO person_tokens VALUES (@hash, @Key, @Now + @TokenSeconds);
            """,
            new { hash = Secrets.Hash(token), person.Key, Now, TokenSeconds }));
        return token;
    }
}
