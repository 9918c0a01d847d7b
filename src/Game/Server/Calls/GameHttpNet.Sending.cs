using Hushery.Engine;
using UGUI;

public partial class GameHttpNet
{
    /// <summary>
    /// Sends a call with a form. The callback gets status 200 and the reply, unless the call fails or the reply's code is
    /// one that is dealt with here.
    /// </summary>
    /// <param name="timeoutMS">For each attempt, in whole seconds.</param>
    /// <param name="isRequired">Whether the player is told of a failure and may send the call again.</param>
    /// <param name="isFullUrl">The name is the whole address.</param>
    public void Post(
        string apiName, OrderedDictionary<string, string?>? param, Action<long, string>? callback,
        int timeoutMS = 20, int tryCount = 3, bool isRequired = true, bool isFullUrl = false, bool isShowLoadUI = true)
    {
        var call = new Call(apiName, callback, isRequired, "Post")
        {
            Repeat = () => Post(apiName, param, callback, timeoutMS, tryCount, isRequired, isFullUrl, isShowLoadUI),
            SendAgain = request => UniHttp.Instance.DoWebPost(request),
            WaitForMove = () => ShowMoveWaitPanel(apiName, param, callback, timeoutMS, tryCount, isRequired, isFullUrl, isShowLoadUI),
        };
        UniHttp.Instance.Post(AddressOf(apiName, isFullUrl), param, (request, status, text) => Take(call, request, status, text), timeoutMS, tryCount, isShowLoadUI);
    }

    /// <inheritdoc cref="Post"/>
    /// <summary>Sends a call whose values stand in its name, after a "?".</summary>
    public void Get(
        string apiName, Action<long, string>? callback,
        int timeoutMS = 20, int tryCount = 3, bool isRequired = true, bool isFullUrl = false, bool isShowLoadUI = true)
    {
        var call = new Call(apiName, callback, isRequired, "Get")
        {
            Repeat = () => Get(apiName, callback, timeoutMS, tryCount, isRequired, isFullUrl, isShowLoadUI),
            SendAgain = request => UniHttp.Instance.DoWebGet(request),
        };
        UniHttp.Instance.Get(AddressOf(apiName, isFullUrl), (request, status, text) => Take(call, request, status, text), timeoutMS, tryCount, isShowLoadUI);
    }

    private string AddressOf(string apiName, bool isFullUrl) => isFullUrl ? apiName : GameUrlHead + "/" + apiName;

    private void Take(Call call, HttpObject request, long status, string text)
    {
        if (request.isMask)
        {
            request.isMask = false;
            if (UINetLoadingMgr.HasInstance)
                UINetLoadingMgr.Instance.Close();
        }

        if (status != 200)
        {
            if (call.IsRequired && showErrorTips)
                UIAlertMgr.Instance.ShowNetworkAlert(status, () => call.SendAgain(request));
            return;
        }

        if (JsonHelper.JsonToJObject(text) is not { } reply)
        {
            Ask("Tips", $"Request return data error! Failed to unpack result![{call.Verb}]", call.Repeat);
            Log.Error($"请求返回数据result解析错误[{call.Verb}] result：{text}apiName:{call.ApiName}");
            return;
        }

        switch (reply.code)
        {
            case 277:
                Ask("Tips", reply.msg, PluginTools.Instance.KillRunningProcess);
                break;
            case 280 or 282 or 910:
                Ask("TIPS", reply.msg, OpenExpiredLogin);
                break;
            case 281:
                Ask("TIPS", reply.msg, TrelvanSDKManager.Instance.AutoLogin);
                break;
            case 377:
                ShowMovePanel();
                break;
            case 378 when call.WaitForMove is { } wait:
                wait();
                break;
            default:
                call.Callback?.Invoke(status, text);
                break;
        }
    }

    private static void Ask(string title, string text, Action confirmed) =>
        UIAlertMgr.Instance.Show(title, text, AlertType.Sure, _ => confirmed(), "OK", "OK", "CANCEL");

    private static void OpenExpiredLogin() => OpenForm(UIFormName.LoginForm)?.SceneObject.Get<LoginForm>()?.IsTimeOutOpenFanc();

    private static CUIForm? OpenForm(string path)
    {
        var form = CUIManager.Instance.OpenForm(path, false, true, false);
        if (form == null)
            Log.Warning($"There is no form '{path}'.");
        return form;
    }

    /// <summary>What is needed once the outcome of a call is known.</summary>
    private sealed record Call(string ApiName, Action<long, string>? Callback, bool IsRequired, string Verb)
    {
        /// <summary>Makes the whole call anew.</summary>
        public required Action Repeat { get; init; }

        /// <summary>Sends the failed request once more.</summary>
        public required Action<HttpObject> SendAgain { get; init; }

        /// <summary>Null for a call that doesn't wait while the player's account is being moved.</summary>
        public Action? WaitForMove { get; init; }
    }
}
