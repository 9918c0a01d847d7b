namespace Hushery.LocalServices;

internal sealed class Account
{
    /// <summary>Seconds that an access token is good for after its login or latest renewal.</summary>
    public const int TokenLifecycle = 2_592_000;

    public required string Id { get; init; }

    /// <summary>The device whose guest account this is; empty for an account made by a platform login.</summary>
    public string Device { get; init; } = "";

    /// <summary>Platform name to the key of the account there.</summary>
    public Dictionary<string, string> Platforms { get; init; } = [];

    /// <summary>Hash of an access token to the Unix second at which it expires.</summary>
    public Dictionary<string, long> Tokens { get; init; } = [];

    public bool IsBanned { get; set; }

    public string NewToken(long now)
    {
        foreach (var expired in Tokens.Where(token => token.Value <= now).ToArray())
            Tokens.Remove(expired.Key);
        var token = Secrets.NewToken();
        Tokens[Secrets.Hash(token)] = now + TokenLifecycle;
        return token;
    }

    public bool Holds(string token, long now) =>
        Tokens.TryGetValue(Secrets.Hash(token), out var expiry) && expiry > now;

    public void Renew(string token, long now) => Tokens[Secrets.Hash(token)] = now + TokenLifecycle;
}
