/*
 * Walks through the bonus offered at a chapter's end: a watched video or a post opens a popup,
 * "Collect" claims the reward from the server, and the diamonds are compared on both sides.
 * StartAtTheEnd brings a test to the chapter's end, Collect takes the reward, and TapBesideTheCard
 * puts it off. The tests then vary the order of claim, reply and closing, because the bonus may be
 * paid only once and must not get lost.
 */
using System.Numerics;
using Hushery.DeviceServices;
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;
using UGUI;
using static Hushery.Game.Tests.Integration.RunningClient;

namespace Hushery.Game.Tests.Monetisation.Marketing;

public sealed class ChapterBonusRoads : MarketingRoad
{
    private const string Ready = "Your chapter bonus is ready", Picture = "Share a picture";

    /// <summary>
    /// Hidden buttons are left out, so the list changes with the state: Watch and Post give way to
    /// "Collect bonus" when a bonus is put off, and go once it is paid.
    /// </summary>
    private static string[] Buttons => [.. Find("Head/Buttons").Transform.Children.Where(button => button.SceneObject.ActiveSelf).Select(button => button.SceneObject.GetBelow<Label>()!.Text)];

    [Fact]
    public void ASkippedVideoGivesNothingAndTheNextOneTheBonus()
    {
        StartAtTheEnd();
        Client.Press(Watch);
        Client.SkipVideo();
        Client.Pass(5);
        Assert.DoesNotContain(Ready, Text);
        Assert.Equal(0, Client.RequestsFor(Claim));

        // Marks the journal's end, so the events of the skipped video are not counted with those
        // of the watched one.
        var before = Journal.Length;
        Client.Press(Watch);
        Client.WatchVideo();
        Collect();

        // The 52 are 50 and the bonus of 2, both on the screen's side and in the server's books.
        Assert.Equal((52, 52), (Balances.Diamonds, Client.Services.Game.Balances(Player).Diamonds));
        Assert.Equal([Picture], Buttons);
        Assert.Contains("+2 diamonds", Text);
        Assert.Equal(["prompt", "impression", "reward", "close"], Journal[before..].Where(line => line.Client == "analytics").Select(line => line.Name).Take(4));
        Assert.Equal("chapter_end", (string?)Assert.Single(Points, point => (string?)point["event_name"] == "ad_reward")["area_name"]);
    }

    [Fact]
    public void ABonusThatWasPutOffNeedsNoSecondVideoAndIsPaidOnce()
    {
        StartAtTheEnd();
        Client.Press(Watch);
        Client.WatchVideo();
        // This button lies outside the popup. The tap must neither close the popup nor lose the
        // bonus.
        Client.Tap("Bg/RecompensasButton");
        Assert.Contains(Ready, Text);
        // Puts the bonus off. The video has been watched already, so the screen now offers to
        // collect instead of to watch.
        TapBesideTheCard();
        Assert.Equal(["Collect bonus", Picture], Buttons);
        Client.Press("Collect bonus");
        Collect();

        Client.Services.Clock.Offset += TimeSpan.FromSeconds(61);
        // The same chapter's end once more, where a new video can be watched although the bonus is
        // paid.
        OpenChapterEnd(Client);
        Client.Press(Watch);
        Client.WatchVideo();
        Client.Press("Collect");
        // The server refuses the second claim. The popup stays open for another try, and the
        // balance is still 52 at the end.
        Client.Sees("Reward already collected before.");
        Assert.Contains(Ready, Text);
        TapBesideTheCard();
        Assert.Equal(["Collect bonus", Picture], Buttons);
        Assert.Equal((52, 52), (Balances.Diamonds, Client.Services.Game.Balances(Player).Diamonds));
    }

    [Fact]
    public void ABonusCountsWhenItsPopupHasClosedBeforeTheReply()
    {
        StartAtTheEnd();
        Client.Press(Watch);
        Client.WatchVideo();
        // Keeps the server's reply back, so the popup can be closed while the claim is on its way.
        var release = Client.Hold(Claim);
        Client.Press("Collect");
        // Until the wait gives the screen back.
        Client.Pass(8);
        TapBesideTheCard();
        Assert.Equal(["Collect bonus", Picture], Buttons);
        // The reply now finds no popup. It must still raise the balance and take away "Collect
        // bonus", or the player could claim again.
        release();
        Client.Pass(1);

        Assert.Equal((52, 52), (Balances.Diamonds, Client.Services.Game.Balances(Player).Diamonds));
        Assert.Equal([Picture], Buttons);
        Assert.Contains("+2 diamonds", Text);
    }

