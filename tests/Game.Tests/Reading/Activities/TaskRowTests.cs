/*
 * Checks a single task row: its reward text and icon, its button, its layout, and what the
 * server's replies do to it. Row builds the widget from a task, and Answer prepares a reply, taps
 * the button and answers the question that opens. Answer returns before the reply has come, so the
 * tests wait with Client.Until, and then with Settle where nothing more may follow.
 */
using Hushery.Engine;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Reading.Activities;

public sealed class TaskRowTests : ActivityTest
{
    /// <summary>
    /// Collect is called when the video is declined, Double when it has been watched.
    /// </summary>
    private const string Collect = "/api_achievetaskprice", Double = "/api_taskadprice";

    /// <summary>
    /// Keys and diamonds together become one gift, whatever their amounts. The run of spaces in the
    /// text keeps room for the icon.
    /// </summary>
    [Theory]
    [InlineData(5, 0, 1, "5        key", "icon_3")]
    [InlineData(0, 3, 2, "3        diamonds", "icon_1")]
    [InlineData(5, 3, 0, "1        gift", "gift")]
    public void TheRewardNamesItsCurrency(int keys, int diamonds, int type, string text, string icon)
    {
        var row = Row(new() { bkey_qty = keys, diamond_qty = diamonds });

        Assert.Equal((type, text, icon), (row.type, row.TopNumberText.Text, row.TypeImage.Sprite!.Name));
    }

    /// <summary>
    /// The fill is the share done, 2 / 5 = 0.4, and must be 0 when nothing is needed. The question
    /// opens for status 0 alone.
    /// </summary>
    [Theory]
    [InlineData(0, 5, 5, 1, "btn_focus", "COLLECT")]
    [InlineData(1, 2, 5, 0.4f, "btn_focus1", "COLLECT")]
    [InlineData(2, 0, 0, 0, "btn_focus1", "COMPLETED")]
    public void OnlyAFinishedTaskTakesTheTap(int status, int times, int needed, float fill, string button, string text)
    {
        var row = Row(new() { task_status = status, finished_times = times, gold = needed });
        Tap(row.CollectButton);

        Assert.Equal(($"{times}/{needed}", fill), (row.ProssText.Text, row.Pross.FillAmount));
        Assert.Equal((button, text), (row.CollectButton.Sprite!.Name, row.CollectText.Text));
        Assert.Equal(status == 0, Client.Alert != null);
    }

    [Fact]
    public void ATaskCollectedTwiceGivesItsStarsOnce()
    {
        var stars = Hear(EventEnum.DayActivtyItemReviec);
        var row = Row(new() { star_qty = 30 });
        // A second row is needed to see the collected one move behind it, from index 0 to 1.
        Row(new());

        Answer(row, watches: false, Collect, Paid);
        // The second answer is given without waiting for the first reply. The balances are set to
        // the same totals again, but the stars would add up, so they must be reported once.
        Answer(row, watches: false, Collect, Paid);
        Client.Until(() => stars.Count > 0 && PendingWork.Count == 0);
        Client.Settle();

        Assert.Equal([30], stars);
        Assert.Equal(((7, 81), "COMPLETED", 1), (Balances, row.CollectText.Text, row.Transform.SiblingIndex));
    }

    [Theory]
    [InlineData(202, "not finished yet")]
    [InlineData(203, "already been claimed")]
    [InlineData(208, "could not be claimed")]
    public void ARefusedDoublingIsToldAndCollectsNothing(int code, string toast)
    {
        var row = Row(new());

        Answer(row, watches: true, Double, PreparedReply.Code(code));
        // The message is a toast outside the row, so the labels of the whole scene are searched.
        Client.Until(() => ObjectRegistry.All<Label>().Any(label => label.Text.Contains(toast)));
        Client.Settle();

        // The status stays 0 after a refusal, and the plain reward isn't claimed in its place.
        Assert.Equal((0, 0), (Client.Count(Collect), row.taskarr!.task_status));
    }

    [Fact]
    public void AReplyForARowThatIsGoneOnlySetsTheBalances()
    {
        var stars = Hear(EventEnum.DayActivtyItemReviec);
        var row = Row(new());

        Answer(row, watches: false, Collect, Paid);
        // The row goes while its reply is still on the way. The balances belong to the player and
        // must be set all the same, but no stars may be reported.
        row.DisPoste();
        Client.Until(() => Balances == (7, 81));

        Assert.Empty(stars);
        Assert.Equal(0, Column.Transform.ChildCount);
    }

    [Fact]
    public void TheIconCoversNeitherTheAmountNorItsWord()
    {
        foreach (var amount in (int[])[1, 20, 12500])
        {
            var row = Row(new() { diamond_qty = amount });
            // The width is read before WidthOf puts other texts into the same label.
            var (icon, whole) = (row.TypeImage.RectTransform, row.TopNumberText.PreferredWidth);
            // The icon's centre must keep half its width from the number on the left and from the
            // word on the right.
            Assert.InRange(icon.AnchoredPosition.X, WidthOf($"{amount}") + icon.Rect.Width / 2, whole - WidthOf("diamonds") - icon.Rect.Width / 2);

            float WidthOf(string text)
            {
                row.TopNumberText.Text = text;
                return row.TopNumberText.PreferredWidth;
            }
        }
    }

    [Fact]
    public void ALongTaskMakesItsRowHigher()
    {
        // The group sets the row's height from its content, and the narrow column makes the long
        // texts wrap. The step afterwards lets the layout run.
        Column.AddComponent<ColumnGroup>().ControlHeight = true;
        ((RectTransform)Column.Transform).SizeDelta = new(686, 1000);
        var row = Row(new() { task_name = "Read a whole book from its first line to the last", remark = "Finish every chapter of one story, however long it takes." });
        Loop.Step(0.1f);

        RectTransform name = row.ActivtyNameText.RectTransform, remark = row.ActivtyCountText.RectTransform, stars = row.StartNumAddText.RectTransform;
        // Y grows upwards, so the bottom of one text must be above the top of the next; 0.1 allows
        // for rounding where name and remark touch.
        Assert.True(Bottom(name) > Top(remark) - 0.1 && Bottom(remark) > Top(stars));
        Assert.Equal(row.ActivtyCountText.PreferredHeight, remark.Rect.Height, 0.1);

        static float Bottom(RectTransform part) => part.LocalPosition.Y + part.Rect.YMin;
        static float Top(RectTransform part) => part.LocalPosition.Y + part.Rect.YMax;
    }

    private DayActivtyItem Row(taskarr task)
    {
        var row = Make<DayActivtyItem>("Task");
        row.DayActivtyItemInit(task, null, default, default);
        return row;
    }

    /// <summary>
    /// The reply must be prepared before the question is answered, as the answer starts the
    /// request. The tap has to open that question, so the task must be finished and not yet
    /// collected.
    /// </summary>
    private void Answer(DayActivtyItem row, bool watches, string call, PreparedReply reply)
    {
        Client.Services.Prepare(call, reply);
        Tap(row.CollectButton);
        Client.Alert!.DoResult(watches);
    }
}
