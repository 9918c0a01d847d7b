/*
 * Plays chapters of the sample book from the first line to the reward and checks what is seen,
 * heard, paid and saved. Most tests start the client, open a chapter directly or from the library,
 * and read on to a line picked by a predicate, so they depend on the story's content and not on
 * fixed ids. Several go against the player's haste: double taps, taps that go on, taps while
 * something is still arriving. Others kill the client, count what a closed chapter leaves in
 * memory, or send the steps of whole chapters without showing them.
 */
using System.Numerics;
using Hushery.Engine;
using Hushery.Game.Tests.Core.Audio;
using Hushery.Game.Tests.Integration;
using static Hushery.Game.Tests.Integration.RunningClient;

namespace Hushery.Game.Tests.Reading.Roads;

public class PlayingTests : ChapterRoad
{
    private static BubbleForm Chat => Shown<BubbleForm>().Single();

    private static SkeletonGraphic Portrait => Shown<CharacterFaceExpressionChange>().Single().RoleSkeGraphic!;

    private static SoundSource Speaker => Find("Speaker").Get<SoundSource>()!;

    /// <summary>
    /// Only a bubble that is drawn has its ui, so this is for the end of the list.
    /// </summary>
    private static SceneObject NewestBox => Bubbles.Items[^1].ui!.curBox!.sceneObject;

    /// <summary>
    /// Anything above zero counts, also a display that is still fading.
    /// </summary>
    private static bool ShowsBalance => Find("Funds").Get<Group>()!.Alpha > 0;

    [Fact]
    public void AChapterShowsEveryKindOfLineAndEndsWithItsReward()
    {
        StartToTheEnd();
        PlayFromTheLibrary();
        // Kept to show further down that the story has changed its background.
        var firstScene = Chat.PhoneCallBG.SceneObject.Get<Image>()!.Sprite;
        Assert.NotNull(firstScene);
        Assert.Contains("Tap to continue", Text);

        Client.ReadTo(line => line.dialog.Contains("{name}"));
        // The line keeps its placeholder; the nickname is put in only for the text on screen.
        Assert.Contains(Client.Line!.dialog.Replace("{name}", UserDataManager.Instance.userInfo!.data!.userinfo!.nickname), Text);
        Assert.DoesNotContain("Tap to continue", Text);
        Assert.Contains(Row.strCharacterNames![1], Text);
        Client.Until(() => Portrait.IsPlaying);

        Client.ReadTo(line => line.trigger == Picture);
        Client.Tap(NewestBox);
        Client.Run(0.4f);
        // The tap lets the picture grow, and 0.4 seconds are enough to reach the full width. A
        // second tap on it closes it.
        Assert.Equal(750, Chat.picture.RectTransform.Size.X);
        Client.Tap(Chat.picture.SceneObject);
        Assert.False(Chat.btnShowImage.SceneObject.ActiveSelf);

        Client.ReadTo(line => line.phiz_id == 2);
        Assert.Equal("worried", Portrait.Skin);
        Client.ReadTo(line => line.tips != "");
        Assert.Contains(Client.Line!.tips, Text);

        // Takes the second option where it is free and the first where the second has a price, so
        // no diamonds are spent and the reward alone changes the balance.
        Client.ReadTo(line => line.trigger == Sound, choice => choice.requirement2 == 0 ? 2 : 1);
        Assert.True(Speaker.IsPlaying);
        // Waits exactly as long as the clip, so it must have ended by itself and not started over.
        Client.Run(Speaker.Clip!.Length);
        Assert.False(Speaker.IsPlaying);
        Client.Tap(NewestBox);
        Assert.True(Speaker.IsPlaying);
        Assert.NotSame(firstScene, Chat.PhoneCallBG.SceneObject.Get<Image>()!.Sprite);

        // A tap beside the spot, or the dial, doesn't get past it.
        foreach (var kind in new[] { 41, 40 })
        {
            Client.ReadTo(line => line.dialog_type == kind);
            Client.Tap(new Vector2(8, Screen.Height / 2f));
            Assert.Equal(kind, Client.Line!.dialog_type);
        }

        var last = JsonDTManager.Instance.GetJDTChapterInfo(Book, 1)!.chapterfinish;
        Client.ReadTo(line => line.dialogid == last);
        // The kinds 40 and 41 from above are missing here, as they leave no bubble in the list.
        Assert.Equal([26, 27, 28, 36], Bubbles.Items.Select(entry => entry.bookCfg!.dialog_type).Distinct().Order());
        ScrollsBackThroughEveryBubble();
        // Reaching the last line doesn't finish the chapter. Only reading on from it does, and
        // that brings the one diamond: 50 + 1.
        Assert.Equal((last, 0), (Client.Line!.dialogid, SavedPlace.Finished));

        Client.ReadOn();
        Client.Sees("Next chapter");
        Assert.Equal((1, (10, 51)), (SavedPlace.Finished, Balances));
        Client.LoggedNoError();
    }

