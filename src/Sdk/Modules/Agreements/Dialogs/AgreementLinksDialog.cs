using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Agreements;

/// <summary>An agreement dialog with links to up to four agreements.</summary>
public abstract class AgreementLinksDialog<TRecord>(string tag, PanelAnimation animation, AgreementLinks links) : AgreementDialog<TRecord>(tag, animation)
{
    private TrelvanAgreementClickActionDelegate? onViewAgreement = (error, agreement) =>
    {
        if (error.IsNone() && agreement.URL is { } address) WebviewDialogHelper.Show(address);
    };

    /// <summary>Unless this is set, a link opens its agreement's page.</summary>
    public void SetOnViewAgreement(TrelvanAgreementClickActionDelegate? action) => onViewAgreement = action;

    /// <summary>Without a list the links keep their texts, but lead nowhere.</summary>
    protected void ShowLinks(List<TrelvanAgreement>? agreements)
    {
        for (var number = 1; number <= 6; number++) Parts.Wire(links.Button + number, null);
        if (agreements == null) return;

        var (first, count) = agreements.Count < 3 ? (1, 2) : (3, 4);
        Parts.SetActive(links.TwoLinkPanel, count == 2);
        Parts.SetActive(links.FourLinkPanel, count == 4);
        for (var i = 0; i < count; i++)
        {
            var (agreement, button) = (agreements.ElementAtOrDefault(i), links.Button + (first + i));
            SetText(links.Text + (first + i), agreement?.LocalizedName);
            if (links.HidesUnused) Parts.SetActive(button, agreement != null);
            if (agreement != null) Wire(button, () => onViewAgreement?.Invoke(TrelvanError.NoneError(), agreement));
        }
    }
}
