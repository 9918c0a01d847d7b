/*
 * Turns the account's profile into text entries of UserInfo and finishes a binding that waits for
 * it. TakeProfile writes the identity, the safety and two entries for each channel, while
 * OnGuestBindState adds the guest's entries from a separate answer. OnLoadUserSuccess then calls
 * bindCallBack once if bindSuccess was set.
 */
using Helper.Account;
using Hushery.Engine;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;

// What the account's profile tells the script layer.
public partial class TrelvanSDKManager
{
    private const string BoundHereText = "426", BoundElsewhereText = "427";

    /// <summary>
    /// Each name is the start of two keys in UserInfo: "FB" gives "FBIsBind" and "FBBindInfo".
    /// Changing a name changes the keys that readers must ask for.
    /// </summary>
    private static readonly (string Name, TrelvanLoginType Type)[] channels =
    [
        ("GameCenter", TrelvanLoginType.GameCenter), ("Apple", TrelvanLoginType.Apple), ("Google", TrelvanLoginType.GooglePlus),
        ("FB", TrelvanLoginType.Facebook), ("Trelvan", TrelvanLoginType.TrelvanAccount),
    ];

    /// <summary>Loads the profile for a screen that misses it, and tells whether <see cref="UserInfo"/> is whole now.</summary>
    public void LoadProfile(Action<bool> ended) => Accounts.LoadUser(new OnLoadUserListener(OnLoadUserSuccess, _ => ended(false), state =>
    {
        // The profile alone does not end the loading. Success is told only after the guest's
        // state, when both groups of entries have been written.
        OnGuestBindState(state);
        ended(true);
    }));

    public void OnLoadUserSuccess(TrelvanUserProfile profile)
    {
        TakeProfile(profile);
        if (!bindSuccess)
            return;

        // Flag and callback are cleared before the call, so that a callback which starts another
        // binding does not lose its new state, and a later profile does not call it again.
        bindSuccess = false;
        var callback = bindCallBack;
        bindCallBack = null;
        callback?.Call();
    }

    public void OnLoadUserFailed(TrelvanError error)
    {
        Log.Warning("用户信息加载失败:errorCode=" + error.GetCode());
        AccountTexts.Toast(AccountTexts.ProfileFailed);
    }

    public void OnGuestBindState(GuestBindState state)
    {
        // An undefined value leaves the earlier guest entries as they are.
        if (!Enum.IsDefined(state))
            return;

        // BIND_CURRENT_DEVICE gives "1" and "426", and NONE gives "0" and null.
        UserInfo["GuestIsBind"] = state == GuestBindState.NONE ? "0" : "1";
        UserInfo["GuestBindInfo"] = state switch
        {
            GuestBindState.BIND_CURRENT_DEVICE => BoundHereText,
            GuestBindState.BIND_NO_CURRENT_DEVICE => BoundElsewhereText,
            _ => null,
        };
    }

    public void OnBindInfo(TrelvanLoginType loginType, TrelvanUserBindingProfile binding) => Log.Info("Bound: " + loginType);

    public void OnUnbound(TrelvanLoginType loginType) => Log.Info("Not bound: " + loginType);

    public void OnLoadAccountSafetySuccess(TrelvanUserProfile profile)
    {
        // Takes the same path as an ordinary load, so it can also complete a waiting binding. The
        // flow is posted afterwards, when UserInfo already holds the new "isAccountSafe".
        OnLoadUserSuccess(profile);
        PostFlow(FlowType.TASK_ACCOUNT_SAFE_LV);
    }

    public void OnLoadAccountSafetyFailed(TrelvanError error) => Log.Error("The account's safety can't be told. errorCode=" + error.GetCode());

    private void TakeProfile(TrelvanUserProfile profile)
    {
        UserInfo["TrelvanID"] = profile.GetTrelvanId();
        UserInfo["LoginType"] = AccountUtil.GetLoginTypeValue(profile.GetLoginType());
        UserInfo["isAccountSafe"] = Accounts.IsAccountSafety(profile) ? "1" : "0";
        foreach (var (name, type) in channels)
        {
            var binding = Accounts.GetBindMessage(profile.GetBindingProfiles(), type);
            // Both entries are written even without a binding, as "0" and null, so an earlier
            // account's or binding's values do not remain.
            UserInfo[name + "IsBind"] = binding == null ? "0" : "1";
            UserInfo[name + "BindInfo"] = binding?.GetDisplayName();
        }
    }
}
