/*
 * Checks the alert service, which shows one question at a time while others wait in the order they
 * were asked. Tests ask through UIAlertMgr.Instance, read the open form through Alert and Labels,
 * and answer with Press. The callbacks made by Answer write to the shared list of answers, which
 * thus tells who heard what, and in which order. A further form, for network faults, collects
 * retries instead of queueing them.
 */
using GameCore.UGUI;
using Hushery.Engine;
using Hushery.Game.Tests.Ui.Forms;

namespace Hushery.Game.Tests.Ui.Services;

public class AlertTests : FormTest
{
    private readonly List<string> answers = [];

    /// <summary>
    /// Looked up anew on each use, so it follows the form that is open now; with none open, reading
    /// from it throws.
    /// </summary>
    private static AlertForm Alert => Manager.GetForm<AlertForm>(UIFormName.AlertUiForm)!;

    /// <summary>
    /// Hidden buttons are left out, and the order of the array gives "No Yes" for two answers.
    /// </summary>
    private static IEnumerable<Label> Labels =>
        new[] { Alert.CancelText, Alert.BtnOk1Text, Alert.BtnOk2Text }.Where(label => label.SceneObject.ActiveInTree);

    [Theory]
    [InlineData(AlertType.Sure, "Fine", "Fine", "True")]
    [InlineData(AlertType.SureOrCancel, "No Yes", "Yes", "True")]
    [InlineData(AlertType.SureOrCancel, "No Yes", "No", "False")]
    public void OneOrTwoAnswers(AlertType type, string shown, string pressed, string answer)
    {
        // The strings hold a backslash and an n, two characters. The title shows them as they are,
        // while the content turns them into a line break.
        UIAlertMgr.Instance.Show("a\\nb", "a\\nb", type, Answer(), "Yes", "Fine", "No");
        Assert.Equal(("a\\nb", "a\nb", shown), (Alert.TxtTitle.Text, Alert.TxtContent.Text, string.Join(" ", Labels.Select(label => label.Text))));

        Press(pressed);
        Step();
        Assert.Equal([answer], answers);
        Assert.Equal("", Listed);
    }

    [Fact]
    public void AButtonCutsNoPrice()
    {
        UIAlertMgr.Instance.Show("", "", AlertType.SureOrCancel, null, "Buy for Rp\u00A01.499.000,00", "", "No");
        Step();
        var text = Alert.BtnOk1Text;
        // The height at a width of 1000 serves as that of one line. Two lines mean that the text
        // breaks before the price but not within it, where a no-break space and points stand.
        Assert.Equal(text.HeightAt(1000) * 2, text.PreferredHeight, 0.01);
    }

    [Fact]
    public void EachQuestionKeepsItsPlaceUntilItIsAnswered()
    {
        // Show2 takes two callbacks for one question, and both hear the same answer.
        UIAlertMgr.Instance.Show2("", "first", Answer("first "), Answer("second "), "Yes", "", "No");
        UIAlertMgr.Instance.Show("", "busy", AlertType.Sure, Answer("mine "), "", "Again", "");
        UIAlertMgr.Instance.Show("", "last", AlertType.SureOrCancel, Answer("last "), "Yes", "", "No");
        // One answer serves all who fail alike, and a heartbeat that asks once more asks nothing new.
        var heartbeat = Answer("yours ");
        UIAlertMgr.Instance.Show("", "busy", AlertType.Sure, heartbeat, "", "Again", "");
        UIAlertMgr.Instance.Show("", "busy", AlertType.Sure, heartbeat, "", "Again", "");

        Assert.Equal("first", Alert.TxtContent.Text);
        // The next question is up as soon as the click returns, so it can be read without a step.
        Press("No");
        Assert.Equal("busy", Alert.TxtContent.Text);
        // The same request is now on screen instead of waiting, and still "yours" is told once.
        UIAlertMgr.Instance.Show("", "busy", AlertType.Sure, heartbeat, "", "Again", "");
        Press("Again");
        Assert.Equal("last", Alert.TxtContent.Text);
        Press("Yes");
        Step();
        Assert.Equal(["first False", "second False", "mine True", "yours True", "last True"], answers);
        Assert.Equal("", Listed);
    }

