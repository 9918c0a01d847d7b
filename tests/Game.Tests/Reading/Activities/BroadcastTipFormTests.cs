/*
 * Queues broadcast messages, shows their banner and moves time in small steps to check its speed,
 * order and place.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Ui.Forms;

namespace Hushery.Game.Tests.Reading.Activities;

public class BroadcastTipFormTests : FormTest
{
    private static UserDataManager User => UserDataManager.Instance;

    [Theory]
    [InlineData(10, 7)]
    [InlineData(50, 7)]
    [InlineData(100, 13.5f)]
    public void AMessageScrollsForATimeThatItsVisibleLengthGives(int length, float seconds)
    {
        // The colour tags must not count towards the length. Lengths 10 and 50 both take 7
        // seconds, so short messages share a minimum.
        User.AddBroadcast($"<color=#F2B65A>{new string('a', length)}</color>");
        var banner = Show();
        Step(0);
        Assert.Equal(0, banner.Pill.Alpha);
        // Half the time brings the text to the middle of its way, from 400 to -375 less its width
        // at 15.7 a letter. Ten letters give (400 - 532) / 2 = -66.
        for (var i = 0; i < 50; i++)
            Step(seconds / 100);
        Assert.Equal(1, banner.Pill.Alpha);
        Assert.Equal((400 - 375 - 15.7f * length) / 2, banner.TxtContent.RectTransform.AnchoredPosition.X, 1f);

        // The pill has faded out shortly before the end, while the form closes only after it.
        Pass(seconds / 2 - 0.2f);
        Assert.Equal(0, banner.Pill.Alpha);
        Pass(0.4f);
        Assert.Null(Manager.GetForm(UIFormName.BroadcastTipForm));
    }

    [Fact]
    public void TheGameMasterComesFirstAndEachMessageFindsItsPlace()
    {
        User.AddBroadcast("");
        User.AddBroadcast("one");
        User.AddGMBroadcast("master");
        var banner = Show();
        Pass(1);
        // A second call during a message must not restart or replace it.
        Show();
        Assert.Equal(("master", -103), Seen());

        MyBooksDisINSTANCE.Instance.SetIsPlaying(true);
        ResolutionAdapter.androidisSafeArea = true;
        Pass(0.1f);
        Assert.Equal(("master", -60), Seen());
        // About 7.2 seconds have passed, just over one short message. The empty message, though
        // queued first, gets no turn.
        Pass(6.1f);
        Assert.Equal(("one", -60), Seen());

        // Closed in the middle of a message, it starts anew from the pool, and the old move doesn't cut the new one short.
        Pass(4);
        Manager.CloseForm(UIFormName.BroadcastTipForm);
        Pass(0.1f);
        User.AddBroadcast("two");
        User.AddBroadcast("three");
        Assert.Same(banner, Show());
        // Six seconds is less than the 7 of a new message, but more than the old one had left.
        Pass(6);
        Assert.Equal(("two", -60), Seen());

        (string, float) Seen() => (banner.TxtContent.Text, banner.FrameTrans.AnchoredPosition.Y);
    }

    private static BroadcastTipForm Show()
    {
        GameDataMgr.Instance.BaseResLoadFinish = true;
        UIAlertMgr.Instance.BroadcastShow();
        return Manager.GetForm<BroadcastTipForm>(UIFormName.BroadcastTipForm)!;
    }

    private static void Pass(float seconds)
    {
        for (var passed = 0f; passed < seconds; passed += 0.05f)
            Step(0.05f);
    }
}
