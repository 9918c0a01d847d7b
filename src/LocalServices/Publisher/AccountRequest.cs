/*
 * Answers one account request from the accounts held in ServiceState, with a result code and JSON.
 * Answer picks the handler by method and path. Login handlers find or make an account and pass it
 * to LogIn, which issues the token; the others go through WithAccount, which resolves the token
 * first. Handlers change the shared state directly, and all of them use the one time given to the
 * constructor, so expiry checks and new expiries within a request agree.
 */
using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices;

/// <summary>One request to the account services.</summary>
internal sealed class AccountRequest(RecordedRequest request, ServiceState state, long now)
{
    private const int Done = 0;
    private const int TokenExpired = 910;
    private const int Banned = 911;
    private const int UnknownCredential = 10010;
    private const int CredentialTaken = 12204;
    private const int SingleSignOnLifecycle = 3600;

    private readonly string device = request.Header("Trelvan-UDID");
    private readonly OrderedDictionary<string, string> parameters = request.Parameters;

    /// <summary>
    /// The key is the method, a space and the path, both matched exactly. An unlisted request still
    /// succeeds, with an empty object. In the platform login that may create, PlatformAccount is
    /// tried first, so NewPlatformAccount runs only when no account holds the key or the key is
    /// empty.
    /// </summary>
    public ServiceResult Answer() => $"{request.Method} {request.Path}" switch
    {
        "GET /ums/member/binding/guest" => BoundTo(state.AccountOfDevice(device)),
        "POST /ums/member/access_token/guest" => LogInGuest(state.AccountOfDevice(device)),
        "POST /ums/member/guest" => LogInGuest(DeviceAccount()),
        "GET /ums/member/binding/platform" => BoundTo(PlatformAccount()),
        "POST /ums/member/access_token/platform" => LogInPlatform(PlatformAccount()),
        "POST /ums/member/platform" => LogInPlatform(PlatformAccount() ?? NewPlatformAccount()),
        "GET /ums/member/access_token/get" => WithAccount(Renew),
        "GET /ums/member/binding" => WithAccount(Bindings),
        "POST /ums/member/binding/with_platform" => WithAccount(BindPlatform),
        "POST /ums/member/sso_token" => WithAccount(_ => new(Done, new JObject
        {
            ["sso_token"] = Secrets.NewToken(),
            ["expires_at"] = now + SingleSignOnLifecycle,
        })),
        "POST /client/login_server_simulator/login" or "POST /client/login_server_simulator/check" =>
            WithAccount(account => account.Id == Parameter("trelvanid") ? new(Done, new JObject()) : new(TokenExpired)),
        "GET /client/login_server_simulator/virtual_platform_accounts" => new(Done, new JArray("virtual-1")),
        "POST /client/login_server_simulator/virtual_platform_token" =>
            new(Done, new JObject { ["virtual_token"] = Secrets.NewToken() }),
        _ => new(Done, new JObject()),
    };

    /// <summary>
    /// A missing parameter reads as "", so handlers treat absent and empty alike.
    /// </summary>
    private string Parameter(string name) => parameters.GetValueOrDefault(name, "");

    private string Platform => Parameter("type");

    /// <summary>
    /// The key is the first 16 characters of the token's hash, so the same token leads to the same
    /// account again. Empty means that type or token is missing, and callers must test for that
    /// before they search or store.
    /// </summary>
    private string PlatformKey =>
        Platform == "" || Parameter("platform_token") == "" ? "" : Secrets.Hash(Parameter("platform_token"))[..16];

    // Clients send a request again when its answer is lost. That must not make a second account.
    private Account? DeviceAccount() => device == "" ? null : state.OwnAccount(device);

    /// <summary>
    /// Null has two causes here: an incomplete credential, or one that no account holds.
    /// NewPlatformAccount tells them apart by testing the key again.
    /// </summary>
    private Account? PlatformAccount() =>
        PlatformKey == ""
            ? null
            : state.Accounts.Find(account => account.Platforms.GetValueOrDefault(Platform) == PlatformKey);

    private Account? NewPlatformAccount()
    {
        if (PlatformKey == "")
            return null;
        // The empty device keeps this account out of device lookups by a real id, and makes
        // Bindings leave out the guest entry.
        var account = state.AddAccount("");
        account.Platforms[Platform] = PlatformKey;
        return account;
    }

    private static ServiceResult BoundTo(Account? account) =>
        new(Done, new JObject { ["trelvanid"] = account?.Id ?? "0" });

    private ServiceResult LogInGuest(Account? account) => LogIn(account, "guest", device);

    private ServiceResult LogInPlatform(Account? account) => LogIn(account, Platform, PlatformKey);

    /// <summary>
    /// The checks come before NewToken, so a token is made only for an account that may log in. A
    /// null account stands for a credential that was incomplete or unknown, and both get the same
    /// code.
    /// </summary>
    private ServiceResult LogIn(Account? account, string type, string key)
    {
        if (account == null)
            return new(UnknownCredential);
        if (account.IsBanned)
            return new(Banned);
        return new(Done, new JObject
        {
            ["trelvanid"] = account.Id,
            ["access_token"] = account.NewToken(now),
            ["token_info"] = new JObject { ["type"] = type, ["lifecycle"] = Account.TokenLifecycle, ["key"] = key },
        });
    }

    /// <summary>
    /// Guards the handlers that need a login: no account holding the token gives 910, a banned one
    /// 911, and only then does the handler run. The null arm must stay first, since the last arm
    /// takes whatever is left.
    /// </summary>
    private ServiceResult WithAccount(Func<Account, ServiceResult> answer) =>
        state.Accounts.Find(account => account.Holds(Parameter("access_token"), now)) switch
        {
            null => new(TokenExpired),
            { IsBanned: true } => new(Banned),
            var account => answer(account),
        };

    /// <summary>
    /// WithAccount has already matched this token to the account at the same time value, so only a
    /// token still held gets renewed.
    /// </summary>
    private ServiceResult Renew(Account account)
    {
        account.Renew(Parameter("access_token"), now);
        return new(Done, new JObject { ["lifecycle"] = Account.TokenLifecycle });
    }

    private ServiceResult Bindings(Account account)
    {
        var bindings = new List<JObject>();
        if (account.Device != "")
            bindings.Add(Binding("guest", account.Device, ""));
        // Platforms carry no separate name here, so the key serves as the label too.
        bindings.AddRange(account.Platforms.Select(platform => Binding(platform.Key, platform.Value, platform.Value)));

        // In this request "type" is a comma-separated filter, not one platform. With "guest,x" the
        // other bindings are removed; with "" all stay.
        var types = Platform.Split(',', StringSplitOptions.RemoveEmptyEntries);
        if (types.Length > 0)
            bindings.RemoveAll(binding => !types.Contains((string?)binding["type"]));
        return new(Done, new JArray(bindings));
    }

    /// <summary>
    /// The holder test comes before the write, so that one key never leads into two accounts
    /// through this method. Binding the account's own key again succeeds. A different key on the
    /// same platform replaces the old one: with "x" at key a, binding key b leaves only b.
    /// </summary>
    private ServiceResult BindPlatform(Account account)
    {
        if (PlatformKey == "")
            return new(UnknownCredential);
        if (PlatformAccount() is { } holder && holder != account)
            return new(CredentialTaken, new JObject { ["bound_trelvanid"] = holder.Id });
        account.Platforms[Platform] = PlatformKey;
        return new(Done, Binding(Platform, PlatformKey, PlatformKey));
    }

    private static JObject Binding(string type, string key, string label) =>
        new() { ["type"] = type, ["key"] = key, ["label"] = label };
}
