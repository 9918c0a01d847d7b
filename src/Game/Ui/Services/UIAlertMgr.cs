using Framework;

public enum AlertType
{
    Sure,
    SureOrCancel,
}

/// <summary>Shows modal messages.</summary>
public class UIAlertMgr : CSingleton<UIAlertMgr>
{
    public void Show(
        string strTitle, string strContent, AlertType vType, Action<bool>? callBack, string _BtnOk1Text, string _BtnOk2Text, string CancelText) { }

    public void ShowNetworkAlert(long responseCode, Action? callback) { }
}
