/*
 * Shows the agreements of a record as links, with one way out: the close button is wired to Close,
 * which passes the callback to ActAndLeave. The callback is read at that moment, so it may be set
 * after SetUp.
 */
namespace Trelvan.SDK.Modules.Agreements;

/// <summary>Lists the game's agreements as links.</summary>
public sealed class TrelvanSignedAgreementsBehaviour() : AgreementLinksDialog<TrelvanAssignedAgreements>("TrelvanAgreementSigningListDialog",
    new("AgreementSigning_List_DialogEnter", "AgreementSigning_List_DialogExit", "AgreementSigningListDialogExit"),
    new("AgreementSigning.Agreements.One", "AgreementSigning.Agreements.Two", Prefix + "AgreementText", Prefix + "AgreementButton", HidesUnused: true))
{
    private const string Prefix = "AgreementSigning.List.";

    private Action? closeAction;

    public void SetOnClose(Action? action) => closeAction = action;

    public override void Close() => ActAndLeave(closeAction);

    protected override void SetUp(TrelvanAssignedAgreements record)
    {
        ShowLinks(record.Agreements);
        Wire(Prefix + "Close", Close);
    }
}
