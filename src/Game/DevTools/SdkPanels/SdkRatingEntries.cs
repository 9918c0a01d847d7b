/*
 * Walks through the SDK's rating dialogs in two flows, standard and minimized. The standard flow
 * asks the module for a review; StandardListener receives the rating object, which is then handed
 * from dialog to dialog: Ask leads to Praise or OfferFeedback, and the latter through a form to
 * Send. The minimized flow looks up the default store and offers to open it. Each dialog gets its
 * actions before Show.
 */
using System.Diagnostics;
using Hushery.Engine;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.AppConf;
using Trelvan.SDK.Modules.Rating;
using static SdkPanelHost;

/// <summary>Chains the SDK's rating dialogs, whichever mode the application configuration names.</summary>
[ScriptVisible]
public static class SdkRatingEntries
{
    private const string FeedbackType = "1";

    // The registry's module would refuse the standard flow in every other mode.
    private static TrelvanAppRating Module => new(new TrelvanAppRatingStatus(TrelvanAppRatingMode.Standard), DrovikInstance.Get().Configuration, null);

    public static void Standard() => Run(() =>
    {
        Wait();
        Module.RequestReview(new StandardListener());
    });

    public static void Minimized() => Run(() =>
    {
        Wait();
        // The store's name and its opening both come from this answer, so the dialog can't be
        // built before it.
        Module.GetDefaultDistributorAppStore((error, store) =>
        {
            if (!Succeeded(error))
                return;
            var dialog = Open<TrelvanMinimizedRatingBehaviour>("Rating/Minimized");
            dialog.AppStoreName = store!.Name;
            dialog.confirmAction = () =>
            {
                store.OpenStore();
                TellStoreOpened();
            };
            dialog.Show();
        });
    });

    private static void Ask(TrelvanStandardAppRating rating)
    {
        var dialog = Open<TrelvanStandardRatingBehaviour>("Rating/Standard");
        dialog.likeAction = () => Praise(rating);
        dialog.unlikeAction = () => OfferFeedback(rating);
        dialog.Show();
    }

    private static void Praise(TrelvanStandardAppRating rating)
    {
        var dialog = Open<TrelvanStandardPraiseRatingBehaviour>("Rating/Praise");
        // The callback's argument is ignored, so the toast follows whatever Like reports.
        dialog.confirmAction = () => rating.Like(_ => TellStoreOpened());
        dialog.Show();
    }

    private static void OfferFeedback(TrelvanStandardAppRating rating)
    {
        var dialog = Open<TrelvanStandardNegativeRatingBehaviour>("Rating/Negative");
        dialog.confirmAction = () =>
        {
            var form = Open<TrelvanStandardNegativeSubmitRatingBehaviour>("Rating/Feedback");
            // The form is captured, not its values: Send reads the rate and the text at the moment
            // of confirming.
            form.confirmAction = () => Send(rating, form);
            form.Show();
        };
        dialog.Show();
    }

    private static void Send(TrelvanStandardAppRating rating, TrelvanStandardNegativeSubmitRatingBehaviour form)
    {
        // Covers what is thrown while the feedback is built or handed over. The callback would
        // then not end the wait, so the catch hides the loading dialog itself.
        try
        {
            Wait();
            rating.Feedback(new TrelvanAppRatingFeedback(form.rate, FeedbackType, form.GetContent()), error =>
            {
                // A failed request leaves the form open with its text, ready for another try.
                if (!Succeeded(error))
                    return;
                form.Close();
                Open<TrelvanStandardNegativeSubmitSuccessBehaviour>("Rating/Thanks").Show();
            });
        }
        catch (ArgumentException)
        {
            TrelvanCommonLoadingDialog.HideDialog();
            Toast("Feedback needs a text and an account");
        }
    }

    private static void TellStoreOpened() => Toast("The store page was opened");

    private sealed class StandardListener : ITrelvanRequestReviewListener
    {
        public void OnStandardModeEnabled(TrelvanStandardAppRating rating)
        {
            // This answer carries no error to pass to Succeeded, so the wait is ended by hand
            // before the first dialog opens.
            TrelvanCommonLoadingDialog.HideDialog();
            Ask(rating);
        }

        /// <summary>
        /// Called for its effects, ending the wait and toasting the code; the returned bool has no
        /// use here.
        /// </summary>
        public void OnError(TrelvanError error) => Succeeded(error);

        /// <summary>
        /// Module is built with a Standard status, so this mode and the disabled one are treated as
        /// impossible and throw.
        /// </summary>
        public void OnMinimizedModeEnabled(TrelvanMinimizedAppRating rating) => throw new UnreachableException();

        public void OnDisabled(TrelvanAppRatingStatus status) => throw new UnreachableException();
    }
}
