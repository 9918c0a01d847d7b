/*
 * Plays through the library screen of a running client: which card rests in the middle, what
 * progress a card tells and which cover it shows, also when the server refuses or has no books.
 * xunit builds the class anew for each case, so each has a client of its own, which Dispose ends.
 * The tests act by taps, drags and Lua calls, let time pass with Run, and then look at what is
 * shown. The helpers at the end find a card afresh at each call, through the single bubble layout
 * on screen, so they fail while the library is closed.
 */
using System.Numerics;
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;
using StoryEditor;

namespace Hushery.Game.Tests.Reading.Library;

public sealed class LibraryTests : IDisposable
{
    private const string Index = "/api_getIndexData";

    /// <summary>
    /// RestsOn compares only the height. The other coordinate matters just for the tap that opens
    /// the resting card.
    /// </summary>
    private static readonly Vector2 Middle = new(375, 680);

    private readonly RunningClient client = new();

    public void Dispose() => client.Dispose();

    [Fact]
    public void CardsSnapToTheMiddleAndKeepTheirPlaceBehindAnotherTab()
    {
        client.SeesTheEnd();
        RestsOn(1);
        // Y grows upward, so this pushes the cards up by 600 and the next one snaps in.
        client.Drag(new(375, 400), new(375, 1000));
        RestsOn(2);
        client.Wheel(new(16, 680), -1);
        RestsOn(3);

        client.Tap("Tabs/Me");
        // The layout is gone while the other tab is open, so the place found afterwards has
        // outlived it. A tap on the tab that is already open goes back to the first card instead.
        Assert.Empty(RunningClient.Shown<UIBubbleLayout>());
        client.Tap("Tabs/Library");
        RestsOn(3);
        client.Tap("Tabs/Library");
        RestsOn(1);

        var handle = RunningClient.MiddleOf(RunningClient.Find("List/Bar/Handle"));
        client.Drag(handle, handle - new Vector2(0, 280));
        RestsOn(2);
        client.Tap(Middle);
        client.Run(1);
        Assert.Contains("bookid=2", client.Services.Requests.Last(request => request.Path == "/api_getBookInfo").Target);
        client.LoggedNoError();
    }

    [Fact]
    public void ACardShowsNoProgressBeforeItIsKnownAndFollowsARefresh()
    {
        client.SeesTheEnd();
        client.Sees("Start");
        var (player, last) = (int.Parse(UserDataManager.Instance.UserData.UserID), JsonDTManager.Instance.GetJDTChapterInfo(1, 3)!.chapterfinish);
        Assert.Equal(1, UserDataManager.Instance.switchStatus!.data!.ad_mall_status);

        Finish(1);
        var place = JsonDTManager.Instance.GetJDTChapterInfo(1, 2)!.chapterstart;
        Assert.Equal(["Chapter 2 of 3", $"{100 * place / last}%", "Continue"], ProgressOf(1));
        Finish(3);
        Assert.Equal(["Finished", "100%", "Open"], ProgressOf(1));
        Assert.Single(UserDataManager.Instance.LoopBroadcastList);

        // As after a start: the table is read, and its chapters are not found yet.
        JsonDTManager.Instance.SaveJDTToLocal(JsonHelper.ObjectToJson(JsonDTManager.Instance.serJsonDataTable));
        client.Lua("logic.UIMgr:CloseAll() require('frame.frame').Open()");
        client.Run(0.3f);
        // After 0.3 seconds no label stands there yet. The text must then come by itself, without
        // another reset of the list.
        Assert.Empty(ProgressOf(1));
        client.Sees("Finished", within: 0.5f);
        client.LoggedNoError();

        void Finish(int chapters)
        {
            client.Services.Area<ReadingArea>().SetFinished(player, 1, chapters);
            client.Lua("GameController.MainFormControl:ResetMyBookList()");
            client.Run(0.2f);
        }
    }

