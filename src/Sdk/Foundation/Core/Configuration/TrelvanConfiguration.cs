using System.Diagnostics.CodeAnalysis;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Core;

public enum Family { Trelvan, Ferlow, Brightmere }

public enum IDC { SND, TW, SG, EU }

public enum TrelvanPaymentServiceEnumeration { GooglePlay, Bazaar, IOS, Huawei, Samsung, Default }

public enum TrelvanRemoteNotificationServicePlanEnumeration { APNS, FCM, PreferedADM, PreferedBranded, Default }

/// <summary>What every SDK module reads its settings from. Filled anew, in place, at each start of the root object.</summary>
public sealed class TrelvanConfiguration
{
    private bool inMainlandChina;
    private SdkMainThreadHost? mainThreadHost;

    public string GameId { get; set; } = "";

    /// <summary>Signs service requests. Never logged.</summary>
    public string? SecretKey { get; set; }

    public Family Family { get; set; }

    public IDC RegionalDataCenter { get; set; }

    public string LicenceKey { get; set; } = "";

    public TrelvanPaymentServiceEnumeration PaymentServiceEnumeration { get; set; }

    public TrelvanRemoteNotificationServicePlanEnumeration RemoteNotificationServicePlanEnumeration { get; set; }

    public bool UsePaymentLegacyVersion { get; set; }

    public bool IsAutoBind { get; set; }

    public bool UseUUIDForcefully { get; set; }

    public int IAPItemsPageSize { get; set; }

    /// <summary>Present in a compliance-review build only.</summary>
    public ComplianceReviewConfiguration? ComplianceReviewConfiguration { get; set; }

    public TrelvanGameDelegate? GameDelegate { get; set; }

    public TrelvanVersion Version { get; set; } = DrovikVersion.GetVersion();

    public bool IsOAIDEnabled { get; set; }

    /// <summary>Setting it also switches on the advertising id that mainland China prescribes.</summary>
    public bool InMainlandChina
    {
        get => !inMainlandChina || IsOAIDEnabled ? inMainlandChina : throw new InvalidOperationException("Not set to true for OAID");
        set
        {
            inMainlandChina = value;
            if (value) IsOAIDEnabled = true;
        }
    }

    [AllowNull]
    public SdkMainThreadHost MainThreadHost
    {
        get => mainThreadHost ?? throw new InvalidOperationException("SdkMainThreadHost是SDK的基础配置，使用SDK之前必须先配置。");
        set => mainThreadHost = value;
    }

    public bool InComplianceReview() => ComplianceReviewConfiguration != null;
}

public sealed class ComplianceReviewConfiguration
{
    public string WalletId { get; set; } = "";
}
