using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Modules.I18N;

namespace Trelvan.SDK.Foundation;

/// <summary>
/// A message with one or two buttons that any SDK code can raise. Set actions first and show last: each showing ends
/// with the defaults. Without a dialog in the scene nothing happens.
/// </summary>
public sealed partial class TrelvanCommonErrorDialog : SdkPanelBase
{
    private const string EnterState = "ErrorTipDialog_Enter", ExitState = "ErrorTipDialog_Exit", ExitClip = "ErrorTipDialogExit";

    private Action? confirmAction, closeAction, dismissAction, onShow, onDismiss;
    private bool isHideClose, isDoneInit, canClose = true;
    private TrelvanI18N? i18n;

    [Setting] public TrelvanCustomizedText? Title { get; set; }

    [Setting] public TrelvanCustomizedText? Message { get; set; }

    [Setting] public Button? CloseButton { get; set; }

    [Setting] public TrelvanCustomizedText? CloseText { get; set; }

    [Setting] public Button? OkButton { get; set; }

    [Setting] public TrelvanCustomizedText? OkText { get; set; }

    [Setting] public Button? SingleOkButton { get; set; }

    [Setting] public TrelvanCustomizedText? SingleOkText { get; set; }

    private Button?[] Buttons => [CloseButton, OkButton, SingleOkButton];

    private TrelvanI18N I18N => i18n ?? ModulesManager.ShareInstance().GetI18N();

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
        SetActive(true);
        GameCall.Run(() => onShow?.Invoke());
        Wire();
        SetText(Title, title);
        SetText(Message, errorCode.Length == 0 ? message : message + "\nError Code:" + errorCode);
        SetLabel(OkText, actionOKLabel, "Common_Prompt_Action_Confirm");
        SetLabel(SingleOkText, "", "Common_Prompt_Action_Confirm");
        SetLabel(CloseText, actionCancelLabel, "Common_Prompt_Action_Cancel");
        SceneObject.Get<Animator>()?.Play(EnterState);
    }

    /// <summary>Plays the exit; the dialog closes when that ends.</summary>
    public void Hide() => SceneObject.Get<Animator>()?.Play(ExitState);

    public override void Close() => Hide();

    public override bool CanClose() => canClose;

    public override bool HasChildDialog() => false;

    public bool Portrait() => Device.Screen.Orientation == ScreenOrientation.Portrait;

    /// <summary>Closes at once, and takes back all that was set for this showing.</summary>
    public void Dismiss()
    {
        isHideClose = false;
        confirmAction = closeAction = dismissAction = null;
        canClose = true;
        foreach (var button in Buttons) button?.SceneObject.ActiveSelf = true;
        SetActive(false);
        GameCall.Run(() => onDismiss?.Invoke());
    }

    public void SetConfirmAction(Action? action) => confirmAction = action;

    public void SetCloseAction(Action? action) => closeAction = action;

    public void SetDismissAction(Action? action) => dismissAction = action;

    public void SetViewStateListener(Action? onShow, Action? onDismiss) => (this.onShow, this.onDismiss) = (onShow, onDismiss);

    public void SetI18N(TrelvanI18N? source) => i18n = source;

    /// <summary>Offers a single button.</summary>
    public void HideClose() => isHideClose = true;

    public void UnableClose() => canClose = false;

    /// <summary>Called by the end of the exit clip.</summary>
    public void ExitAnimatorEndEvent()
    {
        GameCall.Run(() => dismissAction?.Invoke());
        Dismiss();
    }

    protected override void OnStart()
    {
        if (!isDoneInit) Init();
    }

    private void SetActive(bool active)
    {
        SceneObject.ActiveSelf = active;
        if (Transform.Parent is { } parent) parent.SceneObject.ActiveSelf = active;
    }

    private void Wire()
    {
        Title ??= Find<TrelvanCustomizedText>("Top/ErrorTipDialog.Title");
        Message ??= Find<TrelvanCustomizedText>("Content/ErrorTipDialog.Message");
        CloseButton ??= Find<Button>("Top/ErrorTipDialog.Close");
        CloseText ??= Find<TrelvanCustomizedText>("Top/ErrorTipDialog.Close/ErrorTipDialog.Close.Text");
        OkButton ??= Find<Button>("Bottom/ErrorTipDialog.OK");
        OkText ??= Find<TrelvanCustomizedText>("Bottom/ErrorTipDialog.OK/ErrorTipDialog.OK.Text");
        SingleOkButton ??= Find<Button>("Bottom/ErrorTipDialog.Single.OK");
        SingleOkText ??= Find<TrelvanCustomizedText>("Bottom/ErrorTipDialog.Single.OK/ErrorTipDialog.Single.OK.Text");

        Wire(CloseButton, !isHideClose, () => closeAction);
        Wire(OkButton, !isHideClose, () => confirmAction);
        Wire(SingleOkButton, isHideClose, () => confirmAction);

        if (SceneObject.Get<Animator>() is not { Controller: { } controller } animator) return;
        foreach (var clip in controller.Clips)
            if (clip.Name == ExitClip && clip.Events.Count == 0) clip.Events.Add(new AnimationEvent(clip.Length, nameof(ExitAnimatorEndEvent)));
        animator.Rebind();
    }

    private void Wire(Button? button, bool isShown, Func<Action?> action)
    {
        if (button == null) return;
        button.SceneObject.ActiveSelf = isShown;
        button.Clicked.Clear();
        button.Clicked.Add(() =>
        {
            // While the exit plays, another hit must not act again.
            foreach (var each in Buttons) each?.Clicked.Clear();
            Hide();
            action()?.Invoke();
        });
    }

    // Only in portrait do the parts stand in groups; elsewhere their bare names are looked for.
    private T? Find<T>(string path) where T : class =>
        TrelvanCustomizedText.GetAttachedScript<T>(SceneObject.Find(Portrait() ? path : path[(path.LastIndexOf('/') + 1)..]));

    // Without a text of its own and none in the table, a button keeps what its template says.
    private void SetLabel(TrelvanCustomizedText? label, string text, string key)
    {
        if (text.Length == 0) text = I18N.GetString(key);
        if (text.Length > 0) SetText(label, text);
    }

    private void SetText(TrelvanCustomizedText? label, string text) => label?.SetTextCustom(I18N.CurrentLanguage(), text);
}
