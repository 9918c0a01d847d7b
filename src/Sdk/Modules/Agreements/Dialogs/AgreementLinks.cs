namespace Trelvan.SDK.Modules.Agreements;

/// <summary>The names of a dialog's two link panels. Links 1 and 2 lie on the first, 3 to 6 on the second.</summary>
/// <param name="Text">Followed by a link's number, as is <paramref name="Button"/>.</param>
/// <param name="HidesUnused">Otherwise a link without an agreement stays, empty and idle.</param>
public sealed record AgreementLinks(string TwoLinkPanel, string FourLinkPanel, string Text, string Button, bool HidesUnused = false);
