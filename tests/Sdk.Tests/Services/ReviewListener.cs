using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.AppConf;
using Trelvan.SDK.Modules.Rating;

namespace Hushery.Sdk.Tests.Services;

internal sealed class ReviewListener : ITrelvanRequestReviewListener
{
    public List<string> Heard { get; } = [];

    public TrelvanStandardAppRating? Standard { get; private set; }

    public static ReviewListener Ask(Player player, TrelvanAppRating rating)
    {
        var listener = new ReviewListener();
        rating.RequestReview(listener);
        player.Until(() => listener.Heard.Count > 0);
        return listener;
    }

    public void OnStandardModeEnabled(TrelvanStandardAppRating rating)
    {
        Standard = rating;
        Heard.Add("standard");
    }

    public void OnMinimizedModeEnabled(TrelvanMinimizedAppRating rating) => Heard.Add("minimized");

    public void OnDisabled(TrelvanAppRatingStatus status) => Heard.Add("disabled");

    public void OnError(TrelvanError error) => Heard.Add(error.GetCode());
}