    [Fact]
    public void SoundsFollowTheStoryAndGoOnIntoTheNextChapter()
    {
        StartToTheEnd();
        // Has to stand before the chapter opens, so that it hears each voice from its beginning.
        var device = new FakeSoundDevice();
        Client.OpenChapter(Book);
        Client.Run(3);
        // The order is that in which the loops began. Below, the music stops and starts again
        // after the sea, so the two change places.
        Assert.Equal(["1", "sea"], Looping());
        Assert.Contains(device.Voices, voice => voice.Clip == "buzz");

        Client.ReadTo(line => line.bgmid < 0);
        Client.Run(2);
        Assert.Equal(["sea"], Looping());
        Client.ReadToEnd();
        Client.Sees("Next chapter");
        Client.Run(3);
        Assert.Equal(["sea", "1"], Looping());
        // Loops that were stopped and begun anew would give the same names as before. Only an
        // unchanged count shows that they played on across the chapters.
        var begun = device.Voices.Count(voice => voice.Loop);
        Client.Press("Next chapter");
        Client.SeesALine();
        Client.Run(3);
        Assert.Equal(["sea", "1"], Looping());
        Assert.Equal(begun, device.Voices.Count(voice => voice.Loop));

        Client.Tap("Header/Back");
        Client.Run(1.5f);
        Assert.Empty(Looping());
        Client.LoggedNoError();

        string[] Looping() => [.. device.Sounding.Where(voice => voice.Loop).Select(voice => voice.Clip)];
    }

    [Fact]
    public void WithoutSoundsAStoryIsSilent()
    {
        StartToTheEnd();
        Client.Press("Me");
        Client.Press("Sounds");
        var device = new FakeSoundDevice();
        Client.OpenChapter(Book);
        Client.Run(4);
        // Without this the check below would pass on an empty list. The voices do play, but at no
        // volume.
        Assert.NotEmpty(device.Voices);
        Assert.All(device.Voices, voice => Assert.Equal(0, voice.Volume));
    }

    [Fact]
    public void APaidOptionIsChargedOnceAndStaysPaid()
    {
        StartToTheEnd();
        Client.OpenChapter(Book);
        Client.ReadToChoice();
        var free = Client.Line!;
        Assert.False(ShowsBalance);
        Client.Choose(2);
        Assert.Equal(free.next_2, Client.Line!.dialogid);

        var paid = JsonDTManager.Instance.GetBookChapterDialogList(Book, 1)!.First(line => line.requirement2 > 0);
        // Stops one line before the paid choice, so that the tap below brings it up and the next
        // one meets it while it arrives.
        Client.ReadTo(line => line.next == paid.dialogid);
        Client.Tap(new Vector2(8, Screen.Height / 2f));
        // Options that are still arriving take no tap.
        Client.TapBlindly(MiddleOf(Option(2).SceneObject));
        Client.Run(0.7f);
        // The early tap has changed nothing: the choice still stands, now with the balance beside
        // it.
        Assert.Equal((paid, true), (Client.Line, ShowsBalance));

        var button = MiddleOf(Option(2).SceneObject);
        Client.Tap(button);
        // As from a second finger, which the wait mask comes too late for.
        LuaManager.Instance!.CallFunction("GameHelper", "SaveStepRequest1", Book, 1, paid.dialogid, paid.requirement2, 1, true);
        Client.TapBlindly(button);
        Client.Run(1.5f);

        // Two taps and a direct call have asked for the option, yet its price is gone only once.
        Assert.Equal((paid.next_2, (10, 50 - paid.requirement2)), (Client.Line!.dialogid, Balances));
        var sent = Client.Services.Requests.Where(request => request.Parameter("dialogid") == $"{paid.dialogid}" && request.Path == "/api_saveStep");
        // Steps sent with option 0 are left out, and a single one that chooses remains.
        Assert.Equal(["2"], sent.Select(request => request.Parameter("option")).Where(option => option != "0"));
        Assert.False(ShowsBalance);

        Client.Tap("Header/Back");
        Client.Lua($"require('logic.server').Call('ResetBook', {{ {Book} }})");
        Client.Until(() => SavedPlace.Line == 1);
        Client.OpenChapter(Book);
        Client.ReadToPaidChoice();
        // Neither a price on the option nor the balance: after the reset it is known as paid.
        Assert.False(Option(2).DiamaondImage.SceneObject.ActiveSelf || ShowsBalance);
        Client.Choose(2);
        Assert.Equal((10, 50 - paid.requirement2), Balances);
        Client.LoggedNoError();
    }

