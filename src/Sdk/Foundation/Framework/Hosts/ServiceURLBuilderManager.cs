using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.AppConf;

namespace Trelvan.SDK.Framework;

/// <summary>Account services, payment services, and the API gateway.</summary>
public enum RuleType { UMS, PMS, APIGATEWAY }

/// <summary>Keeps the host lists, which each loaded primary configuration sets anew.</summary>
public sealed class ServiceURLBuilderManager : INotificationObserver
{
    private static readonly ProcessWide<ServiceURLBuilderManager> instance = new(() => new ServiceURLBuilderManager());

    private readonly Dictionary<RuleType, ServerListModel> serverListModels = [];
    private TrelvanConfiguration? configuration;

    private ServiceURLBuilderManager() => Apply(null);

    public static ServiceURLBuilderManager SharedInstance() => instance.Value;

    public void Init(TrelvanConfiguration configuration)
    {
        this.configuration = configuration;
        TrelvanNotificationCenter.SharedInstance().AddObserver(TrelvanNotification.PrimaryAppConfLoaded, this);
    }

    public void Uninit() => TrelvanNotificationCenter.SharedInstance().RemoveObserver(TrelvanNotification.PrimaryAppConfLoaded, this);

    public void OnNotification(TrelvanNotification notification)
    {
        if ((notification.GetObject() as PrimaryAppConfigLoadedEvent)?.AppConfInternal.GetMetaData() is { Length: > 0 } metaData) Apply(metaData);
    }

    public ServerListModel GetServerListModel(RuleType ruleType) => serverListModels[ruleType];

    public ServiceURLBuilder GetServiceUrlBuilder(RuleType ruleType, string path) =>
        new(ruleType, configuration?.Family ?? Family.Trelvan, serverListModels[ruleType].GetPickPrefix(), path);

    public void SetPickPrefix(RuleType ruleType, string prefix) => serverListModels[ruleType].SetPickPrefix(prefix);

    // Picks of this run go with the old lists; stored ones stay.
    private void Apply(string? metaData)
    {
        foreach (var ruleType in Enum.GetValues<RuleType>()) serverListModels[ruleType] = RuleParser.Fallback(ruleType);
        if (metaData == null) return;
        try
        {
            var rules = Json.ParseObject(metaData);
            foreach (var ruleType in Enum.GetValues<RuleType>())
                if (RuleParser.Parse(ruleType, rules) is { } model) serverListModels[ruleType] = model;
        }
        catch (Exception e)
        {
            Log.Error("The host rules can't be read: " + e.GetType().Name);
        }
    }
}
