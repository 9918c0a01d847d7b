/*
 * Takes one purchase through acknowledge, a new query of the store, the gateway's notify and,
 * where it applies, the consume. Start runs when OrderProgress gives the order its turn; from
 * there each answer comes back in a callback that enters the next step through Step. A commit
 * lives as long as it is in task.running: once End has taken it out, late answers start no step
 * and reach no listener. The endings report first and then call End, which passes the turn to the
 * next commit of the same order.
 */
using Hushery.Engine;
using Trelvan.SDK.Foundation;
using static Trelvan.SDK.Modules.Payment.TrelvanIAPTransactionHandleType;

namespace Trelvan.SDK.Modules.Payment;

public sealed partial class IAPPurchaseProcessTask
{
    /// <summary>The steps of one purchase. The store is told to consume only what the gateway has accepted.</summary>
    private sealed class Commit(IAPPurchaseProcessTask task, TrelvanIAPPurchase purchase, IAPTransactionStateListener listener)
    {
        /// <summary>
        /// Looked up once, from the purchase as it was handed in, so End releases the same turn
        /// that Execute took, even after ReadAnew has replaced the purchase.
        /// </summary>
        private readonly OrderProgress progress = OrderProgress.Of(purchase);

        /// <summary>
        /// Asked for at each use and not kept, so steps of one commit can see different accounts if
        /// the player switches meanwhile.
        /// </summary>
        private static string CurrentAccount => TrelvanInAppPurchase.GetAccountCompactProxy().GetTrelvanId();

        public void Start()
        {
            // Has to come first: Step and EndWith do nothing for a commit that is not in this
            // list.
            task.running.Add(this);
            UniformLogger.Info(Tag, (purchase.IsSubscription ? "SubmitSubItem " : "SubmitInAppItem ") + purchase);
            // A commit whose turn comes after Destory tells its listener nothing, but still has to
            // pass the turn on. An order that an earlier commit has consumed ends as a failure
            // without asking the store.
            if (task.isDestroyed) End();
            else Step(progress.IsConsumed ? Fail : Acknowledge, Fail);
        }

        public void End()
        {
            // Remove is true only the first time, so the turn is passed on once. A listener that
            // destroys the task during a report ends the commit here, and the End that follows in
            // EndWith does nothing.
            if (task.running.Remove(this)) progress.EndTurn();
        }

        private void Acknowledge()
        {
            var payload = IAPPayload.ForStore(task.configuration, CurrentAccount, task.payload, purchase.IsSubscription);
            task.acknowledgement.Acknowledge(purchase, payload, isSuccess =>
            {
                Note("acknowledge", isSuccess);
                Step(isSuccess ? ReadAnew : Fail, Fail);
            });
        }

        // A purchase that was pending may be paid by now, with another receipt.
        private void ReadAnew() => task.querier.Query((_, owned) => Step(() =>
        {
            // No list at all and a list without this order end alike, as a failure.
            if (FindIn(owned) is not { } fresh)
            {
                Fail();
                return;
            }
            // Replaces the captured parameter, so all later steps and reports use the fresh
            // receipt and signature.
            purchase = fresh;
            // A pending purchase ends through the success callback, without notify or consume, and
            // progress.Accepted stays as it was.
            if (purchase.IsPending()) EndWith(() => listener.OnCommitGatewaySuccess(Processor, purchase, null, TrelvanPaymentDeliveryState.PendingDeliver));
            else if (purchase.IsSubscription) NotifySubscription();
            else NotifyInAppItem();
        }, Fail));

        private void NotifyInAppItem()
        {
            // What was saved with the purchase goes before what holds now, field by field. Filled
            // makes an empty text fall back like a missing one, but the server id falls back only
            // on null: a saved buyer with an empty TrelvanId and ServerId 0 is sent with the
            // current account and server 0.
            var buyer = task.storage.BuyerOf(purchase);
            var player = task.payload ?? TrelvanPaymentPayload.OfCurrentPlayer(task.configuration);
            task.notifyService.NotifyInAppItem(
                purchase,
                Filled(buyer?.TrelvanId) ?? CurrentAccount,
                Filled(buyer?.GameId) ?? task.configuration.GameId,
                buyer?.ServerId ?? player.GetServerId(),
                Filled(buyer?.CharId) ?? player.GetCharId(),
                PayloadOf(buyer),
                (isSuccess, state, _) =>
                {
                    Note("commit gateway", isSuccess);
                    Step(isSuccess ? () => Accept(null, state, isToConsume: true) : Fail, Fail);
                });
        }