    /// <summary>
    /// The first number is the pause between taps. The second is the distance between two thumbs
    /// that take turns, where 0 is a single thumb.
    /// </summary>
    [Theory]
    [InlineData(0.3f, 0)]
    [InlineData(0.5f, 0)]
    [InlineData(0.3f, 250)]
    public void WhoTapsOnAndOnTakesNoOptionBeforeHeCanHaveReadIt(float secondsBetween, float betweenThumbs)
    {
        StartToTheEnd();
        Client.OpenChapter(Book);
        var choice = JsonDTManager.Instance.GetBookChapterDialogList(Book, 1)!.First(line => line.requirement2 > 0);
        // Three lines ahead, so the tapping is in full swing when the choice comes up.
        Client.ReadTo(line => line.dialogid == choice.dialogid - 3);
        // The clock starts with the first tap after which the choice stands there. At 0.5 seconds
        // a tap it shows 2.5 after five taps.
        var (taps, secondsThere) = (0, 0f);
        while (secondsThere < 2.5f)
            TapOn();
        Assert.Equal((choice, (10, 50)), (Client.Line, Balances));

        // It must not seem dead either.
        while (secondsThere < 5)
            TapOn();
        Assert.NotEqual(choice, Client.Line);

        void TapOn()
        {
            // The remainder is 0 or 1, which puts the taps half the distance to the left and to
            // the right of the middle: 125 each way for 250.
            Client.TapBlindly(new Vector2(Screen.Width / 2f + (taps++ % 2 - 0.5f) * betweenThumbs, 175));
            Client.Run(secondsBetween);
            // Once begun, the clock runs on even when the choice has been taken; otherwise the
            // second loop would not end.
            secondsThere += secondsThere > 0 || Client.Line == choice ? secondsBetween : 0;
        }
    }

    [Fact]
    public void WhoTapsOnPastTheEndOpensNoChapterBeforeHeCanHaveReadWhatItCosts()
    {
        StartToTheEnd();
        Client.OpenChapter(Book);
        var last = JsonDTManager.Instance.GetJDTChapterInfo(Book, 1)!.chapterfinish;
        Client.ReadTo(line => line.dialogid == last);
        // Seven taps take 2.8 seconds, long enough to go past the last line and on while the panel
        // comes up. The next chapter would cost a key, so ten keys show that it stayed closed.
        for (var tap = 0; tap < 7; tap++)
        {
            // The lower edge of the chat, where the upper one of "Next chapter" comes up.
            Client.TapBlindly(new Vector2(500, 124));
            Client.Run(0.4f);
        }
        Client.Sees("Next chapter");
        Assert.Equal((10, 51), Balances);
    }

    [Theory]
    [InlineData(0.8f, 1)]
    // Too soon, it counts with the next.
    [InlineData(0.3f, 2)]
    public void WhoMovesToTheOptionBesideHisThumbGetsItAtOnce(float secondsToLook, int presses)
    {
        StartToTheEnd();
        Client.OpenChapter(Book);
        var choice = JsonDTManager.Instance.GetBookChapterDialogList(Book, 1)!.First(line => line.requirement2 > 0);
        Client.ReadTo(line => line.next == choice.dialogid);
        // "Tap to continue" stands there, and 68 above it the first of two options.
        var hint = new Vector2(Screen.Width / 2f, 224);
        Client.Tap(hint);
        Client.Run(secondsToLook);
        for (var press = 0; press < presses; press++)
        {
            // Checked before each press, so a press that counts too early fails here.
            Assert.Equal(choice, Client.Line);
            Client.TapBlindly(hint + new Vector2(0, 68));
            Client.Run(0.4f);
        }
        Assert.Equal(choice.next_1, Client.Line!.dialogid);
    }

