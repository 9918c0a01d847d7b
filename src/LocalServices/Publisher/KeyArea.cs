using System.Security.Cryptography;
using System.Text;

namespace Hushery.LocalServices;

/// <summary>The services' secret keys, each made when it is first asked for.</summary>
public sealed class KeyArea : ServiceArea
{
    internal KeyArea(ServiceContext services)
        : base(services)
    {
    }

    internal override string Tables => "CREATE TABLE IF NOT EXISTS keys (name TEXT PRIMARY KEY, value TEXT NOT NULL);";

    public string MetaKey => Key("meta");

    public string SigningKey(string gameId) => Key(SigningName(gameId));

    /// <summary>32 bytes in Base64, the same at every start.</summary>
    public string Key(string name) =>
        Store.Use(() =>
        {
            if (Find(name) is { } known)
                return known;
            var value = Secrets.NewKey();
            Store.Connection.Run("INSERT INTO keys VALUES (@name, @value)", new("name", name), new("value", value));
            return value;
        });

    /// <summary>A key that follows from a stored one: each stored key costs the first start a wait for the disk.</summary>
    internal string Derived(string name) =>
        Convert.ToHexStringLower(HMACSHA256.HashData(Convert.FromBase64String(Key("derived")), Encoding.UTF8.GetBytes(name)));

    /// <summary>Null for a game that was never given a key.</summary>
    public string? FindSigningKey(string gameId) => Store.Use(() => Find(SigningName(gameId)));

    private static string SigningName(string gameId) => "signing " + gameId;

    private string? Find(string name) =>
        (string?)Store.Connection.Run("SELECT value FROM keys WHERE name = @name", [new("name", name)]);
}
