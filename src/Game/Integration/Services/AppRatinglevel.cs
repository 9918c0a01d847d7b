using Hushery.Engine;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.AppConf;
using Trelvan.SDK.Modules.Rating;

/// <summary>Carries out the player's answer to the question whether they like the app. The scripts hear that a step has ended, not how.</summary>
[ScriptVisible]
public class AppRatinglevel : Singleton<AppRatinglevel>
{
    private const int Likes = 1, HasFeedback = 2;
    private const string FeedbackType = "1";

    public int _like;
    public string? _content = "";
    public string? _score = "";

    private TrelvanAppRating appRating = null!;
    private TrelvanStandardAppRating? _starndardAppRating;

    protected override void Init()
    {
        appRating = DrovikInstance.Get().GetPreparedAppRating();
        Log.Error("App rating is initialised: " + appRating);
    }

    /// <param name="like">1 leads to the store, 2 sends the feedback. The minimized mode ignores it.</param>
    public void RequestRating(int like, string? content, string? score)
    {
        (_like, _content, _score) = (like, content, score);
        appRating.RequestReview(new AppRatingRequestReviewDemoListener
        {
            onStarndardModeEnabled = OnStarndardModeEnabledImpl,
            onMinimizedModeEnabled = OnMinimizedModeEnabledImpl,
            onDisabled = OnDisabledImpl,
            onError = OnErrorImpl,
        });
    }

    public void EnterLike() => _starndardAppRating?.Like(error => Log.Info("The store was opened: " + error.GetCode()));

    public void feedBack(string? content, string? score) => SendFeedback(content, score, null);

    public bool IsValidScore(string? score) => score is [>= '0' and <= '5'];

    public void OnStarndardModeEnabledImpl(TrelvanStandardAppRating rating)
    {
        _starndardAppRating = rating;
        if (_like == Likes)
            rating.Like(_ => LuaManager.Instance?.Execute("GameHelper.SetTrelvanPlatformComplet()"));
        else if (_like == HasFeedback)
            SendFeedback(_content, _score, _ => LuaManager.Instance?.Execute("GameHelper.SetFeedbackSend()"));
    }

    public void OnMinimizedModeEnabledImpl(TrelvanMinimizedAppRating rating) => rating.GoRating(error =>
    {
        if (error.IsOccurred())
            Log.Info("The rating was cancelled: " + error.GetReadableUniqueCode());
        UITipsMgr.Open()?.PopupTips(error.IsNone() ? "Successfully entered Rating！" : "[QA AppRating] User Cancel。", false, 0);
    });

    public void OnDisabledImpl(TrelvanAppRatingStatus status) => Log.Info("Rating is switched off.");

    public void OnErrorImpl(TrelvanError error) => Log.Warning("The app can't be rated: " + error.GetReadableUniqueCode());

    private void SendFeedback(string? content, string? score, TrelvanFeedbackResultDelegate? answer)
    {
        if (!IsValidScore(score))
        {
            Log.Warning("No feedback was sent: the score must be an integer from 0 to 5.");
            return;
        }
        try
        {
            _starndardAppRating?.Feedback(new TrelvanAppRatingFeedback(score![0] - '0', FeedbackType, content), answer);
        }
        catch (ArgumentException)
        {
            Log.Warning("No feedback was sent: it needs a text and an account.");
        }
    }
}
