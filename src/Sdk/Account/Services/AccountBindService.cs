using Newtonsoft.Json.Linq;
using Trelvan.SDK.Core;
using Trelvan.SDK.Framework;

namespace Trelvan.SDK.Modules.Account;

/// <summary>Asks whether this device or a platform token already belongs to an account.</summary>
public sealed class AccountBindService(TrelvanConfiguration configuration) : AccountService(configuration)
{
    private const string Unbound = "0";

    private static readonly AccountOperation
        DeviceCheck = new("1106", ErrorCodeMaps.CHECK_DEVICE_BIND_STATE_CODE_MAP),
        PlatformCheck = new("1105", ErrorCodeMaps.CHECK_THIRDPARTY_ACCOUNT_BIND_STATE_CODE_MAP);

    public void CheckDeviceHasBind(TrelvanCheckAccountBindStateDelegate? checkAccountBindStateDelegate) =>
        Get("/ums/member/binding/guest", null, Listener(DeviceCheck, checkAccountBindStateDelegate));

    public void CheckThirdPartyAccountHasBind(TrelvanThirdPartyAuthorizationProfile profile,
        TrelvanCheckAccountBindStateDelegate? checkAccountBindStateDelegate) =>
        Get("/ums/member/binding/platform", TokenOf(profile), Listener(PlatformCheck, checkAccountBindStateDelegate));

    // An id that is null still counts as bound.
    private IServiceRequestFinishListener Listener(AccountOperation operation, TrelvanCheckAccountBindStateDelegate? answer) => answer == null
        ? Unheard("checkAccountBindStateDelegate")
        : UnlessReplaced(new AccountListener<string>(
            operation, AccountOf, (error, trelvanId) => answer(error, trelvanId, trelvanId != null && trelvanId != Unbound, false)));

    private static string AccountOf(JObject reply) =>
        (string?)(reply["data"]!["trelvanid"] ?? throw new FormatException("The reply names no account.")) ?? "";
}
