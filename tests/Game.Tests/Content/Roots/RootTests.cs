/*
 * Covers the places bundles come from: common content, data tables, books and the image wall. Each
 * has its own index, which must have arrived before an asset can be found, and its own form of
 * address. Books get the most attention, as creating another one abandons the current one along
 * with its index, downloads and callbacks. Server replies are prepared, held or counted to show
 * which requests were made.
 */
using Hushery.Engine;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Content.Roots;

public class RootTests : ContentTest
{
    private const string Book = "book/android/book_7", Boat = "Assets/Bundle/Book/7/Boat.png", BoatBundle = "assets/bundle/book/7.ab";

    /// <summary>
    /// Runs before each test, as xUnit creates a new instance for every one, so book 7 is there
    /// even where it is not used.
    /// </summary>
    public RootTests() => Publish(Book, "Book/7", [], ("boat.png", Dot));

    [Fact]
    public void EachRootAsksAtItsOwnAddresses()
    {
        var wallItem = Publish("imagewall/android", "ImageWall", [], ("a.png", Dot));
        UserDataManager.Instance.DataTableVersion = "1.0@8";
        // Gives each book a version made of its number, "v7" for book 7, so that it can be
        // recognized in the addresses below.
        MethodReplacement.Replace(typeof(UserDataManager).GetMethod(nameof(UserDataManager.GetBookVersion))!, (_, arguments) => "v" + arguments[0], this);
        Start();
        var data = Load("Assets/Bundle/Data/pb_define.txt");
        var boat = Await(OpenBook().LoadAsync(AbTag.Game, enResType.eSprite, Boat));
        var wall = AbImageWallSystem.Instance!;
        wall.InitSys(() => wall.LoadAsync(AbTag.Game, enResType.eSprite, "Assets/Bundle/ImageWall/a.png"));
        Until(() => OpenBundles.Contains(wallItem.filename));

        // Common content and tables have the version in the path, "1.0@7" as "1.0/7", and again in
        // the query. Books and the wall have it in the query alone, with a question mark after it
        // for the index. Bundles add their checksum to it. The order of requests does not count,
        // but a surplus one fails.
        Assert.Equivalent(new[]
        {
            "common/android/1.0/7/config?1.0@7", $"common/android/1.0/7/{HashUtil.Get(Common + ShaderBundle)}?1.0@7{CrcOf(ShaderBundle)}",
            "datatable/android/1.0/8/config?1.0@8", $"datatable/android/1.0/8/{data.abConfigItem!.fileHashName}?1.0@8{data.abConfigItem.crc}",
            "book/android/book_7/config?v7?", $"book/android/book_7/{boat.abConfigItem!.fileHashName}?v7{boat.abConfigItem.crc}",
            "imagewall/android/config?1.0@7?", $"imagewall/android/{wallItem.fileHashName}?1.0@7{wallItem.crc}",
        }, Client.Services.Requests.Select(request => request.Target["/resources/".Length..]), strict: true);

        wall.Dispose();
        Assert.Null(AbImageWallSystem.Instance);
        Assert.DoesNotContain(wallItem.filename, OpenBundles);

        static uint CrcOf(string bundle) => ABSystem.ui.bundleCommon.resConfig!.abFileMap[bundle].crc;
    }

    [Fact]
    public void ARequestBeforeTheIndexMissesAndALaterOneFinds()
    {
        var answers = new List<CAsset?>();
        // Without an index the callback is called with null before LoadAsync returns, and the
        // request is not kept for later.
        Assert.Null(Assets.LoadAsync(AbTag.Game, enResType.eText, Note, answers.Add));
        Assert.Null(Assets.LoadImme(AbTag.Game, enResType.eText, Note));
        Assert.Equal([null], answers);

        Start();
        Assert.Equal("text", Load(Note, enResType.eText).resTextAsset!.Text);
    }

    [Fact]
    public void AScriptCanTakeAnAssetFromAnotherBundle()
    {
        Start();
        var find = typeof(AbResConfig).GetMethod(nameof(AbResConfig.GetConfigItemByAssetName))!;
        // Loading must go by the entry this method returns, even when that bundle does not list
        // the asset.
        MethodReplacement.Replace(find, (index, _) => ((AbResConfig)index!).GetConfigItemByAbName(ArtBundle), this);
        Assert.Equal(ArtBundle, Load(Note).bundle!.abConfigItem!.filename);
    }

