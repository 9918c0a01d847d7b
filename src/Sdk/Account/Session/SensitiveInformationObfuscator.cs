using System.Security.Cryptography;
using Hushery.Engine;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Account;

/// <summary>
/// Keeps a session's secrets enciphered in one of five files; the others hold random text of the same length.
/// </summary>
/// <param name="id">Tells the files of several stores apart.</param>
public sealed class SensitiveInformationObfuscator(string path, string id)
{
    private const string SeedKey = "trelvan.sdk.account.secret.seed";
    private const int FileCount = 5, SeedLength = 16;
    private const string DecoyCharacters = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789/=";

    private readonly string key = new SecretKeyHelper().Mix(Seed());
    private string indexSeed = "";
    private int index;

    /// <summary>Chooses the file by the account's id. From now on only this account's record can be read.</summary>
    public void SetIndexSeed(string accountId) => (indexSeed, index) = (accountId, IndexOf(accountId));

    /// <summary>Renews all five files. False when the one that counts could not be written.</summary>
    public bool Write(SensitiveInformation record)
    {
        var isWritten = false;
        var text = AESHelper.AESEncrypt(record.Stringify(indexSeed), key);
        for (var i = 0; i < FileCount; i++)
        {
            try
            {
                Files.WriteText(FileOf(i), i == index ? text : RandomNumberGenerator.GetString(DecoyCharacters, text.Length));
                isWritten |= i == index;
            }
            catch (Exception e)
            {
                Log.Exception(e, "The session's tokens can't be saved");
            }
        }
        return isWritten;
    }

    /// <summary>The stored record, or an empty one, with a false result, when a file is missing or unreadable.</summary>
    public bool Read(out SensitiveInformation record)
    {
        record = new SensitiveInformation();
        if (!Enumerable.Range(0, FileCount).All(x => Files.Exists(FileOf(x)))) return false;
        try
        {
            record = SensitiveInformation.Parse(AESHelper.AESDecrypt(Files.ReadText(FileOf(index)), key), indexSeed);
            return true;
        }
        catch (Exception e)
        {
            Log.Error("The session's tokens can't be read: " + e.GetType().Name);
            return false;
        }
    }

    // The same in every run and on every device, which the platform's own hash is not.
    internal static int IndexOf(string accountId)
    {
        uint a = 5381, b = 5381;
        for (var i = 0; i < accountId.Length && accountId[i] != 0; i++)
        {
            if (i % 2 == 0) a = a * 33 ^ accountId[i];
            else b = b * 33 ^ accountId[i];
        }
        var value = (int)(Math.Abs((long)(int)(a + b * 1566083941)) % 10);
        return value < FileCount ? value : 9 - value;
    }

    // When it is lost, the files can't be opened: the next start logs the same guest in again, and has anybody else sign in.
    private static string Seed()
    {
        if (KeyValueStore.GetProtected(SeedKey) is { Length: SeedLength } known) return known;
        var seed = RandomNumberGenerator.GetHexString(SeedLength, lowercase: true);
        KeyValueStore.SetProtected(SeedKey, seed);
        return seed;
    }

    private string FileOf(int number) => $"{path}/VITAL{number}{id}";
}
