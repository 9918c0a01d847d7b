using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.AppConf;
using Trelvan.SDK.Modules.Rating;

/// <summary>Passes each answer to a request for a review on to its callback, if there is one.</summary>
public sealed class AppRatingRequestReviewDemoListener : ITrelvanRequestReviewListener
{
    public Action<TrelvanStandardAppRating>? onStarndardModeEnabled;
    public Action<TrelvanMinimizedAppRating>? onMinimizedModeEnabled;
    public Action<TrelvanAppRatingStatus>? onDisabled;
    public Action<TrelvanError>? onError;

    public void OnStandardModeEnabled(TrelvanStandardAppRating rating) => onStarndardModeEnabled?.Invoke(rating);

    public void OnMinimizedModeEnabled(TrelvanMinimizedAppRating rating) => onMinimizedModeEnabled?.Invoke(rating);

    public void OnDisabled(TrelvanAppRatingStatus status) => onDisabled?.Invoke(status);

    public void OnError(TrelvanError error) => onError?.Invoke(error);
}
