/*
 * Maps the account routes to handlers that work on the tables of the other half of this class. A
 * login turns the request into a Credential, looks up or makes its account, and stores a fresh
 * token under its hash. Later calls carry that token, and Caller turns it back into an account
 * before anything else is done for them. Failures leave as a Refusal, thrown from whichever step
 * finds them.
 */
using Newtonsoft.Json;

namespace Hushery.LocalServices;

public sealed partial class AccountArea
{
    private const int SingleSignOnLifecycle = 3600;

    // Clients go on using a web token for this long after its expiry.
    private const int SingleSignOnGrace = 300;

    /// <summary>
    /// Logins differ only in the lookup given to LogIn. The access_token routes find existing
    /// accounts, while the plain guest and platform routes also make one. The binding routes with a
    /// credential only report and issue no token.
    /// </summary>
    internal override void Register(Routes routes)
    {
        const string member = "/ums/member/", simulator = "/client/login_server_simulator/";

        routes.Signed("GET", member + "binding/guest", call => BoundTo(OfDevice(Guest(call).Key)));
        routes.Signed("POST", member + "access_token/guest", call => LogIn(Guest(call), guest => OfDevice(guest.Key)));
        routes.Signed("POST", member + "guest", call => LogIn(Guest(call), guest => OwnAccount(guest.Key)));
        routes.Signed("GET", member + "binding/platform", call => BoundTo(OfPlatform(Platform(call))));
        routes.Signed("POST", member + "access_token/platform", call => LogIn(Platform(call), OfPlatform));
        routes.Signed("POST", member + "platform", call => LogIn(Platform(call), known => OfPlatform(known) ?? Bind(Add(null), known)));
        routes.Signed("GET", member + "access_token/get", Renew);
        routes.Signed("GET", member + "binding", Bindings);
        routes.Signed("POST", member + "binding/with_platform", BindPlatform);
        routes.Signed("POST", member + "sso_token", SingleSignOn);

        routes.Signed("POST", simulator + "login", CheckPair);
        routes.Signed("POST", simulator + "check", CheckPair);
        routes.Signed("GET", simulator + "virtual_platform_accounts", _ => new[] { "virtual-1" });
        routes.Signed("POST", simulator + "virtual_platform_token", _ => new { virtual_token = Secrets.NewToken() });
    }

    private static Credential Guest(ServiceCall call) => new("guest", call.Header("Trelvan-UDID"), "");

    /// <summary>
    /// Malformed JSON, a JSON null and an object without a token all give null, which Platform
    /// turns into the same refusal as a token that nobody holds.
    /// </summary>
    private static string? TokenIn(string platformToken)
    {
        try
        {
            return ServiceJson.Read<PlatformToken>(platformToken)?.Token;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>
    /// An id of "0" tells the client that no account is bound; it is an answer, not a refusal.
    /// </summary>
    private static object BoundTo(Account? account) => new { trelvanid = account?.Id ?? "0" };

    private static object Binding(Credential credential) => new { type = credential.Type, key = credential.Key, label = credential.Label };

    // Also a check is refused: "not bound" would offer a new account to whoever has no valid token.
    private Credential Platform(ServiceCall call) =>
        TokenIn(call.Text("platform_token")) is { } token && Area<SignInArea>().Holder(call.Text("type"), token) is { } person
            ? new(call.Text("type"), person.Key, person.Name)
            : throw new Refusal(UnknownCredential);

    /// <summary>
    /// A find that returns null ends in UnknownCredential, as OwnAccount does for an empty device
    /// id. Admitted runs before Keep, so a banned account gets no token stored.
    /// </summary>
    private object LogIn(Credential credential, Func<Credential, Account?> find)
    {
        if (find(credential) is not { } account)
            throw new Refusal(UnknownCredential);
        var token = Secrets.NewToken();
        Keep(Admitted(account), token);
        return new
        {
            trelvanid = account.Id,
            access_token = token,
            token_info = new { type = credential.Type, lifecycle = TokenLifecycle, key = credential.Key },
        };
    }

    /// <summary>
    /// The token text stays the same: Keep replaces the row with its hash, so the expiry becomes
    /// Now + 2,592,000. Caller must come first, or an expired token could be revived.
    /// </summary>
    private object Renew(ServiceCall call)
    {
        Keep(Caller(call), call.Text("access_token"));
        return new { lifecycle = TokenLifecycle };
    }

    /// <summary>
    /// Lists the guest binding first, then platforms in the order they were bound. The inner join
    /// leaves out a platform whose key has no row in people.
    /// </summary>
    private object Bindings(ServiceCall call)
    {
        var account = Caller(call);
        var credentials = Db.Query<Credential>(
            """
            SELECT platform AS Type, key AS Key, name AS Label FROM account_platforms JOIN people USING (key)
            WHERE account = @Id ORDER BY account_platforms.rowid
            """,
            account);
        if (account.Device != null)
            credentials = credentials.Prepend(new("guest", account.Device, ""));

        // An empty type keeps every binding; "guest,x" keeps those two types and drops the rest.
        var types = call.Text("type").Split(',', StringSplitOptions.RemoveEmptyEntries);
        return credentials.Where(credential => types.Length == 0 || types.Contains(credential.Type)).Select(Binding).ToArray();
    }

    private object BindPlatform(ServiceCall call)
    {
        var account = Caller(call);
        var credential = Platform(call);
        // Binding again what the account already holds succeeds without a write. A credential of
        // another account gives CredentialTaken with that account's id. If the account has a
        // different key on this platform, the primary key blocks the insert and Bind throws
        // ProviderTaken.
        var holder = OfPlatform(credential) ?? Bind(account, credential);
        return holder.Id == account.Id
            ? Binding(credential)
            : throw new Refusal(CredentialTaken) { Details = new { bound_trelvanid = holder.Id } };
    }

    private object SingleSignOn(ServiceCall call)
    {
        // At Now = 1000 the client is told 4600, while the row lasts until 4900. Expired rows of
        // all accounts are cleared on the way, and only the token's hash is stored.
        var (token, expires) = (Secrets.NewToken(), Now + SingleSignOnLifecycle);
        Db.Execute(
            """
            DELETE FROM web_tokens WHERE expires <= @Now;
            INSERT INTO web_tokens VALUES (@hash, @Id, @expires + @SingleSignOnGrace);
            """,
            new { hash = Secrets.Hash(token), Caller(call).Id, Now, expires, SingleSignOnGrace });
        return new { sso_token = token, expires_at = expires };
    }

    /// <summary>
    /// A valid token paired with another account's id is refused with the same code as an unknown
    /// token.
    /// </summary>
    private object CheckPair(ServiceCall call) => Caller(call).Id == call.Text("trelvanid") ? new { } : throw new Refusal(TokenExpired);

    private sealed record PlatformToken(string? Token);
}
