using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Account;

/// <summary>The secrets of a session. Kept enciphered only.</summary>
public sealed class SensitiveInformation
{
    private const string Owner = "trelvanid";

    public string accessKey = "";
    public string? SSOTokenData;

    internal string Stringify(string accountId) =>
        new JObject { ["accessKey"] = accessKey, ["SSOToken"] = SSOTokenData, [Owner] = accountId }.ToSimpleString();

    internal static SensitiveInformation Parse(string text, string accountId)
    {
        var value = Json.ParseObject(text);
        // Earlier versions named no owner.
        if (((string?)value[Owner] ?? accountId) != accountId) throw new FormatException("The secrets belong to another account.");
        return new SensitiveInformation { accessKey = value.Require("accessKey"), SSOTokenData = (string?)value["SSOToken"] };
    }
}