    [Fact]
    public void AMissIsAnsweredAlsoWhenTheIndexCannotBeMarkedAsOld()
    {
        Start();
        var version = AbUtility.CacheFolder + "common/config.txt";
        Files.Delete(version);
        // It refuses a text as a full disk does.
        Files.CreateFolder(version);

        // The name is in no bundle, so the client tries to note that its index may be old. That
        // write fails here, and the caller must get its null all the same.
        var answers = new List<CAsset?>();
        Assets.LoadAsync(AbTag.Game, enResType.eText, "Assets/Bundle/Card/Lost.txt", answers.Add);
        Assert.Equal([null], answers);
    }

    [Fact]
    public void TheIndexOfABookThatWasLeftIsDropped()
    {
        var called = false;
        var left = AbBookSystem.Create(7);
        left.InitSys(() => called = true);
        Assert.Same(left, AbBookSystem.Create(7));
        // Leaves book 7 while its index is still on its way. The download may finish, but it must
        // neither fill the abandoned object nor call back.
        AbBookSystem.Create(8);
        Until(DownloadMgr.Instance.IsCompleted);
        Client.Frame();
        Assert.Equal((false, null), (called, left.resConfig));

        // OpenBook has already waited for the index, so this InitSys calls back at once. The index
        // was requested once in all, so the finished download is used again.
        OpenBook().InitSys(() => called = true);
        Assert.True(called);
        Assert.Equal(1, Client.Count($"/resources/{Book}/config"));
    }

    [Theory]
    [InlineData(enLoadType.eWebEngine)]
    [InlineData(enLoadType.eWebClient)]
    public void WhatABookWaitsForEndsWhenItIsLeft(enLoadType mode)
    {
        AbUtility.loadType = mode;
        // Time must not end the request. Half a minute ends a download, but then it is repeated.
        ABLoader_WebEngine.TIME_OUT = 0;
        var (book, called) = (OpenBook(), false);
        // The book is opened before the bundle is held back, so that only the picture's download
        // hangs.
        Hold(BoatBundle);
        book.LoadAsync(AbTag.Game, enResType.eSprite, Boat, _ => called = true);
        Client.Until(() => RequestsFor(BoatBundle) == 1);

        AbBookSystem.Create(8);
        // Waits for both queues to empty: the load tasks and the work outside the frames.
        Client.Until(() => Assets.asyncTaskList.Count + PendingWork.Count == 0);
        Assert.Equal((0, 1, false), (AbWork.bundleCache.Count, RequestsFor(BoatBundle), called));
    }

    [Theory]
    [InlineData($"/resources/{Book}/config")]
    [InlineData(BoatBundle)]
    public void ABookGivesUpWhatTheServerDoesNotHave(string missing)
    {
        // Three refusals, enough for every attempt that is made.
        for (var i = 0; i < 3; i++)
            Client.Services.Prepare(missing, PreparedReply.Status(404));
        var answers = new List<CAsset?>();
        var book = AbBookSystem.Create(7);
        book.InitSys(() => book.LoadAsync(AbTag.Game, enResType.eSprite, Boat, answers.Add));
        Until(() => answers.Count == 1);

        // A missing index gives a null answer, a missing bundle may give an asset without a
        // sprite. Neither brings up the network alert, unlike at the start of the game.
        Assert.Null(answers[0]?.resSprite);
        Assert.Equal((missing == BoatBundle, null), (book.resConfig != null, Client.NetworkAlert));
    }

    [Theory]
    [InlineData(503, true)]
    [InlineData(200, true)]
    [InlineData(404, false)]
    public void ABookTellsWhetherAnotherTryMayBringWhatAPictureNeeds(int status, bool mayBring)
    {
        // The fleet's own bundle arrives and only the one it depends on fails, so the sprite
        // exists while IsOutOfReach reports on the dependency. Of the three statuses, just 404
        // rules out another try.
        Publish(Book, "Book/7/Fleet", [BoatBundle], ("fleet.png", Dot));
        for (var i = 0; i < 3; i++)
            Client.Services.Prepare(BoatBundle, PreparedReply.Status(status));
        var fleet = Await(OpenBook().LoadAsync(AbTag.Game, enResType.eSprite, "Assets/Bundle/Book/7/Fleet/fleet.png"));
        Assert.Equal((true, mayBring), (fleet.resSprite != null, fleet.bundle!.IsOutOfReach));
    }

    /// <summary>
    /// Returns book 7 with its index loaded. If it is already the current book, Create hands back
    /// the same object, so repeated calls do not close it.
    /// </summary>
    private AbBookSystem OpenBook()
    {
        var isOpen = false;
        var book = AbBookSystem.Create(7);
        book.InitSys(() => isOpen = true);
        Until(() => isOpen);
        return book;
    }
}
