using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Rating;

/// <summary>Rating without a screen of the game's: the platform asks, and opens the store.</summary>
public sealed class TrelvanMinimizedAppRating(TrelvanDistributorAppStore store)
{
    public void GoRating(TrelvanAppRatingResultDelegate? answer) => store.OpenStoreWithConfirmation(
        () => answer?.Invoke(TrelvanError.NoneError()),
        () => answer?.Invoke(TrelvanError.Instantiated("310104", "20")));
}
