using Hushery.Engine;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

/// <summary>Reads the host lists out of the configuration's meta text.</summary>
internal static class RuleParser
{
    /// <summary>A list without hosts, for which the defaults serve.</summary>
    public static ServerListModel Fallback(RuleType ruleType) => new(ruleType switch
    {
        RuleType.UMS => "cgi_rule_config",
        RuleType.PMS => "payment_rule_config",
        _ => "api_gateway_rule_config",
    });

    /// <summary>The list of a kind of service; none when the text has no block for it.</summary>
    public static ServerListModel? Parse(RuleType ruleType, JObject rules)
    {
        var name = ruleType switch { RuleType.UMS => "ums_rr", RuleType.PMS => "pms_rr", _ => "apis" };
        if (rules[name] is not JObject block) return null;
        var model = Fallback(ruleType);
        try
        {
            model.SetUpdatedAt((string?)block["updated_at"]);
            var list = ruleType == RuleType.APIGATEWAY ? (JObject)block["v1"]! : block;
            var prefixes = (JArray)list["prefixes"]!;
            model.SetSal(ruleType == RuleType.APIGATEWAY ? prefixes.Select(PrefixOf).OfType<string>() : prefixes.Select(x => (string)x!));
            if ((string?)list["mode"] == "pick-over") model.SetSalRuleMode(SALRuleMode.PickOver);
        }
        catch (Exception e)
        {
            Log.Error($"The host rules' block '{name}' can't be read: {e.GetType().Name}");
        }
        return model;
    }

    // [1 for https, host, a number that nothing uses]
    private static string? PrefixOf(JToken entry)
    {
        try
        {
            if (((JArray)entry).Count < 3) return null;
            _ = (int)entry[2]!;
            return ((int)entry[0]! == 1 ? "https://" : "http://") + (string)entry[1]!;
        }
        catch (Exception e)
        {
            Log.Error("A host of the host rules can't be read and is left out: " + e.GetType().Name);
            return null;
        }
    }
}
