/*
 * Loads the in-app and subscription lists of the current account, then its purchase limits, and
 * hands all three over as one Result. The limits are requested only when both lists are there; if
 * a list or the limits are missing, the caller gets the error of that request and a null result.
 */
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>One attempt to get the cards and the purchase limits of the current account.</summary>
public sealed class IAPCardsLoader(TrelvanConfiguration configuration, string channelName)
{
    private readonly PaymentService service = new(configuration, shouldRetry: false);

    public delegate void TrelvanPaymentCardsLoadedDelegate(TrelvanError error, Result? result);

    public void LoadItems(TrelvanPaymentCardsLoadedDelegate done)
    {
        // Read once, so that both requests ask for the same account even if another signs in
        // between them.
        var account = TrelvanInAppPurchase.GetAccountCompactProxy().GetTrelvanId();
        service.LoadItems(account, channelName, (error, inApp, subs) =>
        {
            if (inApp == null || subs == null)
            {
                done(error, null);
                return;
            }
            service.RequestLimitState(account, configuration.GameId, 0, false, 0, false,
                (outcome, limits) => done(outcome, limits == null ? null : new(subs, inApp, BitsOf(limits))));
        });
    }

    /// <summary>
    /// Joins the limitations that are in force with a bitwise or, leaving out entries marked Both.
    /// An empty list gives 0, and a limitation that occurs twice sets its bits once.
    /// </summary>
    private static int BitsOf(List<TrelvanPaymentLimitStateResult> limits) => limits
        .Where(limit => limit.IsLimit() && limit.GetLimitation() != TrelvanPaymentPurchaseLimitation.Both)
        .Aggregate(0, (bits, limit) => bits | (int)limit.GetLimitation());

    public sealed class Result(List<TrelvanGameItem> gameSubsItems, List<TrelvanGameItem> gameInAppItems, int purchaseLimit)
    {
        public List<TrelvanGameItem> GetTrelvanGameSubItems() => gameSubsItems;

        public List<TrelvanGameItem> GetTrelvanGameItems() => gameInAppItems;

        /// <summary>Bits of <see cref="TrelvanPaymentPurchaseLimitation"/>.</summary>
        public int GetPurchaseLimit() => purchaseLimit;
    }
}
