using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Framework;

namespace Trelvan.SDK.Modules.Account;

/// <summary>The requests that log in. A good answer has already made the new current session.</summary>
public sealed class AccountLoginService(TrelvanConfiguration configuration) : AccountService(configuration)
{
    /// <summary>The login that was begun last. It overtakes those before it: their results are dropped, and make no session.</summary>
    private static readonly ProcessWide<IServiceRequestFinishListener?> latest = new(() => null);

    private static readonly AccountOperation
        GuestLogin = new("1102", ErrorCodeMaps.GUEST_LOGIN_CODE_MAP),
        PlatformLogin = new("1104", ErrorCodeMaps.THIRD_PARTY_ACCOUNT_LOGIN_CODE_MAP),
        DeviceCreation = new("1109", ErrorCodeMaps.CREATE_AND_LOGIN_WITH_DEVICE_CODE_MAP),
        PlatformCreation = new("1112", ErrorCodeMaps.CREATE_AND_LOGIN_WITH_THIRDPARTY_CODE_MAP);

    public void LoginAsGuest(TrelvanLoginDelegate? loginDelegate) =>
        Post("/ums/member/access_token/guest", null, Listener(GuestLogin, loginDelegate));

    public void LoginWithThirdPartyAccount(TrelvanThirdPartyAuthorizationProfile profile, TrelvanLoginDelegate? loginDelegate) =>
        Post("/ums/member/access_token/platform", TokenOf(profile), Listener(PlatformLogin, loginDelegate));

    public void CreateAndLoginWithDevice(TrelvanLoginDelegate? loginDelegate) =>
        Post("/ums/member/guest", null, Listener(DeviceCreation, loginDelegate));

    public void CreateAndLoginWithThirdPartyAuthorization(TrelvanThirdPartyAuthorizationProfile profile, TrelvanLoginDelegate? loginDelegate) =>
        Post("/ums/member/platform", TokenOf(profile), Listener(PlatformCreation, loginDelegate));

    private IServiceRequestFinishListener Listener(AccountOperation operation, TrelvanLoginDelegate? loginDelegate)
    {
        if (loginDelegate == null) return Unheard("loginDelegate");
        var login = latest.Value = new AccountListener<TrelvanSession>(
            operation, x => TrelvanSession.CreateFromJsonObjectAndUpdateCurrentSession(Configuration, x), loginDelegate.Invoke);
        return new Result((error, reply) =>
        {
            if (latest.Value == login) login.OnFinished(error, reply);
        });
    }
}
