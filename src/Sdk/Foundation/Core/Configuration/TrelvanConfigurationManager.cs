using Hushery.Engine;

namespace Trelvan.SDK.Core;

/// <summary>Holds the one configuration record that all modules share.</summary>
public sealed class TrelvanConfigurationManager
{
    private static readonly ProcessWide<TrelvanConfigurationManager> instance = new(() => new TrelvanConfigurationManager());

    private readonly TrelvanConfiguration configuration = new();

    public static TrelvanConfigurationManager SharedInstance() => instance.Value;

    public TrelvanConfiguration GetConfiguration() => configuration;

    public void Configurate(TrelvanConfigurationProvider provider)
    {
        configuration.Family = provider.Family();
        configuration.LicenceKey = provider.LicenceKey();
        configuration.InMainlandChina = provider.InMainlandChina();
        configuration.PaymentServiceEnumeration = provider.PaymentServiceEnumeration();
        configuration.RemoteNotificationServicePlanEnumeration = provider.RemoteNotificationServiceEnumeration();
        configuration.UsePaymentLegacyVersion = provider.UsePaymentLegacyVersion();
        configuration.GameId = provider.GetGameId();
        configuration.SecretKey = provider.SecretKey();
        configuration.RegionalDataCenter = provider.RegionalDataCenter();
        configuration.UseUUIDForcefully = provider.UseUUIDForcefully();
        configuration.IsAutoBind = provider.IsAutoBind();
        configuration.GameDelegate = provider.GameDelegate();
        configuration.MainThreadHost = provider.MainThreadHost();
        configuration.Version = provider.Version();
        configuration.ComplianceReviewConfiguration = provider.GetComplianceReviewConfiguration();
        configuration.IAPItemsPageSize = provider.GetIAPItemsPageSize();
    }
}
