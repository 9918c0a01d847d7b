using GameCore.UGUI;
using Hushery.Engine;
using Trelvan.SDK.Modules.Agreements;

/// <summary>The popup for new agreements. The player can read them and sign; there is no way to refuse.</summary>
[ScriptVisible]
public class AnnouncementForm : BaseUIForm
{
    [Setting(Required = true)] public RectTransform frame = null!;
    [Setting(Required = true)] public Label title = null!, content = null!, btnOKText = null!;
    [Setting(Required = true)] public UITweenButton btnOK = null!, agreement1 = null!, agreement2 = null!, agreement3 = null!, agreement4 = null!;
    [Setting(Required = true)] public Label agreementText1 = null!, agreementText2 = null!, agreementText3 = null!, agreementText4 = null!;

    private TrelvanAgreementSigningFile? agreementSigningFile;

    public override void OnOpen()
    {
        base.OnOpen();
        btnOK.onClick.Add(OnAgreeClick);
        agreementSigningFile = TrelvanAgreementManager.Instance.trelvanAgreementSigningStatus;
        // The server may send no labels at all; the template's own then stay.
        title.Text = agreementSigningFile?.LocalizedTitle ?? title.Text;
        content.Text = agreementSigningFile?.LocalizedCaption ?? content.Text;
        btnOKText.Text = agreementSigningFile?.LocalizedActionSign ?? btnOKText.Text;

        var agreements = agreementSigningFile?.GetAgreements() ?? [];
        ShowLink(agreement1, agreementText1, agreements.ElementAtOrDefault(0));
        ShowLink(agreement2, agreementText2, agreements.ElementAtOrDefault(1));
        ShowLink(agreement3, agreementText3, agreements.ElementAtOrDefault(2));
        ShowLink(agreement4, agreementText4, agreements.ElementAtOrDefault(3));
        frame.ScaleIn();
    }

    public void OnAgreeClick()
    {
        myForm!.Close();
        TrelvanAgreementManager.ShowNextWindow();
        TrelvanAgreementManager.Instance.Sign(agreementSigningFile);
    }

    private static void ShowLink(UITweenButton link, Label label, TrelvanAgreement? agreement)
    {
        link.SceneObject.ActiveSelf = agreement != null;
        if (agreement == null)
            return;
        label.Text = agreement.LocalizedName ?? "";
        link.onClick.Clear();
        link.onClick.Add(() => TrelvanAgreementManager.OpenPage(agreement));
    }
}
