using Hushery.Engine;

namespace Hushery.Game.Tests.Integration;

// What a player sees of a purchase.
internal sealed partial class RunningClient
{
    public static bool IsMasked => Shown<NetLoadingForm>().Any(form => form.mask.ActiveSelf);

    /// <summary>The balances that the client holds.</summary>
    public static LocalServices.Amounts Balances =>
        new(UserDataManager.Instance.UserData.KeyNum, UserDataManager.Instance.UserData.DiamondNum, UserDataManager.Instance.UserData.LeafNum);

    /// <summary>Lets much time pass cheaply: a long frame for each second, and frames of no length for the answers, which come one a frame.</summary>
    public void Pass(int seconds)
    {
        for (var second = 0; second < seconds; second++)
        {
            Step(1);
            LetAnswersCome();
        }
    }

    /// <summary>Steps until nothing has been asked of the store or the services for a few frames. No time passes.</summary>
    public void LetAnswersCome()
    {
        const int QuietFrames = 4;
        for (var quiet = 0; quiet < QuietFrames; quiet++)
        {
            var (request, answers) = (Services.Requests.LastOrDefault(), NativeBridge.Answers);
            Step(0.0001f);
            if (IsReplyComing || answers != NativeBridge.Answers || request != Services.Requests.LastOrDefault())
                quiet = -1;
        }
    }
}
