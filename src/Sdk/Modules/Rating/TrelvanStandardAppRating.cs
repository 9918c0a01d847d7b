using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Rating;

/// <summary>Rating after the game's own question: who likes the app goes to the store, the others write to the publisher.</summary>
public sealed class TrelvanStandardAppRating
{
    private readonly TrelvanDistributorAppStore store;
    private readonly ReportInfoService reports;
    private readonly TrelvanAccountCompactProxy account;

    internal TrelvanStandardAppRating(TrelvanDistributorAppStore store, ReportInfoService reports, TrelvanAccountCompactProxy account) =>
        (this.store, this.reports, this.account) = (store, reports, account);

    /// <summary>Answers at once: what the player does in the store is never known.</summary>
    public void Like(TrelvanAppRatingResultDelegate? answer)
    {
        store.OpenStore();
        GameCall.Run(() => answer?.Invoke(TrelvanError.NoneError()));
    }

    /// <exception cref="ArgumentException">The text is empty, or nobody is logged in.</exception>
    public void Feedback(TrelvanAppRatingFeedback feedback, TrelvanFeedbackResultDelegate? answer) =>
        reports.Feedback(account.GetTrelvanId(), feedback, answer);
}
