using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

/// <summary>
/// A message with one or two buttons that any SDK code can raise. Set actions first and show last: each showing ends
/// with the defaults. Without a dialog in the scene nothing happens.
/// </summary>
public sealed partial class TrelvanCommonErrorDialog()
    : SdkAnimatedPanel(nameof(TrelvanCommonErrorDialog), new("ErrorTipDialog_Enter", "ErrorTipDialog_Exit", "ErrorTipDialogExit"))
{
    private const string CloseButton = "ErrorTipDialog.Close", OkButton = "ErrorTipDialog.OK", SingleOkButton = "ErrorTipDialog.Single.OK";

    private Action? confirmAction, closeAction, dismissAction, onShow, onDismiss;
    private bool isHideClose, isDoneInit, canClose = true;

    /// <summary>Makes this the dialog that the static calls reach, and hides it.</summary>
    public void Init()
    {
        instance.Value = this;
        Dismiss();
        isDoneInit = true;
    }

    public void Show(string title, string message, string errorCode) => Show(title, message, "", "", errorCode);

    /// <summary>Empty labels give the ordinary ones; an error code stands below the message.</summary>
    public void Show(string title, string message, string actionOKLabel, string actionCancelLabel, string errorCode)
    {
        Parts.SetActiveWithParent(true);
        Tell(onShow);
        SetText("ErrorTipDialog.Title", title);
        SetText("ErrorTipDialog.Message", errorCode.Length == 0 ? message : message + "\nError Code:" + errorCode);
        SetUpButton(CloseButton, !isHideClose, actionCancelLabel, "Common_Prompt_Action_Cancel", () => closeAction);
        SetUpButton(OkButton, !isHideClose, actionOKLabel, "Common_Prompt_Action_Confirm", () => confirmAction);
        SetUpButton(SingleOkButton, isHideClose, "", "Common_Prompt_Action_Confirm", () => confirmAction);
        PlayEnter();
    }

    /// <summary>Plays the exit; the dialog closes when that ends.</summary>
    public void Hide() => PlayExit();

    public override void Close() => Hide();

    public override bool CanClose() => canClose;

    public bool Portrait() => Device.Screen.Orientation == ScreenOrientation.Portrait;

    /// <summary>Closes at once, and takes back all that was set for this showing.</summary>
    public override void Dismiss()
    {
        isHideClose = false;
        confirmAction = closeAction = dismissAction = null;
        canClose = true;
        Parts.SetActiveWithParent(false);
        Tell(onDismiss);
    }

    public void SetConfirmAction(Action? action) => confirmAction = action;

    public void SetCloseAction(Action? action) => closeAction = action;

    public void SetDismissAction(Action? action) => dismissAction = action;

    public void SetViewStateListener(Action? onShow, Action? onDismiss) => (this.onShow, this.onDismiss) = (onShow, onDismiss);

    /// <summary>Offers a single button.</summary>
    public void HideClose() => isHideClose = true;

    public void UnableClose() => canClose = false;

    public override void ExitAnimatorEndEvent()
    {
        Tell(dismissAction);
        base.ExitAnimatorEndEvent();
    }

    protected override void OnStart()
    {
        if (!isDoneInit) Init();
    }

    private void SetUpButton(string name, bool isShown, string label, string ordinaryKey, Func<Action?> action)
    {
        Parts.SetActive(name, isShown);
        Wire(name, () =>
        {
            // Without an animation the dialog closes at once, and takes back its actions.
            var chosen = action();
            Hide();
            Tell(chosen);
        });

        // Without a text of its own and none in the table, a button keeps what its template says.
        if (label.Length == 0) label = Texts.GetString(ordinaryKey);
        if (label.Length > 0) SetText(name + ".Text", label);
    }
}
