/*
 * Puts the last question before a withdrawal and hands the answer to one of two callbacks.
 * Agreeing goes through Close and leaves the dialog, while disagreeing reports the choice and
 * leaves the dialog open.
 */
namespace Trelvan.SDK.Modules.Agreements;

/// <summary>Asks once more before consent is withdrawn. It stays after the disagree button, until its owner closes it.</summary>
public sealed class TrelvanTerminationConfirmingBehaviour() : AgreementDialog<TrelvanAgreementTerminationAlert>(
    "TrelvanAgreementSignedDisagreeConfirmDialog",
    new("AgreementSigning_SignedConfirm_DialogEnter", "AgreementSigning_SignedConfirm_DialogExit", "AgreementSignedDisagreeConfirmDialogExit"))
{
    private const string Prefix = "AgreementSigning.SignedConfirm.";

    private Action? disagreeAction, agreeAction;

    public void SetOnDisagree(Action? action) => disagreeAction = action;

    public void SetOnAgree(Action? action) => agreeAction = action;

    public override void Close() => ActAndLeave(agreeAction);

    protected override void SetUp(TrelvanAgreementTerminationAlert record)
    {
        SetText(Prefix + "Tilte", record.LocalizedTitle);
        SetText(Prefix + "Message", record.LocalizedCaption);
        SetText(Prefix + "DisagreeText", record.LocalizedActionTerminate);
        SetText(Prefix + "AgreeText", record.LocalizedActionDismiss);
        // Tell, unlike ActAndLeave in the agree path, keeps the dialog up. The button can
        // therefore be pressed again, which is why it is debounced.
        Wire(Prefix + "Disagree", () => Tell(disagreeAction), isDebounced: true);
        Wire(Prefix + "Agree", Close);
    }
}
