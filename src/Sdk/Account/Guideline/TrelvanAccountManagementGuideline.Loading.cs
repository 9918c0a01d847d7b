using Hushery.Engine;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Compliance;

namespace Trelvan.SDK.Modules.Account;

public delegate void TrelvanLoadUserProfileDelegate(TrelvanError error, TrelvanUserProfile? userProfile);

// How the profile is loaded: the bindings, then in mainland China the real-name state.
public sealed partial class TrelvanAccountManagementGuideline
{
    /// <summary>Answers once, for the account that is signed in by then. Bindings that are known are not asked for again.</summary>
    public void LoadUser(TrelvanLoadUserProfileDelegate? loadUserProfileDelegate)
    {
        void Answer(TrelvanError error, TrelvanUserProfile? profile) => GameCall.Run(() => loadUserProfileDelegate?.Invoke(error, profile));

        if (userProfile?.GetBindingProfiles() != null) RequestRealNameVerificationStateIfNeed(userProfile, Answer);
        else RequestBindingProfile(Answer);
    }

    private static bool HasBeenReplaced(TrelvanSession? session) => session is { IsCurrent: false };

    private void RequestBindingProfile(TrelvanLoadUserProfileDelegate answer)
    {
        if (TrelvanSession.currentSession is not { } current || proxy.GetTrelvanSession() is not { } session)
        {
            answer(TrelvanError.Instantiated("111501", "10", 1001), null);
            return;
        }

        var profile = userProfile = new TrelvanUserProfile();
        profile.SetTrelvanId(current.GetTrelvanId());
        profile.SetLoginType(current.GetLoginType());
        var types = string.Join(',', proxy.GetSupportedLoginTypes().Select(TrelvanLoginTypeHelper.GetLoginTypeName));
        UniformLogger.Info(Tag, "Asking for the bindings of: " + types);
        session.RequestBindingProfile(types, (error, records) =>
        {
            if (HasBeenReplaced(current)) RequestBindingProfile(answer);
            else if (error.IsOccurred()) answer(error, null);
            else RequestBindingProfileFinished(profile, records ?? [], answer);
        });
    }

    private void RequestBindingProfileFinished(TrelvanUserProfile profile, List<string> records, TrelvanLoadUserProfileDelegate answer)
    {
        try
        {
            profile.SetBindingProfiles([.. records.Select(record => TrelvanUserBindingProfile.FromRecord(Json.ParseObject(record)))]);
        }
        catch (Exception e)
        {
            Log.Error("An account's binding can't be read: " + e.GetType().Name);
            answer(TrelvanError.Instantiated("111505", "10", 5001), null);
            return;
        }

        userProfile = profile;
        if (records.Count == 0) answer(TrelvanError.NoneError(), profile);
        else RequestRealNameVerificationStateIfNeed(profile, answer);
    }

    private void RequestRealNameVerificationStateIfNeed(TrelvanUserProfile profile, TrelvanLoadUserProfileDelegate answer)
    {
        if (!configuration.InMainlandChina)
        {
            answer(TrelvanError.NoneError(), profile);
            return;
        }

        var session = TrelvanSession.currentSession;
        new TrelvanRealNameVerification(null, null).RequestState(new RealNameVerificationImpl((error, result) =>
        {
            if (HasBeenReplaced(session))
            {
                RequestBindingProfile(answer);
                return;
            }
            if (result != null) profile.SetRealNameVerificationState(result.State);
            answer(error, profile);
        }));
    }

    // A kept answer is as good as a fresh one.
    private sealed class RealNameVerificationImpl(Action<TrelvanError, TrelvanRealNameVerificationResult?> finished) : RealNameVerificationListener
    {
        public void OnSuccess(TrelvanRealNameVerificationResult result) => finished(TrelvanError.NoneError(), result);

        public void OnFailed(TrelvanError error, TrelvanRealNameVerificationResultBackup? backup) =>
            finished(backup == null ? error : TrelvanError.NoneError(), backup?.RealNameVerificationResult);
    }
}
