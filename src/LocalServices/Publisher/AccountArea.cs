namespace Hushery.LocalServices;

/// <summary>The publisher's accounts, their access tokens and the platforms that they are bound to.</summary>
public sealed partial class AccountArea : ServiceArea
{
    /// <summary>Seconds that an access token is good for after its login or latest renewal.</summary>
    private const int TokenLifecycle = 2_592_000;

    private const int TokenExpired = 910, Banned = 911, UnknownCredential = 10010, CredentialTaken = 12204, ProviderTaken = 12205;

    internal AccountArea(ServiceContext services)
        : base(services)
    {
    }

    /// <summary>Ids of all accounts, oldest first.</summary>
    public IReadOnlyList<string> Ids => Store.Use(() => Db.Query<string>("SELECT id FROM accounts ORDER BY rowid").ToArray());

    public bool HasAny => Store.Use(() => Store.Connection.Run("SELECT 1 FROM accounts LIMIT 1") != null);

    internal override string Tables =>
        """
        CREATE TABLE IF NOT EXISTS accounts (
            id TEXT PRIMARY KEY, device TEXT UNIQUE, is_banned INTEGER NOT NULL DEFAULT 0);
        CREATE TABLE IF NOT EXISTS account_tokens (
            hash TEXT PRIMARY KEY, account TEXT NOT NULL REFERENCES accounts, expires INTEGER NOT NULL);
        CREATE TABLE IF NOT EXISTS web_tokens (
            hash TEXT PRIMARY KEY, account TEXT NOT NULL REFERENCES accounts, expires INTEGER NOT NULL);
        CREATE TABLE IF NOT EXISTS account_platforms (
            account TEXT NOT NULL REFERENCES accounts, platform TEXT NOT NULL, key TEXT NOT NULL,
            PRIMARY KEY (account, platform), UNIQUE (platform, key));
        """;

    /// <summary>Refuses the account's logins and tokens from now on.</summary>
    public void Ban(string id) => Change(id, "UPDATE accounts SET is_banned = 1 WHERE id = @id");

    /// <summary>Makes every access token of the account unknown.</summary>
    public void EndTokens(string id) => Change(id, "DELETE FROM account_tokens WHERE account = @id");

    /// <summary>The account is no longer its device's guest: the next guest login there makes another.</summary>
    internal void LeaveDevice(string id) => Change(id, "UPDATE accounts SET device = NULL WHERE id = @id");

    /// <summary>The account whose "access_token" the call carries. Refuses an unknown token and a banned account.</summary>
    internal Account Caller(ServiceCall call) => Admitted(Holder(call.Text("access_token")) ?? throw new Refusal(TokenExpired));

    /// <summary>The account with this id, when the token is its own and it is not banned.</summary>
    internal Account? OfPair(string id, string token) => Holder(token) is { IsBanned: false } account && account.Id == id ? account : null;

    internal bool Exists(string id) => Db.ExecuteScalar<bool>("SELECT 1 FROM accounts WHERE id = @id", new { id });

    /// <summary>Whether a platform leads into the account. Without one only its own device does.</summary>
    internal bool IsLinked(Account account) => Db.ExecuteScalar<bool>("SELECT 1 FROM account_platforms WHERE account = @Id LIMIT 1", account);

    /// <summary>The account of a token that has not expired.</summary>
    internal Account? Holder(string token) =>
        Db.QuerySingleOrDefault<Account>(
            "SELECT accounts.* FROM accounts JOIN account_tokens ON account = id WHERE hash = @hash AND expires > @Now",
            new { hash = Secrets.Hash(token), Now });

    /// <summary>The account of a web token that still serves, unless it is banned.</summary>
    internal Account? WebHolder(string token) =>
        Db.QuerySingleOrDefault<Account>(
            "SELECT accounts.* FROM accounts JOIN web_tokens ON account = id WHERE hash = @hash AND expires > @Now AND NOT is_banned",
            new { hash = Secrets.Hash(token), Now });

    /// <summary>The device's guest account, made only when there is none: clients repeat a request whose answer is lost.</summary>
    internal Account? OwnAccount(string device) => device == "" ? null : OfDevice(device) ?? Add(device);

    /// <summary>The device's guest account, if it has one.</summary>
    internal Account? OfDevice(string device) =>
        Db.QuerySingleOrDefault<Account>("SELECT * FROM accounts WHERE device = @device", new { device });

    private static Account Admitted(Account account) => account.IsBanned ? throw new Refusal(Banned) : account;

    private Account? OfPlatform(Credential credential) =>
        Db.QuerySingleOrDefault<Account>(
            "SELECT accounts.* FROM accounts JOIN account_platforms ON account = id WHERE platform = @Type AND key = @Key",
            credential);

    private Account Add(string? device)
    {
        var account = new Account { Id = Secrets.NewId(), Device = device };
        Db.Execute("INSERT INTO accounts (id, device) VALUES (@Id, @Device)", account);
        return account;
    }

    private Account Bind(Account account, Credential credential)
    {
        var added = Db.Execute(
            "INSERT OR IGNORE INTO account_platforms VALUES (@Id, @Type, @Key)", new { account.Id, credential.Type, credential.Key });
        return added > 0 ? account : throw new Refusal(ProviderTaken);
    }

    /// <summary>Gives the token a whole lifecycle from now on.</summary>
    private void Keep(Account account, string token) =>
        Db.Execute(
            """
            DELETE FROM account_tokens WHERE expires <= @Now;
            INSERT OR REPLACE INTO account_tokens VALUES (@hash, @Id, @Now + @TokenLifecycle);
            """,
            new { hash = Secrets.Hash(token), account.Id, Now, TokenLifecycle });

    private void Change(string id, string statement) =>
        Store.Use(() => Ids.Contains(id) ? Db.Execute(statement, new { id }) : throw new ArgumentException($"There is no account {id}."));

    /// <summary>A way into an account: "guest" or a platform's name, the key by which the account is known there, and the person's name.</summary>
    private sealed record Credential(string Type, string Key, string Label);
}
