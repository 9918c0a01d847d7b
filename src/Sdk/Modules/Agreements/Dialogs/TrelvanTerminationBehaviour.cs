/*
 * Shows the signed file with two answers, and both leave the dialog through ActAndLeave with their
 * own callback. The agree button is wired to Close itself, so closing by other means counts as
 * agreeing.
 */
namespace Trelvan.SDK.Modules.Agreements;

/// <summary>Shows what was signed, and asks whether the player still agrees.</summary>
public sealed class TrelvanTerminationBehaviour() : AgreementLinksDialog<TrelvanAgreementSigningFile>("TrelvanAgreementSignedDisagreeDialog",
    new("AgreementSigning_Signed_DialogEnter", "AgreementSigning_Signed_DialogExit", "AgreementSignedDisagreeDialogExit"),
    new(Prefix + "Agreements.One", Prefix + "Agreements.Two", Prefix + "Agreement", Prefix + "AgreementButton"))
{
    private const string Prefix = "AgreementSigning.Signed.";

    private Action? disagreeAction, agreeAction;

    public void SetOnDisagree(Action? action) => disagreeAction = action;

    public void SetOnAgree(Action? action) => agreeAction = action;

    /// <summary>
    /// Closing must not withdraw consent, so it runs the agree callback; disagreeing takes a press
    /// on its own button.
    /// </summary>
    public override void Close() => ActAndLeave(agreeAction);

    protected override void SetUp(TrelvanAgreementSigningFile record)
    {
        SetText(Prefix + "Tilte", record.LocalizedTitle);
        SetText(Prefix + "Message", record.LocalizedCaption);
        SetText(Prefix + "DisagreeText", record.LocalizedActionRefuse);
        SetText(Prefix + "AgreeText", record.LocalizedActionSign);
        ShowLinks(record.GetAgreements());
        Wire(Prefix + "Disagree", () => ActAndLeave(disagreeAction));
        Wire(Prefix + "Agree", Close);
    }
}
