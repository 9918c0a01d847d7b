namespace Trelvan.SDK.Modules.Rating;

/// <summary>Invites a player who likes the app to its store page.</summary>
public sealed class TrelvanStandardPraiseRatingBehaviour()
    : RatingDialog("AppRatingStandardPraiseDialog", "AppRating_Standard_Praise_Dialog_Enter", "AppRating_Standard_Praise_Dialog_Exit")
{
    public Action? confirmAction;

    protected override void SetUp()
    {
        Fill("Text", "AppRating_Rate_Tip");
        Fill("Confirm.Text", "AppRating_Rate");
        WireExit("Confirm", () => confirmAction?.Invoke());
    }
}
