/*
 * Collects the retries of failed requests behind one alert and runs them together on a press.
 * ShowNetworkAlert adds a callback and shows the newest text, OnConnectNetworkClick closes the
 * alert and empties the list, and Withdraw takes out a single callback.
 */
using GameCore.UGUI;
using Hushery.Engine;

/// <summary>Says that the connection failed. One press tries again whatever failed meanwhile.</summary>
[ScriptVisible]
public class NetworkAlertForm : BaseUIForm
{
    [Setting(Required = true)] public RectTransform networkAlertTF = null!;
    [Setting(Required = true)] public UITweenButton btnConnectNetwork = null!;
    [Setting(Required = true)] public UITweenButton btnFeedback = null!;
    [Setting(Required = true)] public Label txtTips = null!;

    private Action? mConnectNetwork;

    public void ShowNetworkAlert(long responseCode, Action? callback) =>
        ShowNetworkAlert(responseCode == 0 ? "Network link failed" : "protocol error:" + responseCode, callback);

    public void ShowNetworkAlert(string str, Action? callback)
    {
        mConnectNetwork += callback;
        networkAlertTF.SceneObject.ActiveSelf = true;
        networkAlertTF.ScaleIn();
        txtTips.Text = str;
    }

    public void OnConnectNetworkClick()
    {
        networkAlertTF.SceneObject.ActiveSelf = false;
        myForm?.Close();
        // Emptied before the retries run: one that fails at once may call ShowNetworkAlert again,
        // and clearing afterwards would lose its callback.
        var pending = mConnectNetwork;
        mConnectNetwork = null;
        foreach (var retry in Delegate.EnumerateInvocationList(pending))
        {
            // Caught one by one, so that a retry that throws doesn't stop those after it.
            try
            {
                retry();
            }
            catch (Exception e)
            {
                Log.Exception(e, "Another try after a network failure");
            }
        }
    }

    /// <summary>What failed has succeeded by itself. The alert goes, unless something else still waits for a press.</summary>
    public void Withdraw(Action callback)
    {
        // With A and B pending, withdrawing A leaves the alert up for B; withdrawing B then leaves
        // null, and the click handler closes it with nothing to run.
        if (mConnectNetwork != null && (mConnectNetwork -= callback) == null)
            OnConnectNetworkClick();
    }

    public void OnFeedbackClick() { }

    protected override void OnWake()
    {
        base.OnWake();
        networkAlertTF.SceneObject.ActiveSelf = false;
        btnConnectNetwork.onClick.Add(OnConnectNetworkClick);
        btnFeedback.onClick.Add(OnFeedbackClick);
    }
}
