/*
 * Offers a button that runs confirmAction and one that only closes; both start the exit.
 */
namespace Trelvan.SDK.Modules.Rating;

public delegate void TrelvanMinimizedRatingAction();

/// <summary>Asks the player to rate the app in its store.</summary>
public sealed class TrelvanMinimizedRatingBehaviour()
    : RatingDialog("AppRatingMinimizedDialog", "AppRating_Minimized_Dialog_Enter", "AppRating_Minimized_Dialog_Exit")
{
    public TrelvanMinimizedRatingAction? confirmAction;

    public string? AppStoreName { get; set; }

    protected override void SetUp()
    {
        // AppStoreName is read here, so it must be set before Show. A null name simply removes the
        // "{0}" from the text.
        if (i18n != null) SetText(NameOf("Text"), i18n.GetString("Goto_Market_Tip").Replace("{0}", AppStoreName));
        Fill("Confirm.Text", "Rate");
        Fill("Cancel.Text", "Rate_Later");
        WireExit("Confirm", () => confirmAction?.Invoke());
        WireExit("Cancel");
    }
}
