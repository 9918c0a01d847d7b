using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Core;

/// <summary>
/// Answers the SDK's settings from the built-in resource. The game's subclass adds the main-thread host and the
/// game delegate, and may answer any other value itself.
/// </summary>
public class TrelvanConfigurationProvider(string gameId)
{
    private TrelvanConfigurationLoader? configurationLoader;

    private TrelvanConfigurationLoader Loader =>
        configurationLoader ?? throw new InvalidOperationException("The configuration provider has not been initialised.");

    /// <summary>Parses the resource.</summary>
    public void Init() => configurationLoader = TrelvanConfigurationLoader.Instance();

    public virtual Family Family() => Loader.Family;

    public virtual string LicenceKey() => Loader.LicenceKey;

    public virtual bool InMainlandChina() => Loader.InMainlandChina;

    public virtual TrelvanPaymentServiceEnumeration PaymentServiceEnumeration() => Loader.PaymentServiceEnumeration;

    public virtual TrelvanRemoteNotificationServicePlanEnumeration RemoteNotificationServiceEnumeration() =>
        Loader.RemoteNotificationServicePlanEnumeration;

    public virtual bool UsePaymentLegacyVersion() => Loader.UsePaymentLegacyVersion;

    public virtual bool IsAutoBind() => Loader.IsAutoBind;

    public virtual bool UseUUIDForcefully() => Loader.UseUUIDForcefully;

    public virtual IDC RegionalDataCenter() => Loader.ConfigOf(GetGameId()).RegionalCenter;

    /// <summary>From the resource, else from the program's settings; none when neither has one.</summary>
    public virtual string? SecretKey()
    {
        var own = Loader.ConfigOf(GetGameId()).SecreKey;
        var key = string.IsNullOrEmpty(own) ? Loader.DefaultConfigOfGame.SecreKey : own;
        return string.IsNullOrEmpty(key) ? SdkSettings.Current.SecretKeys.GetValueOrDefault(GetGameId()) : key;
    }

    public virtual string GetGameId() => gameId;

    public virtual ComplianceReviewConfiguration? GetComplianceReviewConfiguration() => Loader.ComplianceReviewConfiguration;

    public virtual int GetIAPItemsPageSize() => Loader.IAPItemsPageSize;

    public virtual SdkMainThreadHost? MainThreadHost() => null;

    public virtual TrelvanGameDelegate? GameDelegate() => null;

    public TrelvanVersion Version() => DrovikVersion.GetVersion();
}