        private void NotifySubscription()
        {
            // Of the saved buyer only the payload is used here; the account is the current one.
            var request = new SubscriptionSubmitParam(
                CurrentAccount, "", task.configuration.GameId, purchase.GetOriginalJson(), purchase.GetSignature(), purchase.GetOrderId(),
                PayloadOf(task.storage.BuyerOf(purchase)));
            task.subscriptions.NotifySubscription(request, (error, result, _) => Step(() =>
            {
                var isSuccess = error.IsNone() && result.IsSuccess();
                var isKnown = error.GetBaseErrorCode() == PaymentErrors.CommittedBefore;
                // The scheduler reads this flag to skip a subscription the gateway already has. A
                // failure writes false, so the next tick that meets it commits it again.
                task.storage.SetFlag(IAPStorage.FlagOf(purchase), isSuccess || isKnown);
                Note("commit gateway", isSuccess);
                // The gateway's answer carries no delivery state here, so success counts as
                // Delivered. Only with the IOS payment type does a subscription go on to the
                // consume.
                if (isSuccess) Accept(result.TrelvanID, TrelvanPaymentDeliveryState.Delivered, isToConsume: task.paymentType == TrelvanPaymentType.IOS);
                else if (isKnown) EndWith(listener.OnSubItemHasCommitted);
                else Fail();
            }, Fail));
        }

        private void Accept(string? trelvanId, TrelvanPaymentDeliveryState state, bool isToConsume)
        {
            progress.Accepted = state;
            // If the listener destroys the task inside this call, Step below finds the commit
            // ended and no consume starts.
            GameCall.Run(() => listener.OnCommitGatewaySuccess(Processor, purchase, trelvanId, state));
            if (isToConsume) Step(Consume, () => EndConsume(false));
            else End();
        }

        /// <summary>
        /// A consume that reports an error still counts as done if a query without error returns a
        /// list that lacks the order. If the order is still listed, or the query fails or brings no
        /// list, the consume has failed.
        /// </summary>
        private void Consume() => task.consumer.Consume(purchase, "", (_, isSuccess) => Step(() =>
        {
            // Where only the answer was lost, the order must not go back to the queue: there it would swallow the next tap on its pack.
            if (isSuccess) EndConsume(true);
            else task.querier.Query((error, owned) => EndConsume(error.IsNone() && owned != null && FindIn(owned) == null));
        }, () => EndConsume(false)));

        private void EndConsume(bool isSuccess)
        {
            Note("Consume", isSuccess);
            // Once true it stays true. Later commits of the order see it in Start, and the
            // scheduler drops the order from its queue.
            progress.IsConsumed |= isSuccess;
            if (isSuccess) EndWith(() => listener.OnConsumeSuccess(Unspecified, purchase));
            else EndWith(() => listener.OnConsumeFail(Unspecified, purchase));
        }

        /// <summary>
        /// The type is left Unspecified; the processor and the scheduler each put their own in its
        /// place.
        /// </summary>
        private void Fail() => EndWith(() => listener.OnCommitGatewayFail(Unspecified, purchase));

        private void EndWith(Action report)
        {
            // The report comes before End, so the listener hears this outcome before the next
            // commit of the order starts.
            if (task.running.Contains(this)) GameCall.Run(report);
            End();
        }

        /// <summary>Goes on, unless the commit has ended meanwhile.</summary>
        private void Step(Action step, Action onFault)
        {
            if (!task.running.Contains(this)) return;
            try
            {
                step();
            }
            catch (Exception e)
            {
                Log.Exception(e, "A step failed for " + purchase);
                // A step that throws must still reach an ending, or the order's turn would never
                // be passed on.
                onFault();
            }
        }

        /// <summary>
        /// Compares the order id alone, so a purchase that came back with another receipt is still
        /// found. A null list gives null.
        /// </summary>
        private TrelvanIAPPurchase? FindIn(List<TrelvanIAPPurchase>? owned) => owned?.Find(x => x.GetOrderId() == purchase.GetOrderId());

        private string PayloadOf(PurchaseInfoCache? buyer) => Filled(buyer?.Payload) ?? IAPPayload.ForItem(task.configuration, CurrentAccount, task.payload);

        private void Note(string step, bool isSuccess) => UniformLogger.Info(Tag, $"{purchase.GetSku()} {step} {(isSuccess ? "successfully" : "fail")}!");

        /// <summary>
        /// Turns an empty text into null, so that the ?? at the callers falls back.
        /// </summary>
        private static string? Filled(string? text) => string.IsNullOrEmpty(text) ? null : text;
    }
}
