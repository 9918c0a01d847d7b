using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Account;

/// <summary>The secrets of a session. Kept enciphered only.</summary>
public sealed class SensitiveInformation
{
    public string accessKey = "";
    public string? SSOTokenData;

    internal string Stringify() => new JObject { ["accessKey"] = accessKey, ["SSOToken"] = SSOTokenData }.ToSimpleString();

    internal static SensitiveInformation Parse(string text)
    {
        var value = Json.ParseObject(text);
        return new SensitiveInformation { accessKey = value.Require("accessKey"), SSOTokenData = (string?)value["SSOToken"] };
    }
}