    [Fact]
    public void ADoubleTapOnAPictureOpensItOnce()
    {
        StartToTheEnd();
        Client.OpenChapter(Book);
        Client.ReadTo(line => line.trigger == Picture);
        Client.Run(0.5f);
        // Measured once, before anything opens, so both taps hit the same spot.
        var picture = MiddleOf(Find("box/image"));
        Client.TapBlindly(picture);
        Client.Run(0.15f);
        Client.TapBlindly(picture);
        Client.Run(0.5f);
        // Finding it is the check. A tap on the enlarged picture closes it, so a second tap that
        // got through would have left nothing here.
        Find("Zoom/Picture");
    }

    [Fact]
    public void WhereNoMethodCanBeReplacedAChapterPlaysToItsEnd()
    {
        StartToTheEnd();
        // Makes each attempt to replace a method fail, as on a system that doesn't allow it. It
        // has to be in place before the chapter opens.
        Client.Lua("rawset(host, 'patch', function() error('not on this system') end)");
        Client.OpenChapter(Book);
        Client.ReadTo(line => line.trigger == Sound, _ => 2);
        Client.Tap(NewestBox);
        Client.ReadToEnd(_ => 2);

        Client.Sees("Next chapter");
        // The second option is taken everywhere, also the one for 12, and the chapter gives 1
        // back: 39.
        Assert.Equal((10, 50 - 12 + 1), Balances);
        // The failure is told once, not at each attempt, and not as an error, as the next check
        // shows.
        Assert.Single(Client.Lines.ToString().Split('\n'), line => line.Contains("not on this system"));
        Client.LoggedNoError();
    }

    /// <summary>
    /// The client is killed in three states: after a plain line, at an open paid choice, and just
    /// after paying.
    /// </summary>
    [Fact]
    public void AfterBeingKilledTheStoryGoesOnAtTheSameLine()
    {
        StartToTheEnd();
        Client.OpenChapter(Book);
        Client.ReadToChoice();
        Client.Choose(2);
        Client.ReadOn();
        ComesBack();

        Client.ReadToPaidChoice();
        var price = Client.Line!.requirement2;
        ComesBack();
        Assert.True(ShowsBalance);
        Client.Choose(2);
        ComesBack();
        Assert.Equal((10, 50 - price), Balances);

        void ComesBack()
        {
            // Has to be read before the kill, as the list belongs to the client that ends there.
            var before = ListedLines;
            Client.LoggedNoError();
            Client.Kill();
            StartToTheEnd();
            Client.Sees("Continue");
            PlayFromTheLibrary();
            // At most the last 30 lines come back: of 45 these are the last 30, of 12 all 12.
            Assert.Equal(before.TakeLast(30), ListedLines);
            // The newest bubble must be there in full at once, without fading in again, and the
            // list must stand at its lower end.
            Assert.Equal((before[^1], 1), (Client.Line!.dialogid, Bubbles.Items[^1].ui!.faderGroup.Alpha));
            Assert.Equal(0, Chat.scrollView.NormalizedY, 0.001f);
        }
    }

    [Fact]
    public void AClosedChapterLeavesNoneOfItsPictures()
    {
        StartToTheEnd();
        var before = Pictures();
        Client.OpenChapter(Book);
        Client.ReadToChoice();
        Client.Tap("Header/Back");
        // Gives the client time to let go of the chapter's pictures before they are counted.
        Client.Run(11);

        // Built-in atlases stay for the next chapter.
        Assert.All(Pictures().Except(before), name => Assert.True(Resources.Has<Texture>($"UI/Atlas/Sheets/{name}"), name));

        string[] Pictures()
        {
            // Lua collects first, so that what only scripts still held can go with the bundles.
            // The second round takes what the first has set free.
            for (var round = 0; round < 2; round++)
            {
                Client.Lua("collectgarbage()");
                ABSystem.Instance.GC();
                Client.Step();
            }
            return [.. ObjectRegistry.All<Texture>().Select(texture => texture.Name)];
        }
    }

    [Fact]
    public void AClosedChapterLeavesNoneOfItsLines()
    {
        StartToTheEnd();
        // The first chapter also brings in what stays for good, so only the growth from the second
        // one counts.
        var held = HeldAfterAChapter();
        // Each has more than a hundred.
        Assert.InRange(HeldAfterAChapter(), 0, held + 50);

        int HeldAfterAChapter()
        {
            Client.OpenChapter(Book);
            Client.Tap("Header/Back");
            Client.Run(1);
            var scripts = (LuaEnvironment)LuaManager.Instance!.GetLuaEnv()!;
            // What one collector frees may have held something of the other's.
            for (var round = 0; round < 4; round++)
            {
                scripts.Collect();
                GC.Collect();
                GC.WaitForPendingFinalizers();
                Client.Step();
            }
            // The number of objects that scripts still hold on to, which would grow with the lines
            // if a closed chapter kept them.
            return scripts.Handles.Objects;
        }
    }

