/*
 * Turns the Base64 text of one JSON member into plain text with AES-GCM and the key from the
 * settings. A missing member, an empty key and any failure while opening all give "", so callers
 * need no exception handling.
 */
using System.Security.Cryptography;
using System.Text;
using Hushery.Engine;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.AppConf;

/// <summary>Opens the configuration's enciphered member. Neither it nor the plain text is ever logged.</summary>
internal static class AppConfHelper
{
    private const string Member = "_";
    private const int NonceLength = 12, TagLength = 16;

    /// <summary>The meta text; "" when there is none or it doesn't open.</summary>
    public static string ParseMetaDataFromJson(JObject body)
    {
        if (body.IsNull(Member)) return "";
        if (SdkSettings.Current.MetaKey.Length == 0)
        {
            Log.Error("The configuration has an enciphered part, but the setting 'sdk.metaKey' is empty. The start goes on without that part.");
            return "";
        }
        try
        {
            // The bytes are nonce (12), tag (16), then ciphertext, so 40 bytes hold 12 of text.
            // Fewer than 28 make the array length negative, which throws and ends in the catch.
            var data = Convert.FromBase64String((string)body[Member]!);
            using var cipher = new AesGcm(Convert.FromBase64String(SdkSettings.Current.MetaKey), TagLength);
            var plain = new byte[data.Length - NonceLength - TagLength];
            // Decrypt throws when the tag doesn't match, so altered data or a wrong key yields no
            // text.
            cipher.Decrypt(data.AsSpan(0, NonceLength), data.AsSpan(NonceLength + TagLength), data.AsSpan(NonceLength, TagLength), plain);
            return Encoding.UTF8.GetString(plain);
        }
        catch (Exception e)
        {
            Log.Error("The configuration's meta text can't be opened: " + e.GetType().Name);
            return "";
        }
    }
}
