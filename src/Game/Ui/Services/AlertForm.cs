using GameCore.UGUI;
using Hushery.Engine;

/// <summary>A dialog with a text and one or two answers.</summary>
[ScriptVisible]
public class AlertForm : BaseUIForm
{
    [Setting(Required = true)] public RectTransform FrameTrans = null!;

    /// <summary>Confirms where there are two buttons.</summary>
    [Setting(Required = true)] public UITweenButton BtnOK = null!;

    /// <summary>The only button of a message without a choice.</summary>
    [Setting(Required = true)] public UITweenButton BtnOK2 = null!;
    [Setting(Required = true)] public UITweenButton BtnCancel = null!;
    [Setting(Required = true)] public Label BtnOk1Text = null!;
    [Setting(Required = true)] public Label BtnOk2Text = null!;
    [Setting(Required = true)] public Label CancelText = null!;
    [Setting(Required = true)] public Label TxtTitle = null!;
    [Setting(Required = true)] public Label TxtContent = null!;

    /// <summary>What awaits its answer.</summary>
    internal Alert? Shown { get; private set; }

    public override void OnOpen()
    {
        base.OnOpen();
        BtnOK.onClick.Add(OnOkClick);
        BtnOK2.onClick.Add(OnOkClick);
        BtnCancel.onClick.Add(OnCancelClick);
        FrameTrans.ScaleIn();
    }

    public override void OnClose()
    {
        base.OnClose();
        BtnOK.onClick.Remove(OnOkClick);
        BtnOK2.onClick.Remove(OnOkClick);
        BtnCancel.onClick.Remove(OnCancelClick);
        Shown = null;
        UIAlertMgr.Instance.ShowNext();
    }

    /// <param name="strTitle">Shown as it is.</param>
    /// <param name="strContent">The two characters "\n" in it break the line.</param>
    /// <param name="vType">One button, or two.</param>
    /// <param name="callBack">Gets true for a confirmation.</param>
    /// <param name="_BtnOk1Text">Confirms where there are two buttons.</param>
    /// <param name="_BtnOk2Text">The label of a single button.</param>
    /// <param name="CancelText">Cancels where there are two buttons.</param>
    public void SetMessage(
        string strTitle, string strContent, AlertType vType, Action<bool>? callBack, string _BtnOk1Text, string _BtnOk2Text, string CancelText) =>
        Show(new(strTitle, strContent, vType == AlertType.SureOrCancel, _BtnOk1Text, _BtnOk2Text, CancelText, callBack));

    /// <summary>Always two buttons. A cancellation reaches both callbacks, the first one first.</summary>
    public void SetMessage2(
        string strTitle, string strContent, Action<bool>? callBack1, Action<bool>? callBack2, string _BtnOk1Text, string _BtnOk2Text, string CancelText) =>
        Show(new(strTitle, strContent, true, _BtnOk1Text, _BtnOk2Text, CancelText, callBack1, callBack2));

    public void OnOkClick() => DoResult(true);

    public void OnCancelClick() => DoResult(false);

    public void DoResult(bool value)
    {
        var answered = Shown;
        UGUI.CUIManager.Instance.CloseForm(UIFormName.AlertUiForm);
        answered?.Answer(value);
    }

    internal void Show(Alert alert)
    {
        Shown = alert;
        TxtTitle.Text = alert.Title;
        TxtContent.Text = alert.Text.Replace("\\n", "\n");
        (BtnOk1Text.Text, BtnOk2Text.Text, CancelText.Text) = alert.Labels;
        BtnOK.SceneObject.ActiveSelf = BtnCancel.SceneObject.ActiveSelf = alert.HasChoice;
        BtnOK2.SceneObject.ActiveSelf = !alert.HasChoice;
    }
}
