using System.Globalization;
using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Account;

public delegate void TrelvanAccountLoginManagerRequestTokenDelegate(TrelvanError error, TrelvanAccountTokenResult? result);

public sealed class TrelvanAccountTokenResult(string token)
{
    public string GetToken() => token;

    public void SetToken(string value) => token = value;
}

/// <summary>Gets a token of the publisher's own account from outside the client. A new request takes the place of one that still waits.</summary>
public sealed class TrelvanAccountLoginManager(TrelvanConfiguration configuration)
{
    public const int LoginRequest = 16641, BindingRequest = 16642;

    public const int TokenResult = 16897, FailedResult = 16898, CancelledResult = 16899;
    public const string TokenExtra = "TRELVAN_PASSPORT_TOKEN", ExceptionCodeExtra = "KEY_EXCEPTION_CODE";

    private const string Tag = "TrelvanPassportLoginManager", Failed = "114101", Cancelled = "114103", NotStarted = "114106";
    private const int HeaderBackground = 0x222222;

    private static readonly ProcessWide<ITrelvanAccountLoginManagerHelper?> platform = new(() => null);

    private TrelvanAccountLoginBehavior behavior = TrelvanAccountLoginBehavior.Browser;
    private bool isForAudting = configuration.InComplianceReview();
    private TrelvanAccountLoginManagerRequestTokenDelegate? pending;
    private int pendingCode;

    /// <summary>None where such a login does not exist.</summary>
    public static ITrelvanAccountLoginManagerHelper? Platform { get => platform.Value; set => platform.Value = value; }

    public void SetBehavior(TrelvanAccountLoginBehavior value) => behavior = value;

    public void SetGameAudting(bool value) => isForAudting = value;

    public void Login(int requestCode, TrelvanAccountLoginManagerRequestTokenDelegate answer)
    {
        HostActivityBridge.RemoveActivityResultListener(OnActivityResult);
        HostActivityBridge.AddActivityResultListener(OnActivityResult);
        (pending, pendingCode) = (answer, requestCode);
        if (!Enter(requestCode)) Finish(Own(NotStarted), null);
    }

    private bool Enter(int requestCode)
    {
        if (requestCode is not (LoginRequest or BindingRequest)) Log.Error("unknown requestCode:" + requestCode);
        var scenario = requestCode == BindingRequest ? TrelvanAccountScenario.Binding : TrelvanAccountScenario.Login;
        try
        {
            return behavior == TrelvanAccountLoginBehavior.Browser
                ? Platform?.EnterWeb(requestCode, scenario, isForAudting, configuration, HeaderBackground) == true
                : Platform?.EnterNativeApp(requestCode, scenario, isForAudting, configuration) == true;
        }
        catch (Exception e)
        {
            Log.Exception(e, "没有匹配的APP，请下载安装");
            return false;
        }
    }

    private void OnActivityResult(int requestCode, int resultCode, IReadOnlyDictionary<string, string>? extras)
    {
        // Results of other requests pass here too.
        if (requestCode != pendingCode) return;
        UniformLogger.Info(Tag, $"requestCode:{requestCode}, resultCode:{resultCode}");
        var token = extras?.GetValueOrDefault(TokenExtra);
        if (resultCode == TokenResult && !string.IsNullOrEmpty(token)) Finish(TrelvanError.NoneError(), new TrelvanAccountTokenResult(token));
        else if (resultCode == FailedResult && extras?.GetValueOrDefault(ExceptionCodeExtra) is { } code) Finish(ErrorOf(code), null);
        else Finish(Own(resultCode == CancelledResult ? Cancelled : Failed), null);
    }

    private void Finish(TrelvanError error, TrelvanAccountTokenResult? result)
    {
        HostActivityBridge.RemoveActivityResultListener(OnActivityResult);
        var answer = pending;
        pending = null;
        GameCall.Run(() => answer?.Invoke(error, result));
    }

    private static TrelvanError Own(string code) => TrelvanError.Error(code).SetUnderlyingError(TrelvanError.Error(code));

    private static TrelvanError ErrorOf(string exceptionCode)
    {
        _ = int.TryParse(exceptionCode, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number);
        var code = number switch
        {
            >= 901 and <= 999 => "114102",
            1001 => Cancelled,
            1002 => "114104",
            > 1002 => "114105",
            _ => Failed,
        };
        return TrelvanError.Error(code).SetUnderlyingError(TrelvanError.Error(exceptionCode));
    }
}
