using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;

namespace Hushery.LocalServices;

/// <summary>The test store's secrets: the key pair that signs receipts, and what purchase tokens are derived from.</summary>
internal sealed class ReceiptSigner(ServiceContext services) : ServiceArea(services)
{
    private const int KeyBits = 2048;

    // Kept with its text, since a key that was made in a failed transaction is not the stored one.
    private (string Text, RSA Key)? loaded;

    internal override string Tables => "CREATE TABLE IF NOT EXISTS store_key (id INTEGER PRIMARY KEY CHECK (id = 1), pem TEXT NOT NULL);";

    internal string TokenOf(string orderId) =>
        Base64Url.EncodeToString(HMACSHA256.HashData(Convert.FromBase64String(Area<KeyArea>().Key("purchase tokens")), Encoding.UTF8.GetBytes(orderId)));

    internal string Sign(string receipt) =>
        Convert.ToBase64String((StoredKey() ?? NewKey()).SignData(Encoding.UTF8.GetBytes(receipt), HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1));

    internal bool HasSigned(string receipt, string signature) =>
        Base64.IsValid(signature) && StoredKey() is { } key
        && key.VerifyData(Encoding.UTF8.GetBytes(receipt), Convert.FromBase64String(signature), HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);

    /// <summary>Null unless the store has signed exactly this text.</summary>
    internal Receipt? Read(string receipt, string signature) => HasSigned(receipt, signature) ? ServiceJson.Read<Receipt>(receipt) : null;

    private RSA? StoredKey()
    {
        if (Db.ExecuteScalar<string?>("SELECT pem FROM store_key") is not { } text)
            return null;
        if (loaded?.Text != text)
        {
            var key = RSA.Create();
            key.ImportFromPem(text);
            loaded = (text, key);
        }
        return loaded.Value.Key;
    }

    private RSA NewKey()
    {
        var key = RSA.Create(KeyBits);
        loaded = (key.ExportPkcs8PrivateKeyPem(), key);
        Db.Execute("INSERT INTO store_key VALUES (1, @Text)", new { loaded.Value.Text });
        return key;
    }
}
