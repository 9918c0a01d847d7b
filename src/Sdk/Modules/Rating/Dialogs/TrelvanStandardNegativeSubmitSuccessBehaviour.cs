/*
 * Shows a closing message after feedback; its confirm button starts the exit and runs no action,
 * so there is no callback to set.
 */
namespace Trelvan.SDK.Modules.Rating;

/// <summary>Thanks the player for a feedback.</summary>
public sealed class TrelvanStandardNegativeSubmitSuccessBehaviour() : RatingDialog("AppRatingStandardNegativeSubmitSuccessDialog",
    "AppRating_Standard_Negative_Submit_Success_Dialog_Enter", "AppRating_Standard_Negative_Submit_Success_Dialog_Exit")
{
    protected override void SetUp()
    {
        Fill("Text", "AppRating_Feedback_Success_Tip");
        Fill("Confirm.Text", "AppRating_Feedback_Success_Close");
        WireExit("Confirm");
    }
}
