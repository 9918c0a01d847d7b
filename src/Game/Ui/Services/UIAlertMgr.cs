using Framework;
using Hushery.Engine;
using UGUI;

/// <summary>
/// Raises modal messages. The callback is the only answer; without a form nothing is shown and nothing called. A message that comes
/// while another awaits its answer waits for its turn.
/// </summary>
[ScriptVisible]
public class UIAlertMgr : CSingleton<UIAlertMgr>
{
    private const int TitleText = 218;

    private readonly List<Alert> waiting = [];

    public bool IsLock;

    /// <summary>A message with the one button "OK", by default under the usual title.</summary>
    internal static void Tell(string text, string? title = null, Action<bool>? closed = null) =>
        Instance.Show(title ?? CTextManager.Instance.GetText(TitleText), text, AlertType.Sure, closed, "OK", "OK", "CANCEL");

    /// <inheritdoc cref="AlertForm.SetMessage"/>
    public void Show(
        string strTitle, string strContent, AlertType vType, Action<bool>? callBack, string _BtnOk1Text, string _BtnOk2Text, string CancelText) =>
        Raise(new(strTitle, strContent, vType == AlertType.SureOrCancel, _BtnOk1Text, _BtnOk2Text, CancelText, callBack));

    /// <inheritdoc cref="AlertForm.SetMessage2"/>
    public void Show2(
        string strTitle, string strContent, Action<bool>? callBack1, Action<bool>? callBack2, string _BtnOk1Text, string _BtnOk2Text, string CancelText) =>
        Raise(new(strTitle, strContent, true, _BtnOk1Text, _BtnOk2Text, CancelText, callBack1, callBack2));

    /// <summary>Starts the banner of broadcasts, once the game's resources are there.</summary>
    public void BroadcastShow()
    {
        if (GameDataMgr.HasInstance() && GameDataMgr.Instance.BaseResLoadFinish)
            Open<BroadcastTipForm>(UIFormName.BroadcastTipForm, true)?.ShowUI();
    }

    public void ShowNetworkAlert(long responseCode, Action? callback) =>
        Open<NetworkAlertForm>(UIFormName.NetworkAlert, false)?.ShowNetworkAlert(responseCode, callback);

    public void ShowNetworkAlert(string text, Action? callback) =>
        Open<NetworkAlertForm>(UIFormName.NetworkAlert, false)?.ShowNetworkAlert(text, callback);

    /// <inheritdoc cref="NetworkAlertForm.Withdraw"/>
    public void WithdrawNetworkAlert(Action callback) => CUIManager.Instance.GetForm<NetworkAlertForm>(UIFormName.NetworkAlert)?.Withdraw(callback);

    /// <summary>Shows the one that has waited longest, unless another is open.</summary>
    internal void ShowNext()
    {
        if (waiting.Count == 0 || Current != null)
            return;
        var next = waiting[0];
        waiting.RemoveAt(0);
        Open<AlertForm>(UIFormName.AlertUiForm, true)?.Show(next);
    }

    /// <summary>For who closes all forms: he has no use for their questions either.</summary>
    internal void DropWaiting() => waiting.Clear();

    private static AlertForm? Current => CUIManager.Instance.GetForm<AlertForm>(UIFormName.AlertUiForm);

    private void Raise(Alert alert)
    {
        if (Current?.Shown?.Joins(alert) == true || waiting.Exists(other => other.Joins(alert)))
            return;
        waiting.Add(alert);
        ShowNext();
    }

    private static T? Open<T>(string formPath, bool useFormPool) where T : BaseUIForm =>
        CUIManager.Instance.OpenForm(formPath, useFormPool, true, false)?.SceneObject.Get<T>();
}
