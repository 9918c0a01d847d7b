/*
 * Decides from the configured status how a review request is answered. A missing status or the
 * disabled mode is answered without a request; otherwise the default store is looked up first, and
 * the listener gets a rating object built on it. Store lookups can also be made directly, with or
 * without a distributor's name.
 */
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.AppConf;

namespace Trelvan.SDK.Modules.Rating;

public delegate void TrelvanAppRatingResultDelegate(TrelvanError error);

public delegate void TrelvanFeedbackResultDelegate(TrelvanError error);

public delegate void TrelvanGetDistributorAppStoreResultDelegate(TrelvanError error, TrelvanDistributorAppStore? store);

/// <summary>Offers the way of rating the app that the application configuration prescribes.</summary>
public sealed class TrelvanAppRating : AbstractBaseModule
{
    private readonly TrelvanAppRatingStatus? appRatingStatus;
    private readonly AppRatingService appRatingService;
    private readonly ReportInfoService reportInfoService;
    private readonly string gameId;

    /// <param name="appRatingStatus">None when no configuration has arrived; every review then fails.</param>
    public TrelvanAppRating(TrelvanAppRatingStatus? appRatingStatus, TrelvanConfiguration? configuration, TrelvanContent? content)
        : base(configuration, content)
    {
        this.appRatingStatus = appRatingStatus;
        appRatingService = new AppRatingService(this.configuration);
        reportInfoService = new ReportInfoService(this.configuration);
        // Store lookups keep using this id, even if the configuration's game id changes later.
        gameId = this.configuration.GameId;
    }

    public void RequestReview(ITrelvanRequestReviewListener listener)
    {
        // These two answers need no network, so they are handed to GameCall.Run here instead of
        // coming from the lookup's callback.
        if (appRatingStatus == null) GameCall.Run(() => listener.OnError(TrelvanError.Error("310105")));
        else if (appRatingStatus.GetMode() == TrelvanAppRatingMode.Disable) GameCall.Run(() => listener.OnDisabled(appRatingStatus));
        else GetDefaultDistributorAppStore((error, store) =>
        {
            // A null store marks the failed lookup, so the error is passed on. Any mode but
            // Disable and Minimized counts as standard, which alone also gets the feedback service
            // and the account proxy.
            if (store == null) listener.OnError(error);
            else if (appRatingStatus.GetMode() == TrelvanAppRatingMode.Minimized) listener.OnMinimizedModeEnabled(new(store));
            else listener.OnStandardModeEnabled(new(store, reportInfoService, new AccountDefaultCompactProxy()));
        });
    }

    /// <summary>
    /// The empty name leaves the distributor out of the path, so game "42" asks for "/42".
    /// </summary>
    public void GetDefaultDistributorAppStore(TrelvanGetDistributorAppStoreResultDelegate? answer) => GetDistributorAppStore("", answer);

    public void GetDistributorAppStore(string? distributorName, TrelvanGetDistributorAppStoreResultDelegate? answer) =>
        appRatingService.RequestDistributorAppStore(gameId, distributorName, answer);

    public override void Destroy()
    {
    }
}
