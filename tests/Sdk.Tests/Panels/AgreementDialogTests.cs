/*
 * Opens the agreement dialogs from their real templates and checks links, buttons, closing and the
 * handling of missing parts. A test sets its callbacks, calls ShowData with a file from FileOf,
 * clicks by object name and, where a dialog is to vanish, lets the exit play before looking again.
 * Callbacks write into Heard and logged errors land in Errors, both inherited from PanelTest.
 */
using Hushery.Engine;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Agreements;

namespace Hushery.Sdk.Tests.Panels;

public sealed class AgreementDialogTests : PanelTest
{
    private const string Signing = "AgreementSigning.Signing.", List = "AgreementSigning.List.";

    /// <summary>
    /// There are two layouts: up to two agreements use buttons 1 and 2, more use 3 to 6. With 3
    /// agreements, buttons 3 to 6 show A1, A2, A3 and an empty text, hence the trailing comma; with
    /// 5, the fifth has no button.
    /// </summary>
    [Theory]
    [InlineData(1, 1, "A1,")]
    [InlineData(2, 1, "A1,A2")]
    [InlineData(3, 3, "A1,A2,A3,")]
    [InlineData(5, 3, "A1,A2,A3,A4")]
    public void LinksLeadToTheirAgreements(int count, int firstLink, string texts)
    {
        var dialog = Open<TrelvanInformingBehaviour>("Agreements/Informing");
        dialog.SetOnViewAgreement((_, agreement) => Heard.Add(agreement.LocalizedName!));
        // Shows the larger layout first, so that links left over from it would turn up in the list
        // of shown buttons.
        dialog.ShowData(FileOf(4));
        dialog.ShowData(FileOf(count));

        var shown = Enumerable.Range(1, 6).Where(number => IsShown(Signing + "AgreementButton" + number)).ToList();
        Assert.Equal(firstLink, shown[0]);
        Assert.Equal(texts, string.Join(',', shown.Select(number => TextOf(Signing + "Agreement" + number))));
        shown.ForEach(number => Click(Signing + "AgreementButton" + number));
        // A button without an agreement is clicked as well and must report nothing, which is why
        // the trailing comma is trimmed from the expected names.
        Assert.Equal(texts.TrimEnd(','), string.Join(',', Heard));
        Assert.Empty(Errors);
    }

    [Fact]
    public void SigningCountsOnceAndLeavesTheDialogOpen()
    {
        var dialog = Open<TrelvanInformingBehaviour>("Agreements/Informing");
        dialog.SetLifeCycle(this);
        dialog.SetOnSign(Note("sign"));
        dialog.ShowData(FileOf(2));
        Click(Signing + "Sign");
        // The second click must not sign again, and once signed, neither it nor Close takes the
        // dialog away. That is left to DismissOnSigned, so whoever handles the signature decides
        // when the dialog goes.
        Click(Signing + "Sign");
        dialog.Close();
        LetExitEnd();
        Assert.True(IsShown("Informing"));

        dialog.DismissOnSigned();
        LetExitEnd();
        Assert.False(IsShown("Informing"));
        Assert.Equal(["prepared", "shown", "sign", "dismissed"], Heard);
    }

    [Fact]
    public void ClosingWithoutSigningQuits()
    {
        Open<TrelvanInformingBehaviour>("Agreements/Informing").ShowData(FileOf(2));
        Click(Signing + "Close");
        LetExitEnd();
        // Here Close means refusing the agreements, and the loop has been told to quit.
        Assert.True(Loop.HasQuit);
    }