    [Fact]
    public void WhatWaitedGoesWithAllForms()
    {
        UIAlertMgr.Instance.Show("", "old", AlertType.Sure, null, "", "OK", "");
        UIAlertMgr.Instance.Show("", "older", AlertType.Sure, null, "", "OK", "");
        Manager.CloseAllForm(null, true, true);
        // Had "older" outlived the closing, it would stand before this question. A null title or
        // content is shown as empty text.
        UIAlertMgr.Instance.Show(null!, null!, AlertType.Sure, Answer(), "", "OK", "");
        Assert.Equal(("", ""), (Alert.TxtTitle.Text, Alert.TxtContent.Text));
        Press("OK");
        Step();
        Assert.Equal(["True"], answers);
        Assert.Equal("", Listed);
    }

    [Fact]
    public void AnAskerThatFailsKeepsTheAnswerFromNobody()
    {
        // Both askers share one question as their texts are alike. The first one's exception must
        // neither leave the click nor hold back the second answer or the next question.
        UIAlertMgr.Instance.Show("", "busy", AlertType.Sure, _ => throw new InvalidOperationException("I have failed."), "", "OK", "");
        UIAlertMgr.Instance.Show("", "busy", AlertType.Sure, Answer(), "", "OK", "");
        UIAlertMgr.Instance.Show("", "next", AlertType.Sure, null, "", "OK", "");
        Press("OK");
        Assert.Equal(["True"], answers);
        Assert.Equal("next", Alert.TxtContent.Text);
    }

    [Fact]
    public void AFormThatIsTakenAwayMakesRoomForTheNextQuestion()
    {
        foreach (var text in new[] { "taken away", "answered", "waits" })
            UIAlertMgr.Instance.Show("", text, AlertType.Sure, _ => Manager.CloseAllForm(null, true, true), "", "OK", "");
        // Closes the form without an answer. Its callback must not run, as that would clear the
        // queue and "answered" would not appear.
        Manager.CloseForm(UIFormName.AlertUiForm);
        Assert.Equal("answered", Alert.TxtContent.Text);

        // The answer ends all screens, and with them what they would still ask.
        Press("OK");
        Step();
        Assert.Equal("", Listed);
    }

    [Fact]
    public void AnAnswerMayAskAgain()
    {
        // The second question is asked while the click on the first is still being handled. The
        // step then shows that the end of the first does not take the new one along.
        UIAlertMgr.Instance.Show("", "Sure?", AlertType.Sure, _ => UIAlertMgr.Instance.Show("", "Really?", AlertType.Sure, Answer(), "", "OK", ""), "", "OK", "");
        Press("OK");
        Step();
        Assert.Equal("Really?", Alert.TxtContent.Text);
        Press("OK");
        Assert.Equal(["True"], answers);
    }

    [Fact]
    public void ALongMessageScrollsAndLeavesTheButtonInSight()
    {
        UIAlertMgr.Instance.Show("", string.Concat(Enumerable.Repeat("Read this. ", 500)), AlertType.Sure, null, "", "OK", "");
        Step();
        Step(0.5f);
        var (button, text) = (Manager.GetRect(Alert.BtnOK2.SceneObject), Manager.GetRect(Alert.TxtContent.SceneObject));
        // The screen is 1334 high and Y grows downwards: the button ends within the lowest part of
        // the screen, while the text runs on below it.
        Assert.InRange(button.YMax, 1000, 1334);
        Assert.True(text.YMax > 1334);

        PointerInput.MoveTo(new(375, 667));
        PointerInput.Wheel(-3);
        Step();
        Assert.True(Manager.GetRect(Alert.TxtContent.SceneObject).Y < text.Y);
    }

    [Fact]
    public void OnePressTriesEverythingAgain()
    {
        UIAlertMgr.Instance.ShowNetworkAlert(0, () => throw new InvalidOperationException("Still no connection."));
        var form = Manager.GetForm<NetworkAlertForm>(UIFormName.NetworkAlert)!;
        Assert.Equal("Network link failed", form.txtTips.Text);
        // A second fault while the form is open replaces its text and adds its retry to the first.
        UIAlertMgr.Instance.ShowNetworkAlert(404, () => answers.Add("second"));
        Assert.Equal("protocol error:404", form.txtTips.Text);

        // Runs both retries; the first throws, and the second must be reached all the same.
        form.btnConnectNetwork.onClick.Invoke();
        Step();
        Assert.Equal(["second"], answers);
        Assert.Equal("", Listed);
    }

    private Action<bool> Answer(string who = "") => value => answers.Add(who + value);

    /// <summary>
    /// Single fails the test if no visible label, or more than one, has this text. The click goes
    /// to the button found above the label.
    /// </summary>
    private static void Press(string text) =>
        Labels.Single(label => label.Text == text).SceneObject.GetInAncestors<UITweenButton>()!.OnPointerClick(new PointerEvent());
}
