/*
 * Shows one confirming button, which starts the exit and then runs confirmAction.
 */
namespace Trelvan.SDK.Modules.Rating;

public delegate void TrelvanStandardNegativeRatingAction();

/// <summary>Invites a player who dislikes the app to say why.</summary>
public sealed class TrelvanStandardNegativeRatingBehaviour()
    : RatingDialog("AppRatingStandardNegativeDialog", "AppRating_Standard_Negative_Dialog_Enter", "AppRating_Standard_Negative_Dialog_Exit")
{
    public TrelvanStandardNegativeRatingAction? confirmAction;

    protected override void SetUp()
    {
        Fill("Text", "AppRating_Feedback_Tip");
        Fill("Confirm.Text", "AppRating_Feedback");
        // The lambda reads the field at the press, so an action set after Show still counts, and
        // none is needed.
        WireExit("Confirm", () => confirmAction?.Invoke());
    }
}
