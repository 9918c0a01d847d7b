/*
 * Collects a score and a text from the player. Each star press goes to SetRate, which stores the
 * score and redraws the stars; the confirm button runs confirmAction, which takes no arguments, so
 * its owner reads rate and GetContent.
 */
using Hushery.Engine;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Rating;

public delegate void TrelvanStandardNegativeSubmitAction();

/// <summary>The feedback form: five stars and a text box. It stays open when it is sent.</summary>
public sealed class TrelvanStandardNegativeSubmitRatingBehaviour() : RatingDialog("AppRatingStandardNegativeSubmitDialog",
    "AppRating_Standard_Negative_Submit_Dialog_Enter", "AppRating_Standard_Negative_Submit_Dialog_Exit")
{
    private static readonly int[] Scores = [1, 2, 3, 4, 5];

    public TrelvanStandardNegativeSubmitAction? confirmAction;

    /// <summary>1 to 5; 0 until a star is pressed.</summary>
    public int rate { get; private set; }

    private InputField? Input => Parts.Find<InputField>(NameOf("TextView"));

    public string GetContent() => Input?.Text ?? "";

    /// <summary>
    /// A button that is none of the five stars falls back to the present rate and changes nothing.
    /// </summary>
    public void RatingButtonPress(Button button) => SetRate(Scores.FirstOrDefault(score => Parts.Find<Button>(Star(score)) == button, rate));

    protected override void SetUp()
    {
        Fill("Title", "AppRating_Feedback");
        Fill("Info", "AppRating_Feedback_Score");
        Fill("TextView.Hint", "AppRating_Feedback_Hint");
        Fill("Confirm.Text", "AppRating_Feedback_Confirm");
        Wire(NameOf("Confirm"), () => confirmAction?.Invoke());
        foreach (var score in Scores) Wire(Star(score), () => SetRate(score));
        // Clears the score of an earlier showing. It comes before the check for the text box, so
        // the stars are reset even without one.
        SetRate(0);

        if (Input is not { } input) return;
        input.Text = "";
        if (TrelvanCustomizedText.FontFor(Texts.CurrentLanguage()) is { } font) input.Label?.Font = font;
    }

    private string Star(int score) => NameOf("Rating" + score);

    private void SetRate(int value)
    {
        rate = value;
        // These names are used to look up the sprites, so their spelling must stay as it is.
        var (normal, highlighted) = Style switch
        {
            MagicBlue => ("star_nomal_magic_blue", "star_hightlight_magic_blue"),
            "Normal" => ("empty_rate", "rate"),
            _ => ("apprating_star_nomal_yellow_g", "apprating_star_hightlight_yellow_g"),
        };
        // With a rate of 3, stars 1 to 3 are highlighted and 4 and 5 are normal; at 0 all five are
        // normal.
        foreach (var score in Scores) Parts.SetSprite(Star(score), "AppRating/" + (score <= rate ? highlighted : normal));
    }
}