    [Fact]
    public void TheNextChapterCostsOneKeyOnce()
    {
        StartToTheEnd();
        Client.OpenChapter(Book);
        Client.ReadToEnd();
        Client.Press("Next chapter");
        Client.SeesALine();
        Client.ReadOn();
        var line = Client.Line!;
        // The reward of chapter 1 makes 51, and the new chapter takes one key of ten. Coming back
        // to it below must leave both as they are.
        Assert.Equal((2, (9, 51)), (line.chapterid, Balances));

        Client.Tap("Header/Back");
        PlayFromTheLibrary();

        Assert.Equal((line.dialogid, (9, 51)), (Client.Line!.dialogid, Balances));
        // One of each prop is still there, so the chapter was paid with a key and not with one of
        // them.
        Assert.Equal([1, 1], new[] { LocalServices.Prop.KeyCoupon, LocalServices.Prop.KeyPass }.Select(prop => Client.Services.Game.PropCount(Player, prop)));
        Client.LoggedNoError();
    }

    /// <summary>
    /// The two numbers are the options taken at free choices in chapters 1 and 2. The name is that
    /// of the last picture in chapter 3.
    /// </summary>
    [Theory]
    [InlineData(1, 1, "village")]
    [InlineData(1, 2, "one-man")]
    [InlineData(2, 1, "hand")]
    public void EarlierChoicesDecideTheEnding(int inFirstChapter, int inSecondChapter, string picture)
    {
        StartToTheEnd();
        HurryThrough(1, inFirstChapter);
        HurryThrough(2, inSecondChapter);
        Client.OpenChapter(Book, 3);
        List<string> pictures = [];
        // The predicate never accepts a line, so the chapter is read to its end while the pictures
        // are noted in order.
        Client.ReadTo(line =>
        {
            if (line.trigger == Picture)
                pictures.Add(line.selection_1);
            return false;
        });

        Assert.Equal(picture, pictures[^1]);
        Client.Sees($"You have finished \"{Row.bookname}\"", within: 30);
        // Two chapters at one key each leave 8. No paid option was taken, so the 4 more diamonds
        // are the rewards of the three chapters.
        Assert.Equal((3, (8, 54)), (SavedPlace.Finished, Balances));
        Client.LoggedNoError();
    }

    /// <summary>Sends only the steps that the server insists on, with this option wherever it is free.</summary>
    private void HurryThrough(int chapter, int option)
    {
        Client.OpenChapter(Book, chapter);
        var lines = JsonDTManager.Instance.GetBookChapterDialogList(Book, chapter)!;
        foreach (var line in lines.Where(line => line.selection_num > 0 || line == lines[^1]))
        {
            // 0 where there is nothing to choose, and 1 at a choice with a price, so that no
            // diamonds are spent.
            var taken = line.selection_num == 0 ? 0 : line.requirement2 > 0 ? 1 : option;
            var isAnswered = false;
            GameHttpNet.Instance.Post(
                "api_saveStep",
                new() { ["bookid"] = $"{Book}", ["chapterid"] = $"{chapter}", ["dialogid"] = $"{line.dialogid}", ["option"] = $"{taken}" },
                (_, _) => isAnswered = true);
            // The next step waits for the answer to this one, so the server gets them in the order
            // of the story.
            Client.Until(() => isAnswered);
        }
    }

    private void ScrollsBackThroughEveryBubble()
    {
        HashSet<UI.UIBubbleData> seen = [];
        // Runs until each entry has been seen, turning four notches a round, and gives up after a
        // hundred rounds.
        for (var notches = 0; seen.Count < Bubbles.Items.Count; notches += 4)
        {
            Assert.True(notches < 400, "Some bubbles never came into view.");
            // A drawn bubble can be handed on to another entry while scrolling, so it counts only
            // if it holds this one.
            foreach (var entry in Bubbles.Items.Where(entry => entry.ui?.data == entry))
            {
                // Places in the list are counted downward from its top, but the screen's Y grows
                // upward, hence the sign.
                Assert.Equal((1, -entry.leftTop.Y), (entry.ui!.faderGroup.Alpha, entry.ui.transform.AnchoredPosition.Y));
                seen.Add(entry);
            }
            Client.Wheel(new Vector2(8, Screen.Height / 2f), 4);
        }
    }
}
