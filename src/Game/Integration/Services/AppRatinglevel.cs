/*
 * Turns a like, a text and a score into a request to the SDK's rating module, whose reply picks
 * the mode. In standard mode the answer 1 calls Like, and 2 goes through SendFeedback, which
 * checks the score before it hands anything to the SDK. In minimized mode GoRating is called
 * whatever the answer, and a disabled or failed request is just logged. RequestRating must fill
 * the answer fields before OnStarndardModeEnabledImpl runs, as that method reads them from there.
 */
using Hushery.Engine;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.AppConf;
using Trelvan.SDK.Modules.Rating;

/// <summary>Carries out the player's answer to the question whether they like the app. GameHelper hears that a step has ended, not how.</summary>
[HotPatchable]
public class AppRatinglevel : Singleton<AppRatinglevel>
{
    private const int Likes = 1, HasFeedback = 2;
    private const string FeedbackType = "1";

    /// <summary>
    /// The answer of the request handled last. OnStarndardModeEnabledImpl takes it from these
    /// fields, not from parameters.
    /// </summary>
    public int _like;
    public string? _content = "";
    public string? _score = "";

    private TrelvanAppRating appRating = null!;
    /// <summary>
    /// Null until standard mode has been granted; EnterLike does nothing before that.
    /// </summary>
    private TrelvanStandardAppRating? _starndardAppRating;

    protected override void Init()
    {
        appRating = DrovikInstance.Get().GetPreparedAppRating();
        Log.Error("App rating is initialised: " + appRating);
    }

    /// <param name="like">1 leads to the store, 2 sends the feedback. The minimized mode ignores it.</param>
    /// <param name="feedbackEnded">Hears whether the feedback has arrived.</param>
    public void RequestRating(int like, string? content, string? score, Action<bool>? feedbackEnded = null)
    {
        (_like, _content, _score) = (like, content, score);
        appRating.RequestReview(new AppRatingRequestReviewDemoListener
        {
            onStarndardModeEnabled = rating =>
            {
                // Another request may have begun meanwhile.
                (_like, _content, _score) = (like, content, score);
                OnStarndardModeEnabledImpl(rating, feedbackEnded);
            },
            onMinimizedModeEnabled = rating =>
            {
                OnMinimizedModeEnabledImpl(rating);
                // No feedback is sent in this mode, so the caller hears false at once, without
                // waiting for GoRating to answer.
                feedbackEnded?.Invoke(false);
            },
            onDisabled = status =>
            {
                OnDisabledImpl(status);
                feedbackEnded?.Invoke(false);
            },
            onError = error =>
            {
                OnErrorImpl(error);
                feedbackEnded?.Invoke(false);
            },
        });
    }

    public void EnterLike() => _starndardAppRating?.Like(error => Log.Info("The store was opened: " + error.GetCode()));

    public void feedBack(string? content, string? score) => SendFeedback(content, score, null);

    /// <summary>
    /// The pattern wants exactly one character from '0' to '5': "4" passes, while null, "", "10"
    /// and "-1" fail.
    /// </summary>
    public bool IsValidScore(string? score) => score is [>= '0' and <= '5'];

    public void OnStarndardModeEnabledImpl(TrelvanStandardAppRating rating, Action<bool>? feedbackEnded = null)
    {
        _starndardAppRating = rating;
        if (_like == Likes)
            rating.Like(_ => LuaManager.Instance?.Execute("GameHelper.SetTrelvanPlatformComplet()"));
        else if (_like == HasFeedback)
        {
            var isOnItsWay = SendFeedback(_content, _score, error =>
            {
                LuaManager.Instance?.Execute("GameHelper.SetFeedbackSend()");
                feedbackEnded?.Invoke(error.IsNone());
            });
            // A score such as "7" is refused before the SDK is called, so the callback above
            // doesn't run and feedbackEnded has to get its false here.
            if (!isOnItsWay)
                feedbackEnded?.Invoke(false);
        }
    }

    public void OnMinimizedModeEnabledImpl(TrelvanMinimizedAppRating rating) => rating.GoRating(error =>
    {
        if (error.IsOccurred())
            Log.Info("The rating was cancelled: " + error.GetReadableUniqueCode());
        UITipsMgr.Open()?.PopupTips(error.IsNone() ? "Successfully entered Rating！" : "[QA AppRating] User Cancel。", false, 0);
    });

    public void OnDisabledImpl(TrelvanAppRatingStatus status) => Log.Info("Rating is switched off.");

    public void OnErrorImpl(TrelvanError error) => Log.Warning("The app can't be rated: " + error.GetReadableUniqueCode());

    /// <summary>Tells whether it is on its way.</summary>
    private bool SendFeedback(string? content, string? score, TrelvanFeedbackResultDelegate? answer)
    {
        if (!IsValidScore(score))
        {
            Log.Warning("No feedback was sent: the score must be an integer from 0 to 5.");
            return false;
        }
        try
        {
            // The check above guarantees a single digit, which makes score! and the subtraction
            // valid: '4' - '0' is 4.
            _starndardAppRating?.Feedback(new TrelvanAppRatingFeedback(score![0] - '0', FeedbackType, content), answer);
            return true;
        }
        catch (ArgumentException)
        {
            Log.Warning("No feedback was sent: it needs a text and an account.");
            return false;
        }
    }
}
