/*
 * Receives the outcome of TrelvanAppRating.RequestReview, chosen by the configured mode; a failed
 * store lookup ends in OnError whichever mode was set.
 */
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.AppConf;

namespace Trelvan.SDK.Modules.Rating;

/// <summary>Hears exactly one of these for each request.</summary>
public interface ITrelvanRequestReviewListener
{
    void OnStandardModeEnabled(TrelvanStandardAppRating rating);

    void OnMinimizedModeEnabled(TrelvanMinimizedAppRating rating);

    void OnDisabled(TrelvanAppRatingStatus status);

    void OnError(TrelvanError error);
}
