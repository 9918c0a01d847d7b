/*
 * Fills the signing popup with the texts and links of one signing file and reports the player's
 * choice through two callbacks. SetUp wires the buttons to lambdas that read the callback fields
 * when pressed, so a callback set after SetUp still counts. Signing leaves the popup open, and
 * DismissOnSigned then plays its exit.
 */
using System.Numerics;
using Hushery.Engine;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Agreements;

/// <summary>Shows what is to be signed. It stays after the sign button, until <see cref="DismissOnSigned"/>.</summary>
public sealed class TrelvanInformingBehaviour() : AgreementLinksDialog<TrelvanAgreementSigningFile>("TrelvanAgreementSigningAgreeDialog",
    new("AgreementSigning_Signing_DialogEnter", "AgreementSigning_Signing_DialogExit", "AgreementSigningAgreeDialogExit"),
    new(Prefix + "TwoAgreements", Prefix + "FourAgreements", Prefix + "Agreement", Prefix + "AgreementButton"))
{
    private const string Prefix = "AgreementSigning.Signing.";

    /// <summary>
    /// The initializer belongs to closeAction alone; signAction starts as null.
    /// </summary>
    private Action? signAction, closeAction = ApplicationHelper.Quit;

    /// <summary>Lays a line of "_" over a text, as wide as the text is.</summary>
    public static void CreateTextUnderLine(Label text)
    {
        var line = SceneObject.Copy(text.SceneObject, text.Transform).Get<Label>()!;
        line.SceneObject.Name = "Underline";
        var rect = line.RectTransform;
        (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta, rect.AnchoredPosition) = (Vector2.Zero, Vector2.One, Vector2.Zero, Vector2.Zero);
        // A single "_" is set first so that its width can be measured. A text 100 wide over a "_"
        // 8 wide gives 12.5, rounded to 12 characters; Max keeps at least one.
        line.Text = "_";
        line.Text = new string('_', Math.Max(1, (int)MathF.Round(text.PreferredWidth / line.PreferredWidth)));
    }

    public void SetOnSign(Action? action) => signAction = action;

    /// <summary>Unless this is set, the close button quits the app.</summary>
    public void SetOnClose(Action? action) => closeAction = action;

    public void DismissOnSigned() => PlayExit();

    /// <summary>
    /// Together with the empty Close this ignores outside requests to close, so the player has to
    /// use one of the two buttons.
    /// </summary>
    public override bool CanClose() => false;

    public override void Close()
    {
    }

    protected override void SetUp(TrelvanAgreementSigningFile record)
    {
        SetText(Prefix + "Tilte", record.LocalizedTitle);
        SetText(Prefix + "Message", record.LocalizedCaption);
        SetText(Prefix + "SignText", record.LocalizedActionSign);
        ShowLinks(record.GetAgreements());
        Wire(Prefix + "Sign", () => Tell(signAction), isDebounced: true);
        Wire(Prefix + "Close", () => ActAndLeave(closeAction));
    }
}
