using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Account;

/// <summary>The requests of a session. What goes wrong with the session itself is the caller's affair.</summary>
public sealed class SessionService(TrelvanConfiguration configuration) : AccountService(configuration)
{
    internal const string SessionExpired = "910";

    private const int BoundToOther = 12204;

    private static readonly AccountOperation
        Verify = new("1119", ErrorCodeMaps.REQUEST_VERIFY_ACCESSTOKEN_CODE_MAP),
        Bindings = new("1115", ErrorCodeMaps.REQUEST_BINDING_PROFILE_CODE_MAP) { IsEmptyUnreadable = true },
        Bind = new("111406", ErrorCodeMaps.BIND_THIRDPARTY_ACCOUNT_CODE_MAP, "111409", "111410") { IsEmptyUnreadable = true },
        SSOToken = new("1151", ErrorCodeMaps.REQUEST_SSOTOKEN_CODE_MAP);

    public void RequestVerifyAccessKey(string accessKey, TrelvanVerifyAccessKeyDelegate? answer) =>
        Get("/ums/member/access_token/get", With(accessKey), answer == null ? Unheard("verifyAccessKeyDelegate") : new AccountListener<string>(Verify,
            reply => (reply["data"] ?? throw new FormatException("The reply has no data.")).ToString(Formatting.None),
            (error, info) => answer(error, error.IsNone(), error.GetCode() == Verify.Refused && error.GetBaseErrorCode() == SessionExpired, info)));

    /// <param name="platform">Wire names joined by commas; empty for all.</param>
    public void RequestBindingProfile(string accessKey, string platform, TrelvanCheckBoundResultDelegate? answer)
    {
        var parameters = With(accessKey);
        if (platform.Length > 0) parameters["type"] = platform;
        Get("/ums/member/binding", parameters, answer == null ? Unheard("checkBoundResultDelegate") : new AccountListener<List<string>>(Bindings,
            reply => reply.IsNull("data") ? [] : [.. ((JArray)reply["data"]!).Select(x => x.ToString(Formatting.None))],
            answer.Invoke));
    }

    public void BindToThirdPartyAccount(string accessKey, TrelvanThirdPartyAuthorizationProfile profile, TrelvanBindThirdPartyAccountDelegate? answer)
    {
        var token = TokenOf(profile);
        var parameters = With(accessKey);
        parameters["platform_token"] = token["platform_token"];
        parameters["type"] = token["type"];
        Post("/ums/member/binding/with_platform", parameters, answer == null ? Unheard("bindThirdPartyAccountDelegate") : UnlessReplaced(new BindListener(answer)));
    }

    public void RequestSSOToken(string accessKey, RequestWebSSOTokenCompleteDelegate? answer) =>
        Post("/ums/member/sso_token", With(accessKey), answer == null ? Unheard("TrelvanAccountInfoListener") : new AccountListener<(string? Token, long ExpiresAt)>(SSOToken,
            reply => (reply["data"]!.Require("sso_token"), (long)reply["data"]!["expires_at"]!),
            (error, x) => answer(error, x.Token, x.ExpiresAt)));

    private static Dictionary<string, string> With(string accessKey) => new() { ["access_token"] = accessKey };

    private sealed class BindListener(TrelvanBindThirdPartyAccountDelegate answer) : AccountListener<TrelvanUserBindingProfile>(Bind,
        reply => TrelvanUserBindingProfile.Create(reply)!, (error, binding) => answer(error, error.IsNone() ? "0" : "", binding))
    {
        private readonly TrelvanBindThirdPartyAccountDelegate answer = answer;

        protected override void OnBusinessError(int errorCode, JObject response)
        {
            if (errorCode == BoundToOther)
                answer(TrelvanError.Instantiated("111411", "20", errorCode), response["data"]!.Require("bound_trelvanid"), null);
            else
                base.OnBusinessError(errorCode, response);
        }
    }
}
