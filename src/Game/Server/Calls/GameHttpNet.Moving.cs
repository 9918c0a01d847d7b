using Hushery.Engine;
using UGUI;

/// <summary>What happens to calls while the player's account is being moved to another.</summary>
public partial class GameHttpNet
{
    private const int LongWait = 9999, PauseMilliseconds = 1000;

    /// <summary>Gets the reply of the repeated call that ended last.</summary>
    public Action<long, string>? moveWaitCallBack;

    /// <summary>Shows the wait view and makes the call again, marked as one that waits.</summary>
    public void ShowMoveWaitPanel(
        string apiName, OrderedDictionary<string, string?>? param, Action<long, string>? callback,
        int timeoutMS, int tryCount, bool isRequired, bool isFullUrl, bool isShowLoadUI)
    {
        param ??= [];
        param["is_move"] = "1";

        // A repeated call answered in the same way still belongs to its first caller.
        var earlier = callback?.Target as MoveWait;
        moveWaitCallBack = earlier == null ? callback : earlier.Caller;
        var wait = new MoveWait(this, moveWaitCallBack);
        var caller = playerNumber;
        LuaManager.Instance?.Execute("logic.UIMgr:Open(logic.uiid.MoveWait)");

        // A server that answers at once must not be asked in every frame.
        if (earlier != null && Time.RealTime - earlier.Started < PauseMilliseconds / 1000f)
            CTimerManager.Instance.AddTimer(PauseMilliseconds, 1, _ => Repeat());
        else
            Repeat();

        void Repeat()
        {
            if (caller != playerNumber)
                return;

            wait.Started = Time.RealTime;
            Post(apiName, param, wait.End, LongWait, tryCount, isRequired, isFullUrl, false);
        }
    }

    /// <summary>Ends the wait of the call whose caller was remembered last.</summary>
    public void moveWait(long responseCode, string result)
    {
        CloseMoveWait();
        moveWaitCallBack?.Invoke(responseCode, result);
    }

    /// <summary>Asks for the code with which the player moves the account.</summary>
    public void ShowMovePanel() => GetMoveCode(GetMoveCodeCallBack);

    public void GetMoveCodeCallBack(object? arg)
    {
        var reply = arg?.ToString() ?? "";
        if (JsonHelper.JsonToJObject(reply) is not { code: 200 })
            return;

        UserDataManager.Instance.moveCodeInfo = JsonHelper.JsonToObject<HttpInfoReturn<MoveCodeInfoCont>>(reply);
        if (UserDataManager.Instance.moveCodeInfo?.data != null)
            CUIManager.Instance.OpenForm(UIFormName.MigrationAccountForm, false, true, false);
    }

    private static void CloseMoveWait() => LuaManager.Instance?.Execute("logic.UIMgr:Close(logic.uiid.MoveWait)");

    /// <summary>For a call whose caller won't hear of its end.</summary>
    private static void CloseMoveWait(Call call)
    {
        if (call.Callback?.Target is MoveWait)
            CloseMoveWait();
    }

    /// <summary>One repeated call and the caller behind it. Others may wait at the same time.</summary>
    private sealed class MoveWait(GameHttpNet net, Action<long, string>? caller)
    {
        public Action<long, string>? Caller => caller;

        /// <summary>When the call was made.</summary>
        public float Started { get; set; }

        public void End(long status, string text)
        {
            net.moveWaitCallBack = caller;
            net.moveWait(status, text);
        }
    }
}
