using Hushery.Engine;

/// <summary>What is done about a reply before its caller hears of it.</summary>
public partial class GameHttpNet
{
    // One press makes all of them again, those behind the next alert too.
    private Action? unreadableCalls;

    private Action? callsAfterLogin;

    /// <summary>Makes the launch's calls again that the server would not answer without a login.</summary>
    internal void RepeatCallsAfterLogin()
    {
        var calls = callsAfterLogin;
        callsAfterLogin = null;
        calls?.Invoke();
    }

    private void Take(Call call, HttpObject request, long status, string text)
    {
        if (request.isMask)
        {
            request.isMask = false;
            if (UINetLoadingMgr.HasInstance)
                UINetLoadingMgr.Instance.Close();
        }

        if (IsDropped(call))
            return;

        if (status != 200)
        {
            if (call.IsRequired && showErrorTips)
                UIAlertMgr.Instance.ShowNetworkAlert(status, UnlessDropped(call, () => call.SendAgain(request)));
            else
                CloseMoveWait(call);
            return;
        }

        if (JsonHelper.JsonToJObject(text) is not { } reply)
        {
            // Heartbeats go on while the alert is open; one of them will do.
            if (call.IsRequired || unreadableCalls == null)
                unreadableCalls += UnlessDropped(call, call.Repeat);
            Ask("Tips", $"Request return data error! Failed to unpack result![{call.Verb}]", _ => RepeatUnreadableCalls());
            Log.Error($"请求返回数据result解析错误[{call.Verb}] result：{request.BeginningOf(text)}apiName:{call.ApiName}");
            return;
        }

        switch (reply.code)
        {
            case 277:
                Ask("Tips", reply.msg, static _ => PluginTools.Instance.KillRunningProcess());
                break;
            case 280 or 282 or 910:
                if (IsOfNoPlayer(call))
                    callsAfterLogin += call.Repeat;
                Ask("TIPS", reply.msg, static _ => LoginForm.OpenExpired());
                break;
            case 281:
                Ask("TIPS", reply.msg, static _ => TrelvanSDKManager.Instance.AutoLogin());
                break;
            case 377:
                ShowMovePanel();
                break;
            case 378 when call.WaitForMove is { } wait:
                wait();
                return;
            default:
                call.Callback?.Invoke(status, text);
                return;
        }

        // The caller never hears of the others. A purchase would wait for ever, and cover what is shown in its place.
        LastingWait.EndAll();
        CloseMoveWait(call);
    }

    private void RepeatUnreadableCalls()
    {
        var calls = unreadableCalls;
        unreadableCalls = null;
        calls?.Invoke();
    }

    private static void Ask(string title, string text, Action<bool> confirmed) =>
        UIAlertMgr.Instance.Show(title, text, AlertType.Sure, confirmed, "OK", "OK", "CANCEL");
}
