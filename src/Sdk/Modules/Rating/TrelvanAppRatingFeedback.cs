namespace Trelvan.SDK.Modules.Rating;

/// <summary>What a player has to say about the app.</summary>
/// <param name="score">Stars, 0 to 5.</param>
public sealed class TrelvanAppRatingFeedback(int score, string type, string? content)
{
    public int GetScore() => score;

    public string GetTypeVaule() => type;

    public string? GetContent() => content;
}
