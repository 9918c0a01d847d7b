using ADTracking;
using Hushery.Engine;
using Trelvan.SDK.Modules.Account;
using Trelvan.SDK.Modules.EventCollection;
using Trelvan.SDK.Modules.Push;
using Trelvan.SDK.Modules.Rating;
using Trelvan.SDK.Modules.Support;
using TrelvanUtils;

namespace Hushery.DeviceServices;

/// <summary>Puts a stand-in behind every seam at which a phone's platform would answer.</summary>
public static class DeviceStandIns
{
    /// <summary>Call at the start, before the first scene.</summary>
    /// <param name="servicesAddress">Of the local services; null when the settings name real servers.</param>
    /// <param name="hasVideos">False when the advertising networks shall have nothing to show.</param>
    /// <param name="link">That the app was opened with.</param>
    public static void Install(string? servicesAddress, bool hasVideos = true, string link = "")
    {
        var services = new ServiceLink(servicesAddress);
        var journal = AnalyticsJournal.Current = services.IsAvailable ? new(Path.Combine(Folders.PersistentData, "analytics")) : null;
        EventRecorderHelper.Platform = new EventRecorders();
        NativeValues.Register();
        TrelvanPaymentClientProxy.Register(services);
        GoogleSdk.Store = new DirectStoreStandIn(services);
        PushNotificationHelper.Platform = new PushStandIn(services);
        DistributorAppStoreHelper.Platform = new StorePage();
        MurlodeskHelper.Platform = new SupportStandIn(services);
        NativeStandIns.Register();
        NativeStandIns.Google = new GoogleStandIn(services);
        FacebookUtil.Client = new FacebookStandIn(services, journal, link);
        TrelvanAccountLoginManager.Platform = new TrelvanAccountStandIn(services);

        var video = new TestVideo(exists: hasVideos && services.IsAvailable);
        IronSourceAds.Platform = new IronSourceStandIn(video);
        GoogleAdmobAds.Platform = new GoogleAdsStandIn(video);
        CorvaneAdsSdk.Platform = new CorvaneStandIn(video);

        AppsFlyerTracker.Platform = journal == null ? null : new AttributionStandIn(journal);
        FirebaseAnalytics.Platform = journal == null ? null : new AnalyticsStandIn(journal);

        ShareSdk.Platform = new ShareSheetStandIn();
        InvitationLinkClient.Platform = new InvitationStandIn(services, link);
        AppLink.OpenInFirstScene(link);
    }
}
