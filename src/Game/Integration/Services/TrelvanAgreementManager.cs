using Hushery.Engine;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Agreements;
using UGUI;

/// <summary>Has the player sign the publisher's agreements. Every status request ends in the popup or in the scripts' next window.</summary>
[ScriptVisible]
public class TrelvanAgreementManager : Singleton<TrelvanAgreementManager>
{
    /// <summary>What the popup shows.</summary>
    public TrelvanAgreementSigningFile? trelvanAgreementSigningStatus;

    /// <summary>All agreements of the game; null until they have arrived.</summary>
    public List<TrelvanAgreement>? TrelvanAgreementList;

    private TrelvanAgreementSigning _agreementSigning = null!;

    protected override void Init()
    {
        _agreementSigning = DrovikInstance.Get().GetPreparedAgreementSigning();
        RequestAssigned(null);
    }

    public void OnRequestStatusAsapClick() => _agreementSigning.Signing().InformAsap(ShowSigningDialog);

    public void OnRequestStatusKindlyClick() => _agreementSigning.Signing().InformKindly(ShowSigningDialog);

    public void OnRequestStatusCustomClick()
    {
        UINetLoadingMgr.Instance.Show();
        _agreementSigning.Signing().InformIfMatch("kindly", (error, status) =>
        {
            UINetLoadingMgr.Instance.Close();
            ShowSigningDialog(error, status);
        });
    }

    public void OnRequestAgreementSettingClick() => RequestAssigned(ShowAgreements);

    public void OnRequestAgreementSignedClick() => _agreementSigning.Termination().RequestAssignedAgreements((error, file, _) =>
    {
        if (file == null)
            Log.Warning("The signed agreements could not be loaded: " + error.GetReadableUniqueCode());
        else
            ShowAgreements(file.GetAgreements());
    });

    /// <summary>Asks for all agreements of the game. After a failure the answer is null, and the list stays as it was.</summary>
    public void RequestAssigned(Action<List<TrelvanAgreement>?>? answer) => _agreementSigning.RequestAssignedAgreements((error, assigned) =>
    {
        if (assigned == null)
            Log.Warning("The agreements could not be loaded: " + error.GetReadableUniqueCode());
        else
            TrelvanAgreementList = assigned.Agreements;
        answer?.Invoke(assigned?.Agreements);
    });

    /// <summary>Shows an agreement's text in the browser.</summary>
    public static void OpenPage(TrelvanAgreement agreement) => Device.OpenAddress(agreement.URL ?? "");

    internal static void ShowNextWindow() => LuaManager.Instance?.Execute("GameController.WindowConfig:ShowNextWindow()");

    /// <summary>After a failure the player is asked again at the next status request.</summary>
    internal void Sign(TrelvanAgreementSigningFile? file) => _agreementSigning.Sign(file, error =>
    {
        if (error.IsOccurred())
            Log.Warning("The agreements could not be signed: " + error.GetCode());
    });

    private static void ShowAgreements(List<TrelvanAgreement>? agreements)
    {
        foreach (var x in agreements ?? [])
            Log.Info($"{x.ID}, {x.LocalizedName}, {x.Version}: {x.URL}");
    }

    private void ShowSigningDialog(TrelvanError error, TrelvanAgreementSigningStatus? status)
    {
        if (status?.PrepareFileToBeSigned(null) is { } file)
        {
            trelvanAgreementSigningStatus = file;
            if (CUIManager.Instance.OpenForm(UIFormName.Announcement, false, true, false) != null)
                return;
        }
        // "Already signed" comes as an error, too.
        if (status == null)
            Log.Warning("The signing status could not be loaded: " + error.GetReadableUniqueCode());
        ShowNextWindow();
    }
}
