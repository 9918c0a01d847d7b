using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

/// <summary>The path of a service and the hosts to try for it, as they stood when it was made.</summary>
public sealed class ServiceURLBuilder
{
    private readonly RuleType ruleType;
    private readonly Family family;
    private IReadOnlyList<string> prefixes;
    private string path;

    internal ServiceURLBuilder(RuleType ruleType, Family family, IReadOnlyList<string> prefixes, string path) =>
        (this.ruleType, this.family, this.prefixes, this.path) = (ruleType, family, prefixes, path);

    public string GetPath() => path;

    public void SetPath(string value) => path = value;

    public void SetPrefixes(IReadOnlyList<string> value) => prefixes = value;

    /// <summary>A new list at each call; the family's defaults while no configuration has named any.</summary>
    public List<string> GetPrefixes()
    {
        if (prefixes.Count > 0) return [.. prefixes];
        var (flow, defaults) = ruleType switch
        {
            RuleType.UMS => ("CGI_PREFIXES", SdkSettings.Current.AccountPrefixes),
            RuleType.PMS => ("PAYMENT_PREFIXES", SdkSettings.Current.PaymentPrefixes),
            _ => ("APIGateway_PREFIXES", SdkSettings.Current.GatewayPrefixes),
        };
        BusinessFlowLogHelper.Logw(flow, "Use Default Prefixes.");
        var rootDomain = SdkSettings.Current.RootDomainOf(family == Family.Brightmere);
        return [.. defaults.Select(x => x.Replace("{0}", rootDomain))];
    }

    /// <summary>Remembers the host that answered, for all requests of this kind.</summary>
    public void SetPickPrefix(string prefix) => ServiceURLBuilderManager.SharedInstance().SetPickPrefix(ruleType, prefix);
}
