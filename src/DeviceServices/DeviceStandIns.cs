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
    public static void Install(string? servicesAddress, bool hasVideos = true)
    {
        var services = new ServiceLink(servicesAddress);
        EventRecorderHelper.Platform = new EventRecorders();
        NativeValues.Register();
        TrelvanPaymentClientProxy.Register(services);
        GoogleSdk.Store = new DirectStoreStandIn(services);
        PushNotificationHelper.Platform = new PushStandIn(services);
        DistributorAppStoreHelper.Platform = new StorePage();
        MurlodeskHelper.Platform = new SupportStandIn(services);
        NativeStandIns.Register();
        NativeStandIns.Google = new GoogleStandIn(services);
        FacebookUtil.Client = new FacebookStandIn(services);
        TrelvanAccountLoginManager.Platform = new TrelvanAccountStandIn(services);

        var video = new TestVideo(exists: hasVideos && services.IsAvailable);
        IronSourceAds.Platform = new IronSourceStandIn(video);
        GoogleAdmobAds.Platform = new GoogleAdsStandIn(video);
        CorvaneAdsSdk.Platform = new CorvaneStandIn(video);
    }
}
