using Newtonsoft.Json.Linq;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Framework;

namespace Trelvan.SDK.Modules.Account;

/// <summary>Why a token no longer serves.</summary>
public enum TokenInValidType { Expire, Kick, Banned, Unknow }

public delegate void SimulatorLoginResultDelegate(TokenInValidType tokenInValidType);

public delegate void SimulatorCheckResultDelegate(TokenInValidType tokenInValidType);

public delegate void GetVirtualPlatformAccountsResultDelegate(TrelvanError error, List<string>? virtualAccounts);

public delegate void GetVirtualPlatformTokenResultDelegate(TrelvanError error, string? token);

/// <summary>The publisher's test server for logins, with accounts of a platform that doesn't exist.</summary>
public sealed class AccountSimulatorService(TrelvanConfiguration configuration) : AccountService(configuration)
{
    private const string Path = "/client/login_server_simulator/", Banned = "911";

    private static readonly AccountOperation Operation = new("1152", new Dictionary<string, string>());

    public void Login(string trelvanid, string accessToken, SimulatorLoginResultDelegate? listener) =>
        Post(Path + "login", Session(trelvanid, accessToken), Listener(x => x, (error, _) =>
            GameCall.Run(() => listener?.Invoke(ReasonOf(error, TokenInValidType.Expire)))));

    public void Check(string trelvanid, string accessToken, SimulatorCheckResultDelegate? listener) =>
        Post(Path + "check", Session(trelvanid, accessToken), Listener(x => x, (error, _) =>
            GameCall.Run(() => listener?.Invoke(ReasonOf(error, TokenInValidType.Kick)))));

    public void GetVirtualPlatformAccounts(string mockType, GetVirtualPlatformAccountsResultDelegate? answer) =>
        Get(Path + "virtual_platform_accounts", new() { ["mock_type"] = mockType }, Listener(
            reply => ((JArray)reply["data"]!).Select(x => (string)x!).ToList(),
            (error, accounts) => GameCall.Run(() => answer?.Invoke(error.IsNone() ? error : TrelvanError.Error("115201"), accounts))));

    public void GetVirtualPlatformToken(string mockType, string platformUID, GetVirtualPlatformTokenResultDelegate? answer) =>
        Post(Path + "virtual_platform_token", new() { ["mock_type"] = mockType, ["platform_uid"] = platformUID }, Listener(
            reply => reply["data"]!.Require("virtual_token"),
            (error, token) => GameCall.Run(() => answer?.Invoke(error.IsNone() ? error : TrelvanError.Error("115202"), token))));

    protected override ServiceCall CreateCall() => ServiceCall.CreateAccountBaseServiceCall(Configuration.GameId, Configuration.SecretKey, UDID);

    private static Dictionary<string, string> Session(string trelvanid, string accessToken) =>
        new() { ["trelvanid"] = trelvanid, ["access_token"] = accessToken };

    private static AccountListener<T> Listener<T>(Func<JObject, T> read, Action<TrelvanError, T?> answer) => new(Operation, read, answer);

    private static TokenInValidType ReasonOf(TrelvanError error, TokenInValidType whenExpired) => error.GetBaseErrorCode() switch
    {
        SessionService.SessionExpired => whenExpired,
        Banned => TokenInValidType.Banned,
        _ => TokenInValidType.Unknow,
    };
}
