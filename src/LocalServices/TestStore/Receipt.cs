/*
 * Carries the fields of a sale that are written as camel-case JSON and signed as text, and finds
 * the buyer's account in a payload.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace Hushery.LocalServices;

/// <summary>What the store signs about a sale.</summary>
[JsonObject(NamingStrategyType = typeof(CamelCaseNamingStrategy))]
internal sealed record Receipt(
    string OrderId, string PackageName, string ProductId, long PurchaseTime, int PurchaseState, string DeveloperPayload, string PurchaseToken)
{
    public const int Paid = 0, Pending = 2;

    /// <summary>Null when the payload names none.</summary>
    public static string? AccountIn(string payload)
    {
        try
        {
            // Only a JSON string counts: a number under "u_id", such as 7, gives null.
            return ServiceJson.Read<JObject>(payload)?["u_id"] is JValue { Value: string account } ? account : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
