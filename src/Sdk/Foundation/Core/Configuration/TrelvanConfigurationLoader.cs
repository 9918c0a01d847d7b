using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Core;

/// <summary>The parsed resource "TrelvanSDK/conf". A missing or wrong value fails the whole.</summary>
public sealed class TrelvanConfigurationLoader
{
    private const string ResourceName = "TrelvanSDK/conf";
    private const int DefaultPageSize = 100;

    private TrelvanConfigurationLoader(JObject conf)
    {
        Family = Enum.Parse<Family>(conf.Require("family"));
        LicenceKey = conf.Require("licence_key");
        InMainlandChina = Flag(conf, "in_mainland_china");
        PaymentServiceEnumeration = Enum.Parse<TrelvanPaymentServiceEnumeration>(conf.Require("payment_service"));
        RemoteNotificationServicePlanEnumeration =
            Enum.Parse<TrelvanRemoteNotificationServicePlanEnumeration>(conf.Require("remote_notification_service_plan"));
        UsePaymentLegacyVersion = Flag(conf, "use_payment_legacy_version");
        UseUUIDForcefully = Flag(conf, "use_uuid_forcefully");
        IsAutoBind = Flag(conf, "is_auto_bind");
        if (conf.Require("wallet_id") is { Length: > 0 } walletId) ComplianceReviewConfiguration = new ComplianceReviewConfiguration { WalletId = walletId };
        IAPItemsPageSize = (int?)conf["iap_items_page_size"] is > 0 and var size ? size : DefaultPageSize;

        var games = conf["game"]?["config"] as JObject ?? throw new FormatException($"{ResourceName} has no game configuration.");
        DefaultConfigOfGame = new GameDefaultConfig((string?)(games["default_android"] as JObject)?["key"]);
        GameConfigs = ((JArray)games["list"]!).ToDictionary(x => x.Require("id"),
            x => new GameConfig((string?)x["key"], Enum.Parse<IDC>(x.Require("regional_data_center"))));
    }

    public IReadOnlyDictionary<string, GameConfig> GameConfigs { get; }

    public GameDefaultConfig DefaultConfigOfGame { get; }

    public Family Family { get; }

    public string LicenceKey { get; }

    public bool InMainlandChina { get; }

    public TrelvanPaymentServiceEnumeration PaymentServiceEnumeration { get; }

    public TrelvanRemoteNotificationServicePlanEnumeration RemoteNotificationServicePlanEnumeration { get; }

    public bool UsePaymentLegacyVersion { get; }

    public bool UseUUIDForcefully { get; }

    public ComplianceReviewConfiguration? ComplianceReviewConfiguration { get; }

    public bool IsAutoBind { get; }

    public int IAPItemsPageSize { get; }

    public static TrelvanConfigurationLoader Instance() =>
        Parse(TextResource.Load(ResourceName) ?? throw new FileNotFoundException(ResourceName + " Not Found."));

    internal static TrelvanConfigurationLoader Parse(string text) => new(Json.ParseObject(text));

    public GameConfig ConfigOf(string gameId) =>
        GameConfigs.GetValueOrDefault(gameId) ?? throw new KeyNotFoundException($"{ResourceName} has no game {gameId}.");

    private static bool Flag(JObject conf, string key) =>
        (bool?)conf[key] ?? throw new FormatException($"{ResourceName} has no '{key}'.");

    public sealed class GameConfig(string? key, IDC regionalCenter)
    {
        public string? SecreKey => key;

        public IDC RegionalCenter => regionalCenter;
    }

    public sealed class GameDefaultConfig(string? key)
    {
        public string? SecreKey => key;
    }
}
