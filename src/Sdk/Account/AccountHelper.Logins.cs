using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Account.Helper;

// From a credential to the scene that checks it and logs in with it.
public static partial class AccountHelper
{
    /// <summary>The check has ended, whatever follows.</summary>
    public delegate void OnCheckedWhenSwitch();

    public delegate void OnSwitchFail(TrelvanError error);

    /// <summary>The credential has no account; the scene can make one.</summary>
    public delegate void OnUnbindWhenSwitch(ITrelvanUniformLoginScene loginScene, TrelvanThirdPartyAuthorizationProfile? loginProfile);

    public delegate void OnHasLoginedWhenSwitch();

    /// <summary>The credential leads to another account, or to this one by another login type; the scene can log in.</summary>
    public delegate void OnDiffWhenSwitch(ITrelvanUniformLoginScene loginScene, TrelvanThirdPartyAuthorizationProfile? loginProfile, string? willLoginTrelvanID);

    /// <summary>Checks a credential and sorts the outcome. For the current account with an expired session nothing follows the check.</summary>
    public static void SwitchLogin(TrelvanLoginType loginType, TrelvanThirdPartyAuthorizationProfile? loginProfile, TrelvanUserProfile userProfile,
        OnCheckedWhenSwitch onCheckedWhenSwitch, OnSwitchFail onSwitchFail, OnUnbindWhenSwitch onUnbindWhenSwitch,
        OnHasLoginedWhenSwitch onHasLoginedWhenSwitch, OnDiffWhenSwitch onDiffWhenSwitch)
    {
        var scene = NewScene(loginType);
        scene.CheckCandidate(loginProfile, (error, profile, result) =>
        {
            onCheckedWhenSwitch();
            if (error.IsOccurred()) onSwitchFail(error);
            else if (!result!.HasBound) onUnbindWhenSwitch(scene, profile);
            else
            {
                var operation = CheckCandidateResult(result.TrelvanID, loginType, userProfile);
                if (operation == SwitchOperationType.SameAsCurrent) onHasLoginedWhenSwitch();
                else if (operation != SwitchOperationType.Unknow) onDiffWhenSwitch(scene, profile, result.TrelvanID);
            }
        });
    }

    internal static ITrelvanUniformLoginScene NewScene(TrelvanLoginType loginType)
    {
        var scenes = ModulesManager.ShareInstance().GetAccountManagementGuideline().GetUniformLoginScene();
        return loginType switch
        {
            TrelvanLoginType.Guest => scenes.NewLoginSceneGuset(),
            TrelvanLoginType.TrelvanAccount => scenes.NewLoginSceneTrelvanAccount(
                TrelvanConfigurationManager.SharedInstance().GetConfiguration().InComplianceReview(), TrelvanAccountLoginBehavior.Browser),
            TrelvanLoginType.Apple => scenes.NewLoginSceneApple(),
            _ => scenes.NewLoginSceneThirdparty(),
        };
    }
}
