/*
 * Puts the question with two buttons, each of which starts the exit and then runs its own action.
 * The actions are read at the press, and an unset one is skipped.
 */
namespace Trelvan.SDK.Modules.Rating;

public delegate void TrelvanStandardRatingAction();

/// <summary>Asks whether the player likes the app.</summary>
public sealed class TrelvanStandardRatingBehaviour()
    : RatingDialog("AppRatingStandardDialog", "AppRating_Standard_Dialog_Enter", "App_Rating_Standard_Dialog_Exit")
{
    public TrelvanStandardRatingAction? likeAction, unlikeAction;

    protected override void SetUp()
    {
        Fill("Text", "AppRating_If_Like");
        Fill("Like.Text", "AppRating_Like");
        Fill("Unlike.Text", "AppRating_Unlike");
        WireExit("Like", () => likeAction?.Invoke());
        WireExit("Unlike", () => unlikeAction?.Invoke());
    }
}