    [Fact]
    public void APostEarnsTheBonusAndACancelledOneDoesNot()
    {
        StartAtTheEnd();
        Client.Press(Post);
        // Leaving the sheet without a post earns no bonus and writes no SHARE event.
        Client.PressOnSheet("Cancel");
        Client.Sees(CTextManager.Instance.GetText(143));
        Assert.DoesNotContain(Ready, Text);
        Assert.DoesNotContain(Journal, line => line.Name == "SHARE");

        Client.Press(Post);
        Client.SeesSheet($"myinhapp://book/1?invite_code={Player}");
        Client.PressOnSheet("Post");
        Client.Sees(CTextManager.Instance.GetText(142));
        Collect();
        Assert.Equal(52, Balances.Diamonds);
        Assert.Single(Journal, line => line.Name == "SHARE");
    }

    [Fact]
    public void RefusalsAreExplainedAndAReplyAfterTheCloseStillPays()
    {
        StartAtTheEnd();
        // A bare request from the scripts, with neither video nor post before it, must not open
        // the popup.
        Client.Lua("GameHelper.ChapterEndAdRewardRequest()");
        Assert.DoesNotContain(Ready, Text);
        Client.Press(Post);
        Client.PressOnSheet("Post");
        // 202 and 207 have texts of their own; 299 has none, so the server's words are shown. The
        // popup survives each refusal, which is why "Collect" can be pressed again.
        foreach (var (code, toast) in new[] { (202, "You've reached the limit for today!"), (207, "Chapter not completed, you can't"), (299, "The server's words") })
        {
            Client.Services.Prepare(Claim, PreparedReply.Code(code, "The server's words"));
            Client.Press("Collect");
            Client.Sees(toast);
        }
        TapBesideTheCard();

        // The popup goes before the reply comes, and another opens.
        Open(chapter: 1);
        Client.Press("Collect");
        CUIManager.Instance.CloseForm(UIFormName.ADSReward);
        // The late reply to chapter 1 must pay its bonus without closing this popup, which belongs
        // to chapter 2.
        Open(chapter: 2);
        Client.Pass(1);
        Assert.Contains(Ready, Text);
        Assert.Equal((52, 52), (UserDataManager.Instance.adsRewardResultInfo!.data!.diamond, Balances.Diamonds));

        // Opens the popup directly, without a video or a post.
        static void Open(int chapter) => CUIManager.Instance.OpenForm(UIFormName.ADSReward, false, true, false)!.SceneObject.Get<ADSReward>()!.SetData(1, chapter);
    }

    [Fact]
    public void APictureIsTakenAtTwiceTheSizeBeforeTheSheetRises()
    {
        StartAtTheEnd();
        var screen = new Photographed();
        Drawing.Renderer = screen;
        Client.Press(Picture);
        // A second tap while the first picture is being made. No second sheet may be left once the
        // first has been closed.
        Client.TapText(Picture);
        Client.Run(0.2f);
        Assert.False(SystemSheet.IsUp);
        Client.SeesSheet("Can you beat my score?");
        Client.PressOnSheet("Copy");

        var picture = Texture.Decode(Files.ReadBytes(Device.Clipboard))!;
        // 1500 by 2668 is twice 750 by 1334. The clipboard holds the path of the saved picture.
        Assert.Equal((1500, 2668, false), (picture.Width, picture.Height, screen.ShowedTheSheet));
        Assert.Equal(Folders.PersistentData, Path.GetDirectoryName(Device.Clipboard));
        // Kept before the sheet closes, to show afterwards that the preview's texture was
        // destroyed along with it.
        var preview = SystemSheet.Current!.Page.Picture;
        Assert.True(preview.Exists());
        Client.PressOnSheet("Close");
        Client.Pass(2);
        Assert.Equal((false, false), (preview.Exists(), SystemSheet.IsUp));
    }

    private void StartAtTheEnd()
    {
        Start();
        OpenChapterEnd(Client);
        Assert.Equal([Watch, Post, Picture], Buttons);
    }

    /// <summary>
    /// Expects the popup to be open and the claim to succeed; after a refusal the popup would stay
    /// and the check fail.
    /// </summary>
    private void Collect()
    {
        Client.Press("Collect");
        Client.Pass(1);
        Assert.DoesNotContain(Ready, Text);
    }

    private void TapBesideTheCard()
    {
        Client.Tap(new Vector2(Screen.Width / 2f, 64));
        Client.Pass(1);
    }

    private sealed class Photographed : CountingRenderer
    {
        /// <summary>
        /// Stays null until pixels are read, so a picture that was never taken does not pass for
        /// one without the sheet.
        /// </summary>
        public bool? ShowedTheSheet { get; private set; }

        /// <summary>
        /// Fills in no pixels; it notes whether the sheet was visible at the moment of the picture.
        /// The latest reading counts.
        /// </summary>
        public override void ReadPixels(RenderTexture source, int x, int y, int width, int height, Span<Color32> pixels) => ShowedTheSheet = SystemSheet.IsVisible;
    }
}
