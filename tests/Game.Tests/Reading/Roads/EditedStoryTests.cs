/*
 * Edits the lines, pictures or price of the sample book around a reader and checks that he goes on
 * at a fitting line, gets his pictures and pays only what he should. Tests that publish while the
 * client runs pack the sample in its own folder and copy the result to "live", which the server
 * reads; the copy is the moment of publication. Where the packed folder is served directly, the
 * edit is made before the start or after Stop. StartWithChapterTwoToBuy sets up the common case, a
 * reader with chapter 1 behind him and 10 keys.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Content;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Reading.Roads;

/// <summary>The writer goes on working on a book that has readers.</summary>
public class EditedStoryTests : ChapterRoad
{
    private const string Story = "books/1/story.txt", PaidChoice = "choice wade: The water is low where she is.";
    private const string Pictures = "books/1/bundle/UI/PhoneCallImage", Bundles = "resources/book/android/book_1", Index = Bundles + "/config";

    [Fact]
    public void AChapterWhoseNewPicturesAreJustBeingUploadedCostsNothing()
    {
        var sample = StartWithChapterTwoToBuy(out var served);
        // Another picture under the same name changes the bundle but not the story.
        File.Copy(Path.Combine(sample.Folder, "images/book_cover/2.jpg"), Path.Combine(sample.Folder, Pictures, "iconfair.jpg"), overwrite: true);
        sample.Pack();
        // The old index is saved and put back after the copy, so the server has the new bundles
        // beside an index that doesn't know them yet, as in the middle of an upload.
        var index = Files.ReadBytes(Path.Combine(served, Index));
        Copy(Path.Combine(sample.Served, Bundles), Path.Combine(served, Bundles));
        Files.WriteBytes(Path.Combine(served, Index), index);

        BeginLoading(2);
        Client.Sees("This chapter could not be loaded.");
        Assert.Equal((10, 50), Balances);
        // Completes the upload with the new index. The retry loads the chapter, and only now is
        // its one key taken: 10 - 1 = 9.
        Copy(sample.Served, served);
        Client.Press("Try again");
        Client.SeesALine();
        Assert.Equal((9, 50), Balances);
    }

    [Fact]
    public void NewLinesBringTheirPicturesAlsoThroughACacheThatKeepsTheOldIndex()
    {
        var sample = StartWithChapterTwoToBuy(out var served);
        // Has the client fetch the index once, so that its exact address is known below.
        Client.OpenChapter(Book, 2);
        Client.Tap("Header/Back");
        Client.Run(1);
        var known = Requests.Single(request => request.Path == '/' + Index).Target;
        const string Kept = "resources/kept/config";
        Files.WriteBytes(Path.Combine(served, Kept), Files.ReadBytes(Path.Combine(served, Index)));
        // Plays the cache: the address asked for before leads to the old index, and other requests
        // get their normal answer. The client finds the new picture only if it asks for the
        // changed index under another address.
        Client.Services.ReplyTo = request => request.Target == known ? PreparedReply.Redirect($"{Client.Services.Address}/{Kept}") : null;

        File.Move(Path.Combine(sample.Folder, Pictures, "iconfair.jpg"), Path.Combine(sample.Folder, Pictures, "icongull.jpg"));
        sample.Replace(Story, "[picture fair]", "[picture gull]");
        sample.Pack();
        Copy(sample.Served, served);
        Client.OpenChapter(Book, 2);
        Assert.NotNull(Client.Lua("return require('reading.assets').Get('UI/PhoneCallImage/icongull')"));
    }

    /// <summary>
    /// The number says how many lines he reads after paying, and the last text where he must be
    /// afterwards. With none he is back at the paid choice itself. The third case puts a choice he
    /// has never answered in front of the paid one.
    /// </summary>
    [Theory]
    [InlineData(0, "A gull lands on the rail.\n" + PaidChoice, "The water is low")]
    [InlineData(1, "A gull lands on the rail.\n" + PaidChoice, "Can you get to it?")]
    [InlineData(1, "choice stay: Do you stay?\n  Yes -> gull\n# gull\nA gull lands on the rail.\n" + PaidChoice, "The phone buzzes in a drawer")]
    public void AReaderBehindAPaidChoiceReadsOnAndPaysNoMore(int linesBehind, string edited, string goesOnAt)
    {
        var sample = new EditedSample(Temp);
        sample.Pack();
        StartToTheEnd(served: sample.Served);
        PlayFromTheLibrary();
        Client.ReadToPaidChoice();
        // Both are noted before the edit, because the added lines give the choice another id.
        var (choice, price) = (Client.Line!.dialogid, Client.Line.requirement2);
        Client.Choose(2);
        for (var line = 0; line < linesBehind; line++)
            Client.ReadOn();
        Client.Run(1);
        Assert.Equal((10, 50 - price), Balances);
        // The packed folder is served directly here, so no client may be running while it is
        // packed again.
        Stop();

        sample.Replace(Story, PaidChoice, edited);
        sample.Pack();
        StartToTheEnd(served: sample.Served);
        PlayFromTheLibrary();

        Assert.Contains(goesOnAt, Client.Line!.dialog);
        Client.Tap("Header/Back");
        Client.Lua($"require('logic.server').Call('ResetBook', {{ {Book} }})");
        Client.Until(() => SavedPlace.Line == 1);
        Client.OpenChapter(Book);
        Client.ReadToPaidChoice();
        // The other id proves that the new lines are being read. The second option must count as
        // paid all the same, so the balance below falls by one price, not two.
        Assert.NotEqual(choice, Client.Line!.dialogid);
        Client.Choose(2);
        Assert.Equal((10, 50 - price), Balances);
        Client.LoggedNoError();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AChapterThatHasBecomeDearerIsBoughtOnceItsPriceWasSeen(bool isSeenAtTheEndBefore)
    {
        var sample = StartWithChapterTwoToBuy(out var served);
        if (isSeenAtTheEndBefore)
            Client.Lua($"require('comments.chapterend').Open({{ book = {Book}, chapter = 1, line = 1, reward = 0 }})");
        else
            OpenDetail();
        // The player has one key in view when the price becomes three. His first press brings only
        // the news, and the second, on the detail with the new price, takes 10 - 3.
        sample.Replace(Story, "| keys 1 ", "| keys 3 ");
        sample.Pack();
        Copy(sample.Served, served);

        if (isSeenAtTheEndBefore)
            Client.Press("Next chapter");
        else
            PlayForKeys();
        Client.Sees("This chapter costs 3 keys now.");
        // From the end of the chapter the detail isn't open yet, so null has to be borne while
        // waiting.
        Client.Until(() => Detail?.PlayKeyShowImageText.Text == "3");
        Assert.Equal((10, 50), Balances);

        Client.Tap(Detail!.PlayButton.SceneObject);
        Client.SeesALine();
        Assert.Equal((7, 50), Balances);
        Client.LoggedNoError();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoHasPaidReadsOnAlthoughTheChapterHasBecomeDearer(bool isInTheChat)
    {
        var sample = StartWithChapterTwoToBuy(out var served);
        // Opening the chapter pays its one key, so 9 is right from here on. Paying the new price
        // as well would leave 6.
        Client.OpenChapter(Book, 2);
        Client.ReadToChoice();
        var old = Client.Line;
        if (isInTheChat)
        {
            // One saved step is refused, so going on in the chat has to get over that too.
            Client.Services.Prepare("/api_saveStep", PreparedReply.Code(500, "Not now."));
        }
        else
        {
            // The library has not heard of it, the detail has.
            Client.Services.PrepareStanding("/api_getIndexData", PreparedReply.Code(500, "Not now."));
            Client.Tap("Header/Back");
            OpenDetail();
        }
        sample.Replace(Story, "| keys 1 ", "| keys 3 ");
        sample.Pack();
        Copy(sample.Served, served);

        Client.Tap(isInTheChat ? RunningClient.Option(1).SceneObject : Detail!.PlayButton.SceneObject);
        // There may be no line while the chapter loads, and the old one may still stand, so both
        // are waited out.
        Client.Until(() => Client.Line != null && Client.Line != old);
        Assert.Equal((9, 50), Balances);
    }

    /// <summary>
    /// One case adds a plain line and the other a whole choice, each in front of the line named
    /// first.
    /// </summary>
    [Theory]
    [InlineData("The phone buzzes in a drawer that you", "A gull lands on the rail.\n")]
    [InlineData("choice mug:", "choice gull: A gull looks in.\n  Wave -> flown\n# flown\nIt leaves.\n")]
    public void WhoReadsWhileTheStoryIsPublishedAnewGoesOnInTheNewLines(string line, string added)
    {
        var (sample, served) = (new EditedSample(Temp), Path.Combine(Temp, "live"));
        sample.Pack();
        // Copied before the edit: the client starts with the old story although the new one is
        // already packed.
        Copy(sample.Served, served);
        sample.Replace(Story, line, added + line);
        sample.Pack();
        StartToTheEnd(served: served);
        PlayFromTheLibrary();
        Client.ReadToChoice();
        var old = Client.Line!;

        Copy(sample.Served, served);
        // Asking for the versions here has the server meet the new archive before the choice is
        // sent.
        Assert.NotEqual("", Client.Services.Area<CatalogueArea>().Versions.Archive);
        Client.Choose(2);
        Client.SeesALine();
        Assert.NotSame(old, Client.Line);
        // Reading to the end shows that the new lines hang together from the place where he was
        // put.
        Client.ReadToEnd();
        Client.Sees("Chapter 1 finished");
        Client.LoggedNoError();
    }

    [Fact]
    public void APictureMayHaveAnyCapitalInItsName()
    {
        var sample = new EditedSample(Temp);
        var pictures = Path.Combine(sample.Folder, "books/1/bundle/UI/PhoneCallImage");
        // A capital outside ASCII: if names are compared in small letters, Ü has to become ü on
        // both sides, which folding only A to Z doesn't do.
        File.Move(Path.Combine(pictures, "iconmug.jpg"), Path.Combine(pictures, "iconÜbertasse.jpg"));
        sample.Replace(Story, "[picture mug]", "[picture Übertasse]");
        sample.Pack();
        StartToTheEnd(served: sample.Served);
        PlayFromTheLibrary();
        Assert.NotNull(Client.Lua("return require('reading.assets').Get('UI/PhoneCallImage/iconÜbertasse')"));
    }

    /// <summary>
    /// The folder handed out is the one being served; a test publishes by packing the sample and
    /// copying it there.
    /// </summary>
    private EditedSample StartWithChapterTwoToBuy(out string served)
    {
        var sample = new EditedSample(Temp);
        served = Path.Combine(Temp, "live");
        sample.Pack();
        Copy(sample.Served, served);
        StartToTheEnd(served: served);
        Finish(chapters: 1);
        return sample;
    }
}