    [Fact]
    public void TheListShowsAHiddenLinkAgain()
    {
        var dialog = Open<TrelvanSignedAgreementsBehaviour>("Agreements/SignedList");
        // One agreement hides the second button; the next call with two has to bring it back and
        // fill it.
        dialog.ShowData(new TrelvanAssignedAgreements { Agreements = FileOf(1).GetAgreements()! });
        Assert.False(IsShown(List + "AgreementButton2"));
        dialog.ShowData(new TrelvanAssignedAgreements { Agreements = FileOf(2).GetAgreements()! });
        Assert.Equal("A2", TextOf(List + "AgreementText2"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void NoButtonActsWhileTheExitPlays()
    {
        var dialog = Open<TrelvanTerminationBehaviour>("Agreements/Termination");
        dialog.SetOnAgree(Note("agree"));
        dialog.SetOnDisagree(Note("disagree"));
        // The second round shows that the block on clicks set by the first answer is lifted when
        // the dialog is shown again.
        for (var showing = 0; showing < 2; showing++)
        {
            dialog.ShowData(FileOf(2));
            Click("AgreementSigning.Signed.Disagree");
            // The exit is already playing but the buttons are still visible, or Click would throw.
            // Neither the repeat, the opposite answer nor Close may add to the one "disagree" of
            // the round.
            Click("AgreementSigning.Signed.Disagree");
            Click("AgreementSigning.Signed.Agree");
            dialog.Close();
            LetExitEnd();
            Assert.False(IsShown("Termination"));
        }

        Assert.Equal(["disagree", "disagree"], Heard);
        var exit = dialog.SceneObject.Get<Animator>()!.Controller!.Clips.Single(clip => clip.Name == "AgreementSignedDisagreeDialogExit");
        // Counted after two showings, so events added to the clip anew by each of them would show
        // in the number.
        Assert.Equal(3, exit.Events.Count);
    }

    [Fact]
    public void AMissingPartIsNamedOnceAndAnAssignedOneIsUsed()
    {
        const string Prefix = "AgreementSigning.SignedConfirm.";
        var dialog = Open<TrelvanTerminationConfirmingBehaviour>("Agreements/TerminationConfirming");
        dialog.SceneObject.FindBelow(Prefix + "Message")!.DestroyNow();
        var title = dialog.SceneObject.FindBelow(Prefix + "Tilte")!;
        title.Name = "Heading";
        // The renamed title can no longer be found under its expected name, so the dialog has to
        // take it from this entry. The destroyed message has no such entry and must be reported.
        dialog.Assigned.Add(new AssignedPart { Name = Prefix + "Tilte", Target = title });
        dialog.SetOnDisagree(Note("withdraw"));

        // Showing twice checks that the missing part is logged a single time and that the rest of
        // the dialog works on without it.
        for (var showing = 0; showing < 2; showing++) dialog.ShowData(new TrelvanAgreementTerminationAlert { LocalizedTitle = "Sure?" });
        Click(Prefix + "Disagree");
        LetExitEnd();

        Assert.Contains(Prefix + "Message", Assert.Single(Errors));
        Assert.Equal("Sure?", TextOf("Heading"));
        Assert.Equal(["withdraw"], Heard);
    }

    [Fact]
    public void AnUnderlineIsAsWideAsItsText()
    {
        Open<TrelvanInformingBehaviour>("Agreements/Informing").ShowData(FileOf(1));
        var text = Shown<Label>(Signing + "Tilte");
        TrelvanInformingBehaviour.CreateTextUnderLine(text);

        var line = Shown<Label>(Signing + "Tilte/Underline");
        Assert.Matches("^__+$", line.Text);
        // The line consists of whole underscores and can only approximate the text, so the
        // difference may be up to the width of one: the line's width divided by its length.
        Assert.Equal(text.PreferredWidth, line.PreferredWidth, tolerance: line.PreferredWidth / line.Text.Length);
    }

    private static TrelvanAgreementSigningFile FileOf(int count)
    {
        // Names run A1, A2 and so on in order, which lets a test read from a link's text which
        // agreement it got.
        var file = new TrelvanAgreementSigningFile { LocalizedTitle = "Our agreements" };
        file.SetAgreements([.. Enumerable.Range(1, count).Select(number => new TrelvanAgreement { LocalizedName = "A" + number })]);
        return file;
    }
}