    [Fact]
    public void EachCardHoldsTheCoverOfItsBook()
    {
        client.SeesTheEnd();
        Assert.Equal(("1.jpg", "2.jpg"), (CoverOf(1), CoverOf(2)));
        client.Run(1);
        client.Lua("GameController.MainFormControl:ResetMyBookList()");
        // A cover that was loaded or faded in anew by the refresh would be seen through in one of
        // these frames.
        for (var frame = 0; frame < 10; frame++)
        {
            client.Step();
            Assert.Equal(1, PictureOf(1).Color.A);
        }

        client.Wheel(new(16, 680), -2);
        RestsOn(3);
        Assert.Equal("3.jpg", CoverOf(3));
        client.Wheel(new(16, 680), 2);
        RestsOn(1);
        Assert.Equal(("1.jpg", "2.jpg"), (CoverOf(1), CoverOf(2)));

        var cover = PictureOf(1).Sprite;
        client.Lua("logic.UIMgr:CloseAll()");
        // The variable still refers to the sprite, so a null check would tell nothing about
        // whether it was destroyed.
        Assert.False(cover.Exists());
        client.LoggedNoError();
    }

    [Theory]
    [InlineData(500)]
    [InlineData(200)]
    public void ACardDoesWithoutACoverUntilItComes(int status)
    {
        const string cover = "/resources/image/book_cover/1.jpg";
        client.Services.PrepareStanding(cover, PreparedReply.Status(status, "no picture"));
        client.SeesTheEnd();
        client.Run(1);
        Assert.Equal((null, "2.jpg"), (CoverOf(1), CoverOf(2)));
        Assert.Empty(RunningClient.Shown<AlertForm>());

        client.Services.TakeAway(cover);
        // Nobody taps here: the client has to ask for the missing cover again on its own.
        client.Run(10);
        Assert.Equal("1.jpg", CoverOf(1));
    }

    [Fact]
    public void ARefusalAndAnEmptyTableAreToldAndTriedAgain()
    {
        client.Services.Prepare(Index, PreparedReply.Code(500, "Closed"));
        client.Sees("Your library could not be loaded.");
        var table = JsonDTManager.Instance.serJsonDataTable!;
        // The rows are kept, because emptying the table changes the very object that the client
        // reads.
        var books = table.book;

        table.book = [];
        client.Press("Try again");
        client.Sees("The shelves are empty");

        table.book = books;
        client.Press("Try again");
        client.Sees("Start");
        Assert.DoesNotContain("Try again", RunningClient.Text);
        client.LoggedNoError();
    }

    /// <summary>
    /// A book's number is also the index of its item, and the item must be among those the layout
    /// holds at present.
    /// </summary>
    private static SceneObject CardOf(int book) => RunningClient.Shown<UIBubbleLayout>().Single().GetShownItemByItemIndex(book)!.SceneObject;

    private static Image PictureOf(int book) => CardOf(book).Transform.FindChild("Card/Cover/Picture")!.SceneObject.Get<Image>()!;

    /// <summary>Null while the card shows none.</summary>
    private static string? CoverOf(int book) => PictureOf(book) is { Enabled: true } picture ? Path.GetFileName(picture.Sprite!.Texture.Name) : null;

    /// <summary>
    /// The labels come in the order of their ids, not of their places on screen. A card without
    /// progress gives an empty array.
    /// </summary>
    private static string[] ProgressOf(int book)
    {
        var progress = CardOf(book).Transform.FindChild("Card/Progress")!;
        return [.. RunningClient.Shown<Label>().Where(label => label.Transform.IsBelow(progress)).OrderBy(label => label.Id).Select(label => label.Text)];
    }

    private void RestsOn(int book)
    {
        // The snap needs time to settle. After it a card may lie 1.5 off, between 678.5 and 681.5.
        client.Run(1.5f);
        Assert.Equal(Middle.Y, RunningClient.MiddleOf(CardOf(book)).Y, 1.5f);
    }
}
